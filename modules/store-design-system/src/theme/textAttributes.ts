/*
 * Maps the name of a text type to its size, weight and style. A dozen base styles are built once
 * when the module loads, and the table points both current and legacy names at them. Lookups
 * return those shared objects rather than copies, so a caller that changed one would restyle every
 * type that uses it, and for `body1` also the fallback.
 */
import { FontStyle, FontWeight, TextType } from 'lumtor-store-core';

/** Design-level text attributes; `createTextStylesForAttributes` converts them to a style. */
export interface TextAttributes {
  size: number;
  weight?: FontWeight;
  style?: FontStyle;
  /** Overrides the font family derived from `weight`. */
  family?: string;
  color?: string;
  includeFontPadding?: boolean;
  letterSpacing?: number;
}

/**
 * Leaves colour, family and spacing unset; only size, weight and a normal font style are fixed
 * here.
 */
export const createTextAttributes = (weight: FontWeight, size: number): TextAttributes => ({
  weight,
  size,
  style: FontStyle.Normal,
});

const header1 = createTextAttributes(FontWeight.Semibold, 28);
const header2 = createTextAttributes(FontWeight.Semibold, 24);
const header3 = createTextAttributes(FontWeight.Semibold, 20);
const header4 = createTextAttributes(FontWeight.Semibold, 18);
const headline1 = createTextAttributes(FontWeight.Bold, 16);
const headline2 = createTextAttributes(FontWeight.Bold, 14);
const subtitle1 = createTextAttributes(FontWeight.Medium, 16);
const subtitle2 = createTextAttributes(FontWeight.Medium, 14);
const body1 = createTextAttributes(FontWeight.Regular, 16);
const body2 = createTextAttributes(FontWeight.Regular, 14);
const caption1 = createTextAttributes(FontWeight.Medium, 12);
const caption2 = createTextAttributes(FontWeight.Medium, 10);

/**
 * The `Record` type makes the compiler demand an entry for each member of `TextType`. Legacy names
 * don't reveal their size: `LargeHeaderText` and `MediumHeaderText` are both 28, and `TinyText` is
 * 14, the same as `SmallText`.
 */
const attributesByType: Record<TextType, TextAttributes> = {
  [TextType.Header1]: header1,
  [TextType.Header2]: header2,
  [TextType.Header3]: header3,
  [TextType.Header4]: header4,
  [TextType.Headline1]: headline1,
  [TextType.Headline2]: headline2,
  [TextType.Subtitle1]: subtitle1,
  [TextType.Subtitle2]: subtitle2,
  [TextType.Body1]: body1,
  [TextType.Body2]: body2,
  [TextType.Caption1]: caption1,
  [TextType.Caption2]: caption2,

  // Legacy names used by older server documents.
  [TextType.BoldText]: headline1,
  [TextType.LargeHeaderText]: header1,
  [TextType.LargeText]: body1,
  [TextType.MediumHeaderText]: header1,
  [TextType.MediumText]: subtitle1,
  [TextType.RegularButtonText]: subtitle1,
  [TextType.RegularHeaderText]: header2,
  [TextType.RegularText]: body1,
  [TextType.SemiboldText]: headline1,
  [TextType.SmallBoldHeaderText]: header3,
  [TextType.SmallButtonText]: subtitle2,
  [TextType.SmallMediumHeaderText]: header3,
  [TextType.SmallRegularHeaderText]: header3,
  [TextType.SmallSemiboldHeaderText]: headline1,
  [TextType.SmallText]: body2,
  [TextType.TinyBoldText]: headline2,
  [TextType.TinyMediumText]: caption1,
  [TextType.TinyText]: body2,
};

/**
 * Looks at own keys only, since a plain `in` would also accept inherited names such as "toString"
 * and return a function instead of attributes.
 */
const isTextType = (type: string): type is TextType => Object.hasOwn(attributesByType, type);

/** Unknown types, which a newer server may send, fall back to body text. */
export const textAttributes = (type?: string): TextAttributes =>
  type !== undefined && isTextType(type) ? attributesByType[type] : body1;
