import { BaseAsset, type ImageAsset } from 'lumtor-store-design-system';

const images = {
  cardDefault: require('./cardDefault.svg'),
  cartebancaire: require('./cartebancaire.svg'),
  mc: require('./mc.svg'),
  visa: require('./visa.svg'),
  cvc: require('./cvc.svg'),
  defaultPayment: require('./defaultPayment.svg'),
  delete: require('@tabler/icons/outline/trash.svg'),
  giftPackage: require('./giftPackage.svg'),
  glare: require('./glare.svg'),
  maestroCardLarge: require('./maestroCardLarge.svg'),
  paymentPlaceholder: require('./paymentPlaceholder.svg'),
  kolviThumbsOranges: require('./kolviThumbsOranges.svg'),
  saldoError: require('./saldoError.svg'),
  securePayment: require('./securePayment.svg'),
};

/** The keys are part of the server's deep links. */
export const AppAssets: Record<keyof typeof images, ImageAsset> = images;

export const AppAsset = BaseAsset(AppAssets);
