/** The design system's text styles, followed by legacy names that it maps onto them. */
export const TextType = {
  Body1: 'BODY1',
  Body2: 'BODY2',
  Caption1: 'CAPTION1',
  Caption2: 'CAPTION2',
  Header1: 'HEADER1',
  Header2: 'HEADER2',
  Header3: 'HEADER3',
  Header4: 'HEADER4',
  Headline1: 'HEADLINE1',
  Headline2: 'HEADLINE2',
  Subtitle1: 'SUBTITLE1',
  Subtitle2: 'SUBTITLE2',

  BoldText: 'BOLD_TEXT',
  LargeHeaderText: 'LARGE_HEADER_TEXT',
  LargeText: 'LARGE_TEXT',
  MediumHeaderText: 'MEDIUM_HEADER_TEXT',
  MediumText: 'MEDIUM_TEXT',
  RegularButtonText: 'REGULAR_BUTTON_TEXT',
  RegularHeaderText: 'REGULAR_HEADER_TEXT',
  RegularText: 'REGULAR_TEXT',
  SemiboldText: 'SEMIBOLD_TEXT',
  // "BALD" is not a typo of ours: it is the wire value.
  SmallBoldHeaderText: 'SMALL_BALD_HEADER_TEXT',
  SmallButtonText: 'SMALL_BUTTON_TEXT',
  SmallMediumHeaderText: 'SMALL_MEDIUM_HEADER_TEXT',
  SmallRegularHeaderText: 'SMALL_REGULAR_HEADER_TEXT',
  SmallSemiboldHeaderText: 'SMALL_SEMIBOLD_HEADER_TEXT',
  SmallText: 'SMALL_TEXT',
  TinyBoldText: 'TINY_BOLD',
  TinyMediumText: 'TINY_MEDIUM_TEXT',
  TinyText: 'TINY_TEXT',
} as const;
export type TextType = (typeof TextType)[keyof typeof TextType];

export const FontWeight = {
  Bold: 700,
  Medium: 500,
  Regular: 400,
  Semibold: 600,
} as const;
export type FontWeight = (typeof FontWeight)[keyof typeof FontWeight];

export const FontStyle = {
  Italic: 'italic',
  Normal: 'normal',
} as const;
export type FontStyle = (typeof FontStyle)[keyof typeof FontStyle];

/** Font weights as written in markup. `FontWeight` has the numeric values. */
export const ZMLFontWeight = {
  Bold: 'BOLD',
  Medium: 'MEDIUM',
  Regular: 'REGULAR',
  Semibold: 'SEMIBOLD',
} as const;
export type ZMLFontWeight = (typeof ZMLFontWeight)[keyof typeof ZMLFontWeight];

export const ZMLTextAlignment = {
  Center: 'CENTER',
  End: 'END',
  Start: 'START',
} as const;
export type ZMLTextAlignment = (typeof ZMLTextAlignment)[keyof typeof ZMLTextAlignment];

export const ZMLTextButtonStyle = {
  Primary: 'PRIMARY',
  Secondary: 'SECONDARY',
} as const;
export type ZMLTextButtonStyle = (typeof ZMLTextButtonStyle)[keyof typeof ZMLTextButtonStyle];
