import { SessionManager } from 'lumtor-store-core';
import { PixelRatio } from 'react-native';

/** Sizes are rounded up to whole steps, so that views of nearly one size share a cached picture. */
const step = 40;

const pixels = (length: number) => Math.ceil((length * PixelRatio.get()) / step) * step;

/**
 * The name of a rendering, such as "normal_320x200". A side of 0 is left to the picture's own
 * proportions; without a limit the image service decides how far it enlarges.
 */
export const resolveDerivative = (
  width: number,
  height: number,
  derivativeType: string,
  maxUpscalePercentage?: number,
): string => {
  const limit =
    maxUpscalePercentage === undefined ? '' : `_up${Math.round(maxUpscalePercentage * 100)}`;
  return `${encodeURIComponent(derivativeType)}${limit}_${pixels(width)}x${pixels(height)}`;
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
