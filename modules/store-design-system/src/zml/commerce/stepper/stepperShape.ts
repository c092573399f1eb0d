/*
 * Builds the styles of a stepper from its height and corner radius: a white bar across the full
 * width, with a white square pinned over each end.
 */
import { StyleSheet } from 'react-native';
import { Color } from '../../../theme';
import { sharedLooks } from '../sharedLooks';

export const stepperShape = sharedLooks((height: number, borderRadius: number) => {
  // A height of 40 gives a 40 by 40 square, and the same 40 as the row's right padding.
  const square = {
    backgroundColor: Color.White,
    borderRadius: 8,
    height,
    position: 'absolute',
    width: height,
  } as const;
  return StyleSheet.create({
    container: { height, pointerEvents: 'box-none', width: '100%' },
    /** Holds the plus at its right edge. */
    expanded: { alignItems: 'flex-end', height, width: '100%' },
    bar: {
      backgroundColor: Color.White,
      borderRadius,
      height,
      left: 0,
      position: 'absolute',
      width: '100%',
    },
    /** The bar's content, which leaves room for the plus. */
    row: { alignItems: 'center', flexDirection: 'row', height, paddingRight: height },
    left: { ...square, left: 0 },
    right: { ...square, right: 0 },
  });
});

export type StepperShape = ReturnType<typeof stepperShape>;
