import type { Ref } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import { Asset, type ImageAsset } from '../assets';

/** A bundled asset or a remote image. */
export type ImageSource = ImageAsset | { uri?: string };
export type ImageResizeMode = 'contain' | 'cover';

export interface ImageConfiguration {
  source: ImageSource;
  /** Defaults to "cover". */
  resizeMode?: ImageResizeMode;
}

/** Shown until the image has loaded. */
export interface ImagePlaceholderConfiguration extends ImageConfiguration {
  /** Merged over the image's style while the placeholder is visible. */
  style?: StyleProp<ImageStyle>;
}

export const defaultPlaceholderConfiguration: ImagePlaceholderConfiguration = {
  source: Asset('loadingCarrotBig'),
  resizeMode: 'contain',
};

export interface ImageProps {
  ref?: Ref<ImageHandle>;
  style?: StyleProp<ImageStyle>;
  imageConfiguration: ImageConfiguration;
  /** Shown until the image has loaded, and again for each new source. */
  placeholderConfiguration?: ImagePlaceholderConfiguration;
  /** Shown when the image fails to load. */
  errorConfiguration?: Pick<ImageConfiguration, 'source'>;
  /** Whether an animated image plays by itself, as it does by default. Browsers always play it. */
  autoplay?: boolean;
  /** Not called for the placeholder or the error image. */
  onLoad?: (event: ImageLoadEvent) => void;
}

export interface ImageHandle {
  /** Returns a function that stops the animation. */
  playAnimation: () => () => void;
}

export interface ImageLoadEvent {
  nativeEvent: { isAnimated: boolean; width: number; height: number };
}
