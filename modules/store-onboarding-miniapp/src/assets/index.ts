/*
 * Registers the module's images under typed keys, so that components ask for a picture by key and
 * not by path. `Asset` is called with a key to get an image source, while `Icon` is rendered with
 * an `iconKey`. Each `require` needs a literal path, because the bundler resolves it at build
 * time.
 */
import { BaseAsset, BaseIcon, type ImageAsset } from 'lumtor-store-design-system';

export const Asset = BaseAsset({
  bottomSheetHeader: require('./sheetHeader.svg') as ImageAsset,
  bottomSheetSectionOne: require('./sheetStreet.svg') as ImageAsset,
  bottomSheetSectionThree: require('./sheetGifts.svg') as ImageAsset,
  bottomSheetSectionTwo: require('./sheetMessage.svg') as ImageAsset,
  placeholderRunner: require('./placeholderRunner.svg') as ImageAsset,
});

/**
 * The plain symbols come from the Tabler outline set and the illustrations from this folder.
 * Header buttons tint their symbols through `tintColor`, so the colour in those files doesn't
 * matter there.
 */
export const Icon = BaseIcon({
  bottomBarCelebrate: require('./zinnaCelebrating.svg') as ImageAsset,
  bottomBarLady: require('./zinnaWaiting.svg') as ImageAsset,
  bottomSheetSectionOneIcon: require('@tabler/icons/outline/map-pin.svg') as ImageAsset,
  bottomSheetSectionThreeIcon: require('@tabler/icons/outline/gift.svg') as ImageAsset,
  bottomSheetSectionTwoIcon: require('@tabler/icons/outline/hourglass.svg') as ImageAsset,
  giftbox: require('./giftbox.svg') as ImageAsset,
  logout: require('@tabler/icons/outline/logout.svg') as ImageAsset,
  profile: require('@tabler/icons/outline/user-circle.svg') as ImageAsset,
  waitlistCardPendingBackground: require('./cardPendingBackground.svg') as ImageAsset,
  waitlistCardPendingIcon: require('./cardPendingIcon.svg') as ImageAsset,
  waitlistCardReadyBackground: require('./cardReadyBackground.svg') as ImageAsset,
  waitlistCardReadyIcon: require('./cardReadyIcon.svg') as ImageAsset,
});
