import type { AnimationObject } from 'lottie-react-native';
import type { Ref } from 'react';
import type { ViewStyle } from 'react-native';

/** The player never starts by itself. */
export interface AnimationCommands {
  play(): void;
  pause(): void;
}

export interface AnimationPlayerProps {
  ref?: Ref<AnimationCommands>;
  source: AnimationObject | { uri: string };
  loop: boolean;
  /** Milliseconds, in place of the animation's own. */
  duration?: number;
  resizeMode: 'contain' | 'cover' | 'center';
  style: Pick<ViewStyle, 'aspectRatio' | 'height' | 'width'>;
}
