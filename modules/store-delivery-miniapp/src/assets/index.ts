import { BaseIcon } from 'lumtor-store-design-system';

const images = {
  flipCamera: require('@tabler/icons/outline/camera-rotate.svg'),
  gallery: require('@tabler/icons/outline/photo.svg'),
  kolviThumbsUp: require('./kolviThumbsUp.svg'),
  lateDelivery: require('./lateDelivery.svg'),
  productAccident: require('./productAccident.svg'),
  productMissing: require('./productMissing.svg'),
  thinkingPumpkin: require('./thinkingPumpkin.svg'),
};

export type AppImageKey = keyof typeof images;

export const AppAssets = {
  runnerConfetti: require('./runnerConfetti.json'),
  thumbsUp: require('./thumbsUp.json'),
  ...images,
};

export const AppIcon = BaseIcon(images);
