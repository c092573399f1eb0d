import type {
  ZMLDimension,
  ZMLImageDerivativeType,
  ZMLImageExtension,
  ZMLImageReference,
} from 'lumtor-store-core';
import { Dimensions } from 'react-native';
import { imageUrlWithPredefinedSize, imageUrlWithSize, resolveDerivative } from './imageUrls';

const parsePercentage = (value: ZMLDimension | undefined): number | undefined =>
  typeof value === 'string' && value.includes('%') ? Number.parseFloat(value) / 100 : undefined;

/**
 * The length of one side of an image in layout units, or 0 if it cannot be determined. `extent` is
 * the window's size along this side, `ratio` is this side divided by the other.
 */
export const calculateDimension = (
  extent: number,
  otherExtent: number,
  value?: ZMLDimension,
  otherValue?: ZMLDimension,
  ratio?: number,
): number => {
  if (value && typeof value === 'number') return value;
  const fraction = parsePercentage(value);
  if (fraction !== undefined) return fraction * extent;
  if (!ratio) return 0;
  const otherFraction = parsePercentage(otherValue);
  if (otherFraction !== undefined) return otherFraction * otherExtent * ratio;
  return typeof otherValue === 'number' ? otherValue * ratio : 0;
};

interface ImageRequest {
  source: ZMLImageReference;
  /** Base64 GIFs by image id, as embedded in a markup document. */
  images?: Record<string, string>;
  /** A named size of the image service; replaces `width` and `height`. */
  predefinedSize?: string;
  width?: ZMLDimension;
  height?: ZMLDimension;
  aspectRatio?: number;
  pathComponent?: string;
  derivativeType?: ZMLImageDerivativeType;
  extension?: ZMLImageExtension;
  maxUpscalePercentage?: number;
}

/** Builds the source of a server image at roughly its rendered size. */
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
  // A replacer function, because "$&" in a replacement string would be expanded.
  return {
    uri: url?.replace('<DERIVATIVE>', () =>
      resolveDerivative(w, h, derivativeType, maxUpscalePercentage),
    ),
  };
};
