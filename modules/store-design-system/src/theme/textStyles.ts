import { FontWeight } from 'lumtor-store-core';
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { Color } from './Color';
import { type TextAttributes, textAttributes } from './textAttributes';

/** Added to every font size, to compensate for a typeface that runs large or small. */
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
      // With a weight set, Android would apply synthetic bold on top of the bold font.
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

/** Returns a cached style shared by all texts of this type. Do not mutate it. */
export const createTextStylesForType = (type?: string): TextStyle => {
  const attributes = textAttributes(type);
  let style = stylesByAttributes.get(attributes);
  if (!style) {
    style = StyleSheet.create({ text: createTextStylesForAttributes(attributes) }).text;
    stylesByAttributes.set(attributes, style);
  }
  return style;
};

const regular = { fontFamily: 'Inter-Regular', fontWeight: '400' } as const;

/** The font configuration for Paper's `TextInput` theme. */
export const textInputFonts = {
  light: regular,
  medium: { fontFamily: 'Inter-Medium', fontWeight: '500' },
  regular,
  thin: regular,
} as const;
