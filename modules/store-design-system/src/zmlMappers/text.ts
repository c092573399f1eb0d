import { FontWeight, type ZMLTextAttributes } from 'lumtor-store-core';
import type { TextAttributes } from '../theme';
import { ZMLColorFormatter } from './color';
import { createLookup } from './createLookup';

export const fontWeightFromZML = createLookup({
  REGULAR: FontWeight.Regular,
  MEDIUM: FontWeight.Medium,
  SEMIBOLD: FontWeight.Semibold,
  BOLD: FontWeight.Bold,
} as const);

export const textAlignmentFromZML = createLookup({
  START: 'left',
  END: 'right',
  CENTER: 'center',
} as const);

/** Partial, because a document may set only some attributes. */
export const textAttributesFromZML = (attributes: ZMLTextAttributes): Partial<TextAttributes> => ({
  color: ZMLColorFormatter(attributes.color),
  size: attributes.size,
  weight: fontWeightFromZML(attributes.weight),
  includeFontPadding: attributes.includeFontPadding,
  family: attributes.family,
  letterSpacing: attributes.letterSpacing,
});
