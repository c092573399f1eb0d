import type { ImageAsset } from './ImageAsset';

const images = {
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

/** Product labels and badges. Single-coloured, so that they can be tinted, unless they are marks. */
export const LabelAssets: Record<keyof typeof images, ImageAsset> = images;
