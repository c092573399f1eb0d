/*
 * Shows its children while a motion plays, then removes them with a timer as long as that motion.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { ariaProps } from '../../../accessibility';
import type { Motion } from './motions';

interface Props extends PropsWithChildren {
  motion: Motion;
  style?: StyleProp<ViewStyle>;
}

/** The picture of what has just left. It takes no presses, says nothing, and goes by itself. */
export const Leaving = ({ children, motion, style }: Props) => {
  // Never goes back to false, so another departure needs a new key.
  const [isGone, setIsGone] = useState(false);
  const { animationDuration } = motion;
  useEffect(() => {
    const timer = setTimeout(() => setIsGone(true), animationDuration);
    // Stops the timer when the view is removed early.
    return () => clearTimeout(timer);
  }, [animationDuration]);

  return isGone ? null : (
    <Animated.View
      {...ariaProps({ accessibilityElementsHidden: true })}
      style={[styles.picture, style, motion]}
    >
      {children}
    </Animated.View>
  );
};

/**
 * Out of the layout, so what replaces it can take its place at once.
 */
const styles = StyleSheet.create({
  picture: { pointerEvents: 'none', position: 'absolute' },
});
