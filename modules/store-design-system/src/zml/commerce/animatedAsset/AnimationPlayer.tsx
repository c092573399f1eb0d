/*
 * Passes on the Lottie view unchanged at run time; only its type narrows.
 */
import LottieView from 'lottie-react-native';
import type { ComponentType } from 'react';
import type { AnimationPlayerProps } from './AnimationPlayerProps';

export const AnimationPlayer = LottieView as ComponentType<AnimationPlayerProps>;
