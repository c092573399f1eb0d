import { SessionManager } from 'lumtor-store-core';
import { PixelRatio } from 'react-native';

/** Sizes are rounded up to this step, so that similar sizes share a cached image. */
const SIZE_STEP = 40;

const toPixels = (length: number) => Math.ceil((length * PixelRatio.get()) / SIZE_STEP) * SIZE_STEP;

/**
 * The name of an image derivative, such as "normal_320x200". A side of 0 keeps the image's aspect
 * ratio. Without `maxUpscalePercentage` the image service's default applies.
 */
export const resolveDerivative = (
  width: number,
  height: number,
  derivativeType: string,
  maxUpscalePercentage?: number,
): string => {
  const limit =
    maxUpscalePercentage === undefined ? '' : `_up${Math.round(maxUpscalePercentage * 100)}`;
  return `${encodeURIComponent(derivativeType)}${limit}_${toPixels(width)}x${toPixels(height)}`;
};

export const imageUrlWithPredefinedSize = (
  id: string,
  predefinedSize: string,
  extension: string,
  pathComponent?: string,
): string => {
  const baseUrl = SessionManager.getInstance().getNetworkSession()?.baseUrl ?? '';
  const folder = pathComponent ? `${encodeURIComponent(pathComponent)}/` : '';
  return `${baseUrl}/images/${folder}${encodeURIComponent(id)}/${predefinedSize}.${extension}`;
};

export const imageUrlWithSize = (
  id: string,
  width: number,
  height: number,
  derivativeType: string,
  extension: string,
  pathComponent?: string,
  maxUpscalePercentage?: number,
): string =>
  imageUrlWithPredefinedSize(
    id,
    resolveDerivative(width, height, derivativeType, maxUpscalePercentage),
    extension,
    pathComponent,
  );
