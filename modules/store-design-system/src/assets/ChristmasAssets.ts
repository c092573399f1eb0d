import type { ImageAsset } from './ImageAsset';

const images = {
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
export const ChristmasAssets: Record<keyof typeof images, ImageAsset> = images;
