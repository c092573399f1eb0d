import { BaseIcon } from 'lumtor-store-design-system';

const images = {
  carrot: require('./carrot.svg'),
  flipCamera: require('@tabler/icons/outline/camera-rotate.svg'),
  gallery: require('@tabler/icons/outline/photo.svg'),
  kolviThumbsUp: require('./kolviThumbsUp.svg'),
  lateDelivery: require('./lateDelivery.svg'),
  moneyBag: require('./moneyBag.svg'),
  productAccident: require('./productAccident.svg'),
  productMissing: require('./productMissing.svg'),
  speechBalloon: require('./speechBalloon.svg'),
  thinkingPumpkin: require('./thinkingPumpkin.svg'),
};

export type AppImageKey = keyof typeof images;

export const AppAssets = {
  runnerConfetti: require('./runnerConfetti.json'),
  thumbsUp: require('./thumbsUp.json'),
  ...images,
};

export const AppIcon = BaseIcon(images);
