import { getSeasonalSuffix } from 'lumtor-store-app-kit';
import { AnimationAssets as AppAssets } from 'lumtor-store-design-system';

export const Assets = { apple: require('./apple.svg') };

type AppAssetKey = keyof typeof AppAssets;

const validateAppAssetKey = (key: string) =>
  Object.hasOwn(AppAssets, key) ? (key as AppAssetKey) : undefined;

/** The animation's variant for the current season if it has one, and otherwise the animation. */
export const resolveAsset = (key: AppAssetKey) =>
  AppAssets[validateAppAssetKey(key + getSeasonalSuffix()) ?? key];
