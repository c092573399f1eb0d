/*
 * Holds the styling values that text inputs share: measurements, a base style, a theme object and
 * two functions that pick a colour. The objects are built once when the module loads, while the
 * functions answer for a given status, focus or platform.
 */
import { ValidationStatus } from 'lumtor-store-core';
import { type ColorValue, Platform, PlatformColor, StyleSheet } from 'react-native';
import { Color, createTextStylesForType, textInputFonts } from '../theme';

export const TEXT_INPUT_HEIGHT = 48;
export const TEXT_INPUT_PADDING_HORIZONTAL = 16;

/**
 * The height of 48 minus 14 of padding above and below leaves 20 for the line of 16-point text, so
 * these three numbers must change together.
 */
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

/** Colour of the outline and the floating label. */
export const getAccentColor = (status: ValidationStatus | undefined, isFocused: boolean) => {
  // A valid status wins over focus, so such a field stays green while it is edited. Any other
  // status, undefined included, falls through to the focus test.
  if (status === ValidationStatus.Valid) return Color.Green1;
  return isFocused ? Color.Black : Color.Grey3;
};

export enum PlatformColorType {
  TextInputHighlight = 0,
}

/** A colour of Android's system theme. Undefined elsewhere, which keeps the platform default. */
export const colorFor = (type: PlatformColorType): ColorValue | undefined =>
  Platform.OS === 'android' && type === PlatformColorType.TextInputHighlight
    ? (PlatformColor('?android:attr/textColorHighlight') ?? 'rgba(256,0,256,0.5)')
    : undefined;
