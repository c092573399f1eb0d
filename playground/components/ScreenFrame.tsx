/*
 * Draws its children in a bordered grey box that stands in for a screen. The caller sets the
 * height, and whatever reaches beyond it is cut off.
 */
import { Color } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** A fixed-height frame for components that fill a screen. */
export const ScreenFrame = ({ children, height }: PropsWithChildren<{ height: number }>) => (
  <View style={[styles.screen, { height }]}>{children}</View>
);

const styles = StyleSheet.create({
  screen: {
    backgroundColor: Color.Grey1,
    borderColor: Color.Grey2,
    borderWidth: 1,
    overflow: 'hidden',
  },
});
