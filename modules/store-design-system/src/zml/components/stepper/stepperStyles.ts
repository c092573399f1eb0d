/*
 * Builds the stepper's layout from its height and corner radius. The bar spans the full width, and
 * its row keeps a strip as wide as the height free on the right: at height 32, the count is
 * centred without the last 32 points.
 */
import { StyleSheet } from 'react-native';
import { Color } from '../../../theme';
import { memoizeStyles } from '../memoizeStyles';

export const getStepperStyles = memoizeStyles((height: number, borderRadius: number) => {
  // Its radius stays 8, as `borderRadius` applies to the bar only.
  const square = {
    backgroundColor: Color.White,
    borderRadius: 8,
    height,
    position: 'absolute',
    width: height,
  } as const;
  return StyleSheet.create({
    container: { height, pointerEvents: 'box-none', width: '100%' },
    /** Aligns the plus button to the right. */
    expanded: { alignItems: 'flex-end', height, width: '100%' },
    bar: {
      backgroundColor: Color.White,
      borderRadius,
      height,
      left: 0,
      position: 'absolute',
      width: '100%',
    },
    /** The bar's content, padded to leave room for the plus button. */
    row: { alignItems: 'center', flexDirection: 'row', height, paddingRight: height },
    left: { ...square, left: 0 },
    right: { ...square, right: 0 },
  });
});

export type StepperStyles = ReturnType<typeof getStepperStyles>;
