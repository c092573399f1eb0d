import type { AnimationObject } from 'lottie-react-native';
import type { ImageRequireSource } from 'react-native';

/** What Metro returns for a required image file. */
export type ImageAsset = ImageRequireSource;

export const isAnimationAsset = (asset: ImageAsset | AnimationObject): asset is AnimationObject =>
  typeof asset === 'object' && 'layers' in asset;

/** Creates a lookup function for an asset map. Unknown keys return undefined. */
export const BaseAsset = <Map extends object>(map: Map) => {
  function getAsset<Key extends keyof Map>(key: Key): Map[Key];
  function getAsset(key: string): Map[keyof Map] | undefined;
  function getAsset(key: string) {
    // Keys come from the server: "constructor" must not resolve through the prototype.
    return Object.hasOwn(map, key) ? map[key as keyof Map] : undefined;
  }
  return getAsset;
};
