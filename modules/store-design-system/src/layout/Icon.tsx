import type { ImageStyle, StyleProp } from 'react-native';
import { Assets, BaseAsset, isAnimationAsset } from '../assets';
import { Image, type ImageSource } from '../image';

interface IconProps<Key> {
  iconKey: Key;
  /** Size and tint. */
  style?: StyleProp<ImageStyle>;
}

const noPicture: ImageSource = {};

/** Makes an icon view over a map of assets; a key that the map lacks draws nothing. */
export const BaseIcon = <Map extends Record<string, (typeof Assets)[keyof typeof Assets]>>(
  assets: Map,
) => {
  const asset = BaseAsset(assets);
  // Documents name icons too, so any text is taken; literal keys are still completed.
  return ({ iconKey, style }: IconProps<keyof Map | (string & {})>) => {
    const picture = asset(iconKey as string);
    return (
      <Image
        imageConfiguration={{
          resizeMode: 'contain',
          source: picture === undefined || isAnimationAsset(picture) ? noPicture : picture,
        }}
        style={style}
      />
    );
  };
};

export const Icon = BaseIcon(Assets);
