import type { AnimationObject } from 'lottie-react-native';
import type { ViewStyle } from 'react-native';

export interface AnimationPlayerProps {
  source: AnimationObject | { uri: string };
  isPlaying: boolean;
  loop: boolean;
  /** Milliseconds, in place of the animation's own. */
  duration?: number;
  resizeMode: 'contain' | 'cover' | 'center';
  style: Pick<ViewStyle, 'aspectRatio' | 'height' | 'width'>;
}
