import { getSeasonalSuffix } from 'lumtor-store-app-kit';
import { AnimationAssets, BaseAsset } from 'lumtor-store-design-system';

/** The animation's variant for the current season if there is one, else the animation itself. */
export const resolveAsset = (key: keyof typeof AnimationAssets) =>
  BaseAsset(AnimationAssets)(`${key}${getSeasonalSuffix() ?? ''}`) ?? AnimationAssets[key];
