/*
 * Builds the text styles of a price's amount, cents and dot from one colour and one font size.
 */
import { StyleSheet } from 'react-native';
import { createTextStylesForType, TextType } from '../../../theme';
import { sharedLooks } from '../sharedLooks';

/** Of the cents, as a share of the euros. */
const centsRatio = 0.65;

export const priceStyles = sharedLooks((color: string, fontSize: number) => {
  // The colour and size come last, to win over the theme's.
  const text = { ...createTextStylesForType(TextType.Header3), color, fontSize };
  return StyleSheet.create({
    amount: text,
    cents: { ...text, fontSize: fontSize * centsRatio, marginTop: 1 },
    dot: { ...text, bottom: 0, left: 0, position: 'absolute' },
  });
});
