// One line per feature.
export { addressesFeature } from './addresses';
export { campaignsFeature } from './campaigns';
export { cartFeature } from './cart';
export { consentsFeature } from './consents';
export { documentsFeature } from './documents';
export { favouritesFeature } from './favourites';
export { onboardingFeature } from './onboarding';
export { productsFeature } from './products';
export { shopFeature } from './shop';
export { supportFeature } from './support';
export { uploadsFeature } from './uploads';
export { userFeature } from './user';
