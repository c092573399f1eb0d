import { FontWeight, TextType } from 'lumtor-store-core';
import type { TextStyle } from 'react-native';
import { Color } from './Color';
import { createTextAttributes } from './textAttributes';
import { createTextStylesForAttributes } from './textStyles';

export const theme = {
  color: Color,
  textType: TextType,
  fontWeightType: FontWeight,
  customTextStyles: (weight: FontWeight, size: number): TextStyle =>
    createTextStylesForAttributes(createTextAttributes(weight, size)),
};
