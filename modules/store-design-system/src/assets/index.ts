export { AnimationAssets } from './AnimationAssets';
export { Asset } from './Asset';
export { type AssetKey, Assets } from './Assets';
export { BaseAsset } from './BaseAsset';
export { CommonAssets } from './CommonAssets';
export type { ImageAsset } from './ImageAsset';
export { isAnimationAsset } from './isAnimationAsset';
export { validateAssetKey } from './validateAssetKey';
