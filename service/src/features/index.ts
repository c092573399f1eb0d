// One line per feature.
export { addressesFeature } from './addresses';
export { campaignsFeature } from './campaigns';
export { cartFeature } from './cart';
export { checkoutFeature } from './checkout';
export { consentsFeature } from './consents';
export { documentsFeature } from './documents';
export { favouritesFeature } from './favourites';
export { inboxFeature } from './inbox';
export { onboardingFeature } from './onboarding';
export { paymentProfileFeature } from './paymentProfile';
export { paymentsFeature } from './payments';
export { productsFeature } from './products';
export { shopFeature } from './shop';
export { supportFeature } from './support';
export { uploadsFeature } from './uploads';
export { userFeature } from './user';
export { waitlistFeature } from './waitlist';
