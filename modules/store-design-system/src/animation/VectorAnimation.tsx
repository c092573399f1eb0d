import type { AnimationObject } from 'lottie-react-native';
import { reportError } from 'lumtor-store-core';
import { useEffect, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { AnimationPlayer, type AnimationPlayerHandle } from './AnimationPlayer';

export interface VectorAnimationProps {
  /** Must not change while mounted. */
  source: AnimationObject;
  loop?: boolean;
  /** Plays this range of frames instead of the whole animation, and again whenever it changes. */
  frames?: readonly [start: number, end: number];
  /** Must give the view a size; the animation is centred inside it. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const handleFailure = (message: string) => reportError(new Error(message), 'Vector animation');

/** A decorative, bundled Lottie animation that starts by itself. */
export const VectorAnimation = ({
  frames,
  loop = false,
  source,
  style,
  testID,
}: VectorAnimationProps) => {
  const player = useRef<AnimationPlayerHandle>(null);
  const isReduceMotionEnabled = useReducedMotion();
  const [start, end] = frames ?? [];

  useEffect(() => {
    if (start !== undefined && !isReduceMotionEnabled) player.current?.play(start, end);
  }, [end, isReduceMotionEnabled, start]);

  return (
    <View aria-hidden style={[styles.container, style]} testID={testID}>
      {/* Absolute, so that the animation's own size never affects the layout. */}
      <View style={StyleSheet.absoluteFill}>
        <AnimationPlayer
          autoPlay={!frames && !isReduceMotionEnabled}
          loop={loop}
          onAnimationFailure={handleFailure}
          progress={isReduceMotionEnabled ? 1 : undefined}
          ref={player}
          resizeMode="contain"
          source={source}
          style={styles.player}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { pointerEvents: 'none' },
  player: { height: '100%', width: '100%' },
});
