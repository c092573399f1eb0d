import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { Color, colorWithOpacity } from '../theme';

/** Dims the screen behind a dialog or loading overlay. Accepts an animated opacity style. */
export const Backdrop = ({ style, ...props }: ComponentProps<typeof Animated.View>) => (
  <Animated.View {...props} style={[styles.backdrop, style]} />
);

const styles = StyleSheet.create({
  backdrop: {
    backgroundColor: colorWithOpacity(Color.Black, 0.6),
    height: '100%',
    left: 0,
    position: 'absolute',
    top: 0,
    width: '100%',
  },
});
