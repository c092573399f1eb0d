import type {
  ZMLDimension,
  ZMLImageDerivativeType,
  ZMLImageExtension,
  ZMLImageReference,
} from 'lumtor-store-core';
import { Dimensions } from 'react-native';
import { calculateDimension } from './calculateDimension';
import { imageUrlWithPredefinedSize, imageUrlWithSize, resolveDerivative } from './imageAddresses';

export interface ImageRequest {
  source: ZMLImageReference;
  /** GIF images in base64 by id, as a document carries them. */
  images?: Record<string, string>;
  /** A size that the image service knows by name, in place of the lengths. */
  predefinedSize?: string;
  width?: ZMLDimension;
  height?: ZMLDimension;
  aspectRatio?: number;
  pathComponent?: string;
  derivativeType?: ZMLImageDerivativeType;
  extension?: ZMLImageExtension;
  maxUpscalePercentage?: number;
}

/** Where an image of the server is to be had in about the size at which it is drawn. */
export const imageSource = ({
  source: { id, url },
  images = {},
  predefinedSize,
  width,
  height,
  aspectRatio,
  pathComponent,
  derivativeType = 'normal',
  extension = 'png',
  maxUpscalePercentage,
}: ImageRequest): { uri?: string } => {
  if (id && Object.hasOwn(images, id)) return { uri: `data:image/gif;base64,${images[id]}` };
  if (id && predefinedSize) {
    return { uri: imageUrlWithPredefinedSize(id, predefinedSize, extension, pathComponent) };
  }
  if (!id && !url) return { uri: undefined };

  const window = Dimensions.get('window');
  const w = calculateDimension(window.width, window.height, width, height, aspectRatio);
  const h = calculateDimension(
    window.height,
    window.width,
    height,
    width,
    aspectRatio && 1 / aspectRatio,
  );
  if (id) {
    return {
      uri: imageUrlWithSize(
        id,
        w,
        h,
        derivativeType,
        extension,
        pathComponent,
        maxUpscalePercentage,
      ),
    };
  }
  // The derivative is given by a function because "$&" in a text would be read as a pattern.
  return {
    uri: url?.replace('<DERIVATIVE>', () =>
      resolveDerivative(w, h, derivativeType, maxUpscalePercentage),
    ),
  };
};
