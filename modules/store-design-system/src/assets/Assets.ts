import type { AnimationObject } from 'lottie-react-native';
import address from './animations/address.json';
import loader from './animations/loader.json';
import { BaseAsset, type ImageAsset } from './BaseAsset';
import { CommonAssets } from './CommonAssets';

const animations = { address, loader };

/** Lottie animations. lottie-web mutates the JSON it plays, so pass it a copy. */
export const AnimationAssets: Record<keyof typeof animations, AnimationObject> = animations;

const christmasImages = {
  christmasTree1: require('./christmasTree/christmasTree1.svg'),
  christmasTree2: require('./christmasTree/christmasTree2.svg'),
  christmasTree3: require('./christmasTree/christmasTree3.svg'),
  christmasTree4: require('./christmasTree/christmasTree4.svg'),
  christmasTree5: require('./christmasTree/christmasTree5.svg'),
  christmasTree6: require('./christmasTree/christmasTree6.svg'),
  christmasTree7: require('./christmasTree/christmasTree7.svg'),
  christmasTree8: require('./christmasTree/christmasTree8.svg'),
};

/** One tree that gets more festive from 1 to 8. */
const ChristmasAssets: Record<keyof typeof christmasImages, ImageAsset> = christmasImages;

const easterImages = {
  easter1: require('./easter/easter1.svg'),
  easter2: require('./easter/easter2.svg'),
  easter3: require('./easter/easter3.svg'),
  easter4: require('./easter/easter4.svg'),
  easter5: require('./easter/easter5.svg'),
  easter6: require('./easter/easter6.svg'),
  easter7: require('./easter/easter7.svg'),
  easter8: require('./easter/easter8.svg'),
};

/** One basket that fills up from 1 to 8. */
const EasterAssets: Record<keyof typeof easterImages, ImageAsset> = easterImages;

const labelImages = {
  zurizUdive1: require('./zurizUdive/zurizUdive1.svg'),
  zurizUdive2: require('./zurizUdive/zurizUdive2.svg'),
  zurizUdive3: require('./zurizUdive/zurizUdive3.svg'),
  zurizUdiveSmall1: require('./zurizUdive/zurizUdiveSmall1.svg'),
  zurizUdiveSmall2: require('./zurizUdive/zurizUdiveSmall2.svg'),
  zurizUdiveSmall3: require('./zurizUdive/zurizUdiveSmall3.svg'),
  budget: require('@tabler/icons/outline/pig-money.svg'),
  bundles: require('@tabler/icons/outline/packages.svg'),
  deliBarn: require('./labels/deliBarn.svg'),
  flagEnd: require('./labels/flagEnd.svg'),
  flame: require('@tabler/icons/filled/flame.svg'),
  info: require('./marks/info.svg'),
  mealsLoadingSkeleton: require('./labels/mealsLoadingSkeleton.svg'),
  oven: require('./labels/oven.svg'),
  snowflake: require('@tabler/icons/outline/snowflake.svg'),
  stars: require('@tabler/icons/filled/stars.svg'),
  sustainableLeaf: require('./labels/sustainableLeaf.svg'),
  tractor: require('@tabler/icons/outline/tractor.svg'),
  trophy: require('@tabler/icons/filled/trophy.svg'),
  windmill: require('@tabler/icons/filled/windmill.svg'),
  wineRating: require('./labels/wineRating.svg'),
  wwf: require('./labels/wwf.svg'),
  bio: require('./labels/bio.svg'),
};

/** Product labels and badges. Single-coloured so that they can be tinted, except for logos. */
const LabelAssets: Record<keyof typeof labelImages, ImageAsset> = labelImages;

const parcelImages = {
  parcel: require('./parcels/parcel.svg'),
  parcelDHL: require('./parcels/parcelDHL.svg'),
  parcelZALANDO: require('./parcels/parcelZALANDO.svg'),
  parcelStatusPickedUp: require('./parcels/parcelStatusPickedUp.svg'),
  parcelStatusRegistered: require('./parcels/parcelStatusRegistered.svg'),
  parcelStatusTransferred: require('./parcels/parcelStatusTransferred.svg'),
};

/** Parcels by carrier (`parcel` and the carrier's handler name in upper case) and by status. */
const ParcelAssets: Record<keyof typeof parcelImages, ImageAsset> = parcelImages;

/**
 * All images and animations of the design system. The server refers to them by key, so keys may be
 * added but never renamed or removed.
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

/** Looks up a design system image or animation by key. */
export const Asset = BaseAsset(Assets);

const isAssetKey = (key: string): key is AssetKey => Object.hasOwn(Assets, key);

/** Returns the key if an asset exists for it, otherwise undefined. */
export const validateAssetKey = (key: string | undefined): AssetKey | undefined =>
  key !== undefined && isAssetKey(key) ? key : undefined;
