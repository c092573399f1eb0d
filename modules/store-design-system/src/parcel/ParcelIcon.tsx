import type { ImageStyle, StyleProp } from 'react-native';
import { Asset, isAnimationAsset, validateAssetKey } from '../assets';
import { Image } from '../image';

/** The carrier's icon, falling back to a generic parcel. */
export const resolveParcelIcon = (handlerName = '') => {
  const asset = Asset(validateAssetKey(`parcel${handlerName.toUpperCase()}`) ?? 'parcel');
  return isAnimationAsset(asset) ? Asset('parcel') : asset;
};

interface ParcelIconProps {
  /** The carrier, as the server names it. */
  handlerName?: string;
  style?: StyleProp<ImageStyle>;
}

export const ParcelIcon = ({ handlerName, style }: ParcelIconProps) => (
  <Image
    imageConfiguration={{ resizeMode: 'contain', source: resolveParcelIcon(handlerName) }}
    placeholderConfiguration={{ resizeMode: 'cover', source: Asset('parcel') }}
    style={style}
  />
);
