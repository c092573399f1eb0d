import type { ZMLColor, ZMLDimension, ZMLImagePlaceholder } from 'lumtor-store-core';
import type { ImageStyle } from 'react-native';
import { Asset, isAnimationAsset } from '../assets';
import {
  defaultPlaceholderConfiguration,
  type ImagePlaceholderConfiguration,
  type ImageResizeMode,
} from '../image';
import { ZMLColorFormatter } from './color';

export const imageResizeModeFromZML = (mode: string | undefined): ImageResizeMode =>
  mode === 'CONTAIN' ? 'contain' : 'cover';

export const imageStyleFromZML = (
  height?: ZMLDimension,
  width?: ZMLDimension,
  aspectRatio?: number,
): ImageStyle => ({ height, width, aspectRatio });

interface ZMLIconStyle {
  width?: ZMLDimension;
  height?: ZMLDimension;
  aspectRatio?: number;
  color?: ZMLColor;
  /** In degrees. */
  rotation?: number;
}

export const formatIconStyleFromZML = (icon: ZMLIconStyle): ImageStyle => ({
  width: icon.width,
  height: icon.height,
  aspectRatio: icon.aspectRatio,
  ...(icon.color && { tintColor: ZMLColorFormatter(icon.color) }),
  ...(icon.rotation && { transform: [{ rotate: `${icon.rotation}deg` }] }),
});

export const imagePlaceholderFromZML = (
  placeholder: ZMLImagePlaceholder | undefined,
): ImagePlaceholderConfiguration | undefined => {
  if (placeholder === 'NONE') return undefined;
  if (!placeholder || typeof placeholder !== 'object') return defaultPlaceholderConfiguration;
  const { icon, resizeMode = 'CONTAIN' } = placeholder;
  const asset = icon === undefined ? undefined : Asset(icon);
  return {
    source:
      asset === undefined || isAnimationAsset(asset)
        ? defaultPlaceholderConfiguration.source
        : asset,
    resizeMode: imageResizeModeFromZML(resizeMode),
  };
};
