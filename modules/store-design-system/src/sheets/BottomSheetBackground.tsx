/*
 * Draws the sheet's white surface, moved down by the corner radius so that no white shows behind
 * the rounded corners. Touches pass through it.
 */
import type { BottomSheetBackgroundProps } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { Color } from '../theme';
import { BORDER_RADIUS } from './BottomSheetIndicator';

export const BottomSheetBackground = ({ style }: BottomSheetBackgroundProps) => (
  <View style={[style, styles.background]} />
);

const styles = StyleSheet.create({
  background: { backgroundColor: Color.White, marginTop: BORDER_RADIUS, pointerEvents: 'none' },
});
