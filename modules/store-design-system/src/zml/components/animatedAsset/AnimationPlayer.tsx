import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { ComponentType, Ref } from 'react';
import type { ViewStyle } from 'react-native';

/** The player does not autoplay. */
export interface AnimationPlayerHandle {
  play(): void;
  pause(): void;
}

export interface AnimationPlayerProps {
  ref?: Ref<AnimationPlayerHandle>;
  source: AnimationObject | { uri: string };
  loop: boolean;
  /** Overrides the animation's own duration, in milliseconds. */
  duration?: number;
  /** The file could not be loaded or parsed. */
  onAnimationFailure: (message: string) => void;
  resizeMode: 'contain' | 'cover' | 'center';
  style: Pick<ViewStyle, 'aspectRatio' | 'height' | 'width'>;
}

export const AnimationPlayer = LottieView as ComponentType<AnimationPlayerProps>;
