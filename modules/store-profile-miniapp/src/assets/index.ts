import { BaseAsset, BaseIcon, CommonAssets, type ImageAsset } from 'lumtor-store-design-system';
import emailHeader from './emailHeader.json';

const images = {
  adult: require('./adult.svg') as ImageAsset,
  cat: require('./cat.svg') as ImageAsset,
  child: require('./child.svg') as ImageAsset,
  dog: require('./dog.svg') as ImageAsset,
  kolviZinnaMGM: require('./kolviZinnaMGM.svg') as ImageAsset,
  skyline: require('./skyline.svg') as ImageAsset,
  checkmark: CommonAssets.checkmark,
  pencil: CommonAssets.pencil,
};

export const Asset = BaseAsset(images);

export const Icon = BaseIcon({
  ...CommonAssets,
  image: require('@tabler/icons/outline/photo.svg') as ImageAsset,
});

export const ProfileAnimatedAssets = { emailHeader };
