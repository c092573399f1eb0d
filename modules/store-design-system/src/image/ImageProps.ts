import type { Ref } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';
import type { ImageConfiguration, ImagePlaceholderConfiguration } from './imageConfigurations';

export interface ImageProps {
  ref?: Ref<ImageHandle>;
  /** Fixes the size, or leaves it to the layout around. */
  style?: StyleProp<ImageStyle>;
  imageConfiguration: ImageConfiguration;
  /** Shown until the image has loaded, and again for each new source. */
  placeholderConfiguration?: ImagePlaceholderConfiguration;
  /** Shown when the image cannot be had. */
  errorConfiguration?: Pick<ImageConfiguration, 'source'>;
  /** Called for the image itself, not for what stands in its place. */
  onLoad?: (event: ImageLoadEvent) => void;
}

/** What the reference of an image reaches. */
export interface ImageHandle {
  playAnimation: () => void;
}

export interface ImageLoadEvent {
  nativeEvent: { isAnimated: boolean; width: number; height: number };
}
