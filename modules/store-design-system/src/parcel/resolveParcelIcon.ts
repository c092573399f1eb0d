import { Asset, isAnimationAsset, validateAssetKey } from '../assets';

/** The picture of a carrier, or of a parcel when there is none. */
export const resolveParcelIcon = (handlerName = '') => {
  const picture = Asset(validateAssetKey(`parcel${handlerName.toUpperCase()}`) ?? 'parcel');
  return isAnimationAsset(picture) ? Asset('parcel') : picture;
};
