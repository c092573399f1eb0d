import type { AnimationObject } from 'lottie-react-native';
import type { ImageAsset } from './ImageAsset';

/** Tells the two kinds of assets apart where the key is not known beforehand. */
export const isAnimationAsset = (asset: ImageAsset | AnimationObject): asset is AnimationObject =>
  typeof asset === 'object' && 'layers' in asset;
