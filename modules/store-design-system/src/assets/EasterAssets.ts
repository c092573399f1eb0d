import type { ImageAsset } from './ImageAsset';

const images = {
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
export const EasterAssets: Record<keyof typeof images, ImageAsset> = images;
