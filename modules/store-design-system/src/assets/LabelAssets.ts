import type { ImageAsset } from './ImageAsset';

const images = {
  zurizUdive1: require('./zurizUdive/zurizUdive1.svg'),
  zurizUdive2: require('./zurizUdive/zurizUdive2.svg'),
  zurizUdive3: require('./zurizUdive/zurizUdive3.svg'),
  zurizUdiveSmall1: require('./zurizUdive/zurizUdiveSmall1.svg'),
  zurizUdiveSmall2: require('./zurizUdive/zurizUdiveSmall2.svg'),
  zurizUdiveSmall3: require('./zurizUdive/zurizUdiveSmall3.svg'),
  budget: require('./labels/budget.svg'),
  bundles: require('./labels/bundles.svg'),
  deliBarn: require('./labels/deliBarn.svg'),
  flagEnd: require('./labels/flagEnd.svg'),
  flame: require('./labels/flame.svg'),
  info: require('./labels/info.svg'),
  mealsLoadingSkeleton: require('./labels/mealsLoadingSkeleton.svg'),
  oven: require('./labels/oven.svg'),
  snowflake: require('./labels/snowflake.svg'),
  stars: require('./labels/stars.svg'),
  sustainableLeaf: require('./labels/sustainableLeaf.svg'),
  tractor: require('./labels/tractor.svg'),
  trophy: require('./labels/trophy.svg'),
  windmill: require('./labels/windmill.svg'),
  wineRating: require('./labels/wineRating.svg'),
  wwf: require('./labels/wwf.svg'),
  bio: require('./labels/bio.svg'),
};

/** Product labels and badges. Single-coloured, so that they can be tinted, unless they are marks. */
export const LabelAssets: Record<keyof typeof images, ImageAsset> = images;
