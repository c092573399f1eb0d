export { AnimationAssets, Asset, type AssetKey, Assets, validateAssetKey } from './Assets';
export type { ImageAsset } from './BaseAsset';
export { BaseAsset, isAnimationAsset } from './BaseAsset';
export { CommonAssets } from './CommonAssets';
