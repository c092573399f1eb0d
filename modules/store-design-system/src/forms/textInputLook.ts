import { ValidationStatus } from 'lumtor-store-core';
import { StyleSheet } from 'react-native';
import { Color, createTextStylesForType, textInputFonts } from '../theme';

export const TEXT_INPUT_HEIGHT = 48;
export const TEXT_INPUT_PADDING_HORIZONTAL = 16;

export const textInputStyle = StyleSheet.create({
  field: {
    backgroundColor: Color.White,
    fontSize: 16,
    height: TEXT_INPUT_HEIGHT,
    paddingHorizontal: TEXT_INPUT_PADDING_HORIZONTAL,
    paddingVertical: 14,
  },
}).field;

const { letterSpacing } = createTextStylesForType();

export const textInputTheme = {
  colors: {
    background: Color.White,
    error: Color.Red1,
    onSurface: Color.Grey5,
    onSurfaceDisabled: Color.Grey2,
    onSurfaceVariant: Color.Grey3,
    surfaceDisabled: Color.Grey2,
  },
  fonts: { ...textInputFonts, bodyLarge: { ...textInputFonts.regular, letterSpacing } },
  roundness: 4,
};

/** The colour of the outline, and of the label while it floats. */
export const accentOf = (status: ValidationStatus | undefined, isFocused: boolean) => {
  if (status === ValidationStatus.Valid) return Color.Green1;
  return isFocused ? Color.Black : Color.Grey3;
};
