import { FontWeight } from 'lumtor-store-core';
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { Color } from './Color';
import { type TextAttributes, textAttributes } from './textAttributes';

/** Added to every font size, should the typeface ever run larger or smaller than drawn. */
const fontSizeAdjustments = 0;

const letterSpacings = new Map<number, number>();

/** Small text is spaced a little wider, large text tighter. */
const calculateLetterSpacing = (size: number): number => {
  let spacing = letterSpacings.get(size);
  if (spacing === undefined) {
    spacing = Number((size * (-0.0223 + 0.185 * Math.exp(-0.1745 * size))).toFixed(2));
    letterSpacings.set(size, spacing);
  }
  return spacing;
};

export const getFontWeightStyle = (
  weight?: FontWeight,
): Pick<TextStyle, 'fontFamily' | 'fontWeight'> => {
  switch (weight) {
    case FontWeight.Medium:
      return { fontFamily: 'Inter-Medium', fontWeight: weight };
    case FontWeight.Semibold:
      return { fontFamily: 'Inter-SemiBold', fontWeight: weight };
    case FontWeight.Bold:
      // Android would embolden the bold face once more.
      return {
        fontFamily: 'Inter-Bold',
        fontWeight: Platform.OS === 'android' ? undefined : weight,
      };
    default:
      return { fontFamily: 'Inter-Regular', fontWeight: weight };
  }
};

export const createTextStylesForAttributes = (attributes: TextAttributes): TextStyle => {
  const { fontFamily, fontWeight } = getFontWeightStyle(attributes.weight);
  return {
    fontFamily: attributes.family ?? fontFamily,
    fontWeight,
    fontSize: attributes.size + fontSizeAdjustments,
    fontStyle: attributes.style,
    color: attributes.color ?? Color.Grey5,
    includeFontPadding: attributes.includeFontPadding ? undefined : false,
    letterSpacing: attributes.letterSpacing ?? calculateLetterSpacing(attributes.size),
  };
};

const stylesByAttributes = new Map<TextAttributes, TextStyle>();

/**
 * Every text of a long list asks for its style at each render: all texts of one
 * type share one registered style, so merge into a copy.
 */
export const createTextStylesForType = (type?: string): TextStyle => {
  const attributes = textAttributes(type);
  let style = stylesByAttributes.get(attributes);
  if (!style) {
    style = StyleSheet.create({ text: createTextStylesForAttributes(attributes) }).text;
    stylesByAttributes.set(attributes, style);
  }
  return style;
};
