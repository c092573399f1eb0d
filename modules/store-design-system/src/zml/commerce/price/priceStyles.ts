import { StyleSheet } from 'react-native';
import { createTextStylesForType, TextType } from '../../../theme';

/** Of the cents, as a share of the euros. */
const centsRatio = 0.65;

const createPriceStyles = (color: string, fontSize: number) => {
  const text = { ...createTextStylesForType(TextType.Header3), color, fontSize };
  return StyleSheet.create({
    amount: text,
    cents: { ...text, fontSize: fontSize * centsRatio, marginTop: 1 },
    dot: { ...text, bottom: 0, left: 0, position: 'absolute' },
  });
};

type PriceStyles = ReturnType<typeof createPriceStyles>;

const stylesByLook = new Map<string, PriceStyles>();

/** A wall of tiles has hundreds of prices, in two or three looks. */
export const priceStyles = (color: string, fontSize: number): PriceStyles => {
  const look = `${color} ${fontSize}`;
  let styles = stylesByLook.get(look);
  if (!styles) {
    styles = createPriceStyles(color, fontSize);
    stylesByLook.set(look, styles);
  }
  return styles;
};
