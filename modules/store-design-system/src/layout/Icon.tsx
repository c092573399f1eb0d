import type { ImageStyle, StyleProp } from 'react-native';
import { Assets, BaseAsset, isAnimationAsset } from '../assets';
import { Image, type ImageSource } from '../image';

interface IconProps<Key> {
  iconKey: Key;
  /** Size and tint. */
  style?: StyleProp<ImageStyle>;
}

const emptySource: ImageSource = {};

/** Creates an icon component for an asset map. Unknown keys render an empty image. */
export const BaseIcon = <Map extends Record<string, (typeof Assets)[keyof typeof Assets]>>(
  assets: Map,
) => {
  const getAsset = BaseAsset(assets);
  // `string & {}` accepts keys from server documents while keeping autocompletion.
  return ({ iconKey, style }: IconProps<keyof Map | (string & {})>) => {
    const source = getAsset(iconKey as string);
    return (
      <Image
        imageConfiguration={{
          resizeMode: 'contain',
          source: source === undefined || isAnimationAsset(source) ? emptySource : source,
        }}
        style={style}
      />
    );
  };
};

export const Icon = BaseIcon(Assets);
