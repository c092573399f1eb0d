import type { ImageStyle, StyleProp } from 'react-native';
import { Asset, type ImageAsset } from '../assets';

/** A picture of the package, or one by its address. */
export type ImageSource = ImageAsset | { uri?: string };
export type ImageResizeMode = 'contain' | 'cover';

export interface ImageConfiguration {
  source: ImageSource;
  /** Cover unless told otherwise. */
  resizeMode?: ImageResizeMode;
}

/** What stands in the image's place until it has loaded. */
export interface ImagePlaceholderConfiguration extends ImageConfiguration {
  /** Laid over the image's own style as long as the placeholder shows. */
  style?: StyleProp<ImageStyle>;
}

export const defaultPlaceholderConfiguration: ImagePlaceholderConfiguration = {
  source: Asset('loadingCarrotBig'),
  resizeMode: 'contain',
};
