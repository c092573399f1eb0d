import LottieView, { type AnimationObject } from 'lottie-react-native';
import type { ComponentType, Ref } from 'react';
import type { ViewStyle } from 'react-native';

export interface AnimationPlayerHandle {
  play(startFrame?: number, endFrame?: number): void;
  pause(): void;
}

export interface AnimationPlayerProps {
  ref?: Ref<AnimationPlayerHandle>;
  source: AnimationObject | { uri: string };
  loop: boolean;
  autoPlay?: boolean;
  /** Shows a still frame, from 0 (first) to 1 (last). */
  progress?: number;
  /** Overrides the animation's own duration, in milliseconds. */
  duration?: number;
  /** The file could not be loaded or parsed. */
  onAnimationFailure: (message: string) => void;
  resizeMode: 'contain' | 'cover' | 'center';
  style: Pick<ViewStyle, 'aspectRatio' | 'height' | 'width'>;
}

export const AnimationPlayer = LottieView as ComponentType<AnimationPlayerProps>;
