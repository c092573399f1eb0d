/*
 * Supplies the plain views that page screens are laid out in: flex containers that fill their
 * parent, and a childless layer that dims whatever lies beneath it.
 */
import { Color, colorWithOpacity } from 'lumtor-store-design-system';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

/**
 * The caller's style comes last, so it can override the flex of 1.
 */
export const LumtorPageView = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.fill, style]} />
);

export const FullScreenContainer = ({ children }: PropsWithChildren) => (
  <View style={[styles.fill, styles.white]}>{children}</View>
);

export const TransparentFullScreenContainer = ({ children }: PropsWithChildren) => (
  <View style={[styles.fill, styles.dimmed]}>{children}</View>
);

export const AbsoluteTransparentFullScreenContainer = () => (
  <View style={[StyleSheet.absoluteFill, styles.dimmed]} />
);

const styles = StyleSheet.create({
  dimmed: { backgroundColor: colorWithOpacity(Color.Black, 0.6) },
  fill: { flex: 1 },
  white: { backgroundColor: Color.White },
});
