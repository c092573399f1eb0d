import type { ImageStyle, StyleProp } from 'react-native';
import { Asset } from '../assets';
import { Image } from '../image';
import { resolveParcelIcon } from './resolveParcelIcon';

export interface ParcelIconProps {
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
