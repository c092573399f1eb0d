const regular = { fontFamily: 'Inter-Regular', fontWeight: '400' } as const;

/** The typeface as the theme of the text field kit takes it. */
export const textInputFonts = {
  light: regular,
  medium: { fontFamily: 'Inter-Medium', fontWeight: '500' },
  regular,
  thin: regular,
} as const;
