export { AnimatedAsset, type AnimatedAssetProps } from './AnimatedAsset';
