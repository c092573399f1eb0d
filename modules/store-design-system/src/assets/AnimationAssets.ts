import type { AnimationObject } from 'lottie-react-native';
import address from './animations/address.json';
import loader from './animations/loader.json';

const animations = { address, loader };

/** Vector animations. lottie-web writes into the document it plays: give it a copy. */
export const AnimationAssets: Record<keyof typeof animations, AnimationObject> = animations;
