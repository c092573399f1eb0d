export { FontWeight, TextType } from 'lumtor-store-core';
export { Color, colorWithOpacity } from './Color';
export {
  COLLAPSIBLE_ANIMATION_AUTOSCROLL_ANDROID_DEBOUNCE,
  COLLAPSIBLE_ANIMATION_TIMING,
  HEADER_BUTTON_MARGIN_BOTTOM,
  HEADER_BUTTON_MARGIN_LEFT,
  MAX_IMAGE_UPSCALE_PERCENTAGE,
  MAX_SCROLL_OFFSET,
  MIN_SCROLL_OFFSET,
} from './constants';
export { createSharedStyles } from './createSharedStyles';
export { getRelativeSizeHelper } from './getRelativeSizeHelper';
export { createTextAttributes, type TextAttributes, textAttributes } from './textAttributes';
export {
  createTextStylesForAttributes,
  createTextStylesForType,
  getFontWeightStyle,
  textInputFonts,
} from './textStyles';
export {
  BaseText,
  Body1,
  Body2,
  Caption1,
  Caption2,
  Header1,
  Header2,
  Header3,
  Header4,
  Headline1,
  Headline2,
  Subtitle1,
  Subtitle2,
  Text,
  type TypedTextProps,
} from './texts';
export { Theme, theme } from './theme';
