import { type AssetKey, Assets } from './Assets';

const isAssetKey = (key: string): key is AssetKey => Object.hasOwn(Assets, key);

/** The key itself when there is an asset for it. Each caller chooses its own fallback. */
export const validateAssetKey = (key: string | undefined): AssetKey | undefined =>
  key !== undefined && isAssetKey(key) ? key : undefined;
