import { FontWeight, TextType } from 'lumtor-store-core';
import type { PropsWithChildren } from 'react';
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

/**
 * Wraps every root. The theme is constant, so components import it directly, which saves a context
 * lookup per view in long lists.
 */
export const Theme = ({ children }: PropsWithChildren) => children;
