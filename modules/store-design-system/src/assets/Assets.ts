import { AnimationAssets } from './AnimationAssets';
import { ChristmasAssets } from './ChristmasAssets';
import { CommonAssets } from './CommonAssets';
import { EasterAssets } from './EasterAssets';
import { LabelAssets } from './LabelAssets';
import { ParcelAssets } from './ParcelAssets';

/**
 * Every picture and animation of the design system. The server names them by
 * these keys, so a key may be added but neither renamed nor dropped.
 */
export const Assets = {
  ...AnimationAssets,
  ...ChristmasAssets,
  ...CommonAssets,
  ...EasterAssets,
  ...LabelAssets,
  ...ParcelAssets,
};

export type AssetKey = keyof typeof Assets;
