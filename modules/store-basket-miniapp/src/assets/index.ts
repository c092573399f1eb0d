/*
 * Bundles the basket's images under typed keys and picks the variant for the season by adding a
 * suffix to the key: `concernedKolvi` with `Christmas` gives `concernedKolviChristmas`. A key
 * without such a variant, like `lock`, falls back to its plain image.
 */
import { getSeasonalSuffix } from 'lumtor-store-app-kit';
import { BaseAsset, type ImageAsset } from 'lumtor-store-design-system';

const images = {
  concernedKolvi: require('./concernedKolvi.svg'),
  concernedKolviChristmas: require('./concernedKolviChristmas.svg'),
  concernedKolviEaster: require('./concernedKolviEaster.svg'),
  concernedKolviSinterklaas: require('./concernedKolviSinterklaas.svg'),
  ideal: require('./ideal.svg'),
  lock: require('./lock.svg'),
  paymentMethods: require('./paymentMethods.svg'),
  paymentMethodsApple: require('./paymentMethodsApple.svg'),
  speechBubblePointer: require('./speechBubblePointer.svg'),
};

export type AppAssetKey = keyof typeof images;

const AppAssets: Record<AppAssetKey, ImageAsset> = images;

export const Asset = BaseAsset(AppAssets);

/** The image's variant for the current season, if it has one. */
export const resolveBasketAsset = (key: AppAssetKey): ImageAsset =>
  Asset(`${key}${getSeasonalSuffix()}`) ?? Asset(key);
