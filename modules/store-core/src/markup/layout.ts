import type { ZMLFontWeight } from './textTypes';
import type { ZMLImageResizeMode } from './viewTypes';

/** A theme colour name or a colour value. */
export type ZMLColor = string;

/** Density-independent pixels, or a percentage. */
export type ZMLDimension = number | `${number}%`;

export type StackAxis = 'HORIZONTAL' | 'VERTICAL';
/** Cross axis, like `alignItems`. */
export type StackAlignment = 'START' | 'END' | 'CENTER' | 'FILL';
/** Wrapped lines, like `alignContent`. */
export type StackContentAlignment = StackAlignment | 'SPACE_BETWEEN' | 'SPACE_AROUND';
/** Main axis, like `justifyContent`. */
export type StackDistribution = StackAlignment | 'SPACE_BETWEEN' | 'SPACE_AROUND';
export type StackWrap = 'NO_WRAP' | 'WRAP' | 'WRAP_REVERSE';

export interface ZMLPadding {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

export type ZMLGap = number | { vertical?: number; horizontal?: number };

export interface ZMLHitSlop {
  vertical?: number;
  horizontal?: number;
}

export type ZMLBorderRadius =
  number | { topLeft?: number; topRight?: number; bottomLeft?: number; bottomRight?: number };

export interface ZMLShadow {
  color?: ZMLColor;
  offset?: { width?: number; height?: number };
  opacity?: number;
  radius?: number;
  elevation?: number;
}

export interface ZMLTextAttributes {
  color?: ZMLColor;
  size?: number;
  weight?: ZMLFontWeight;
  includeFontPadding?: boolean;
  family?: string;
  letterSpacing?: number;
}

/** Either an id on the image service or a URL. */
export interface ZMLImageReference {
  id?: string;
  url?: string;
}

/** The image variant to request from the image service. */
export type ZMLImageDerivativeType = 'normal' | (string & {});
export type ZMLImageExtension = 'png' | (string & {});

export type ZMLImagePlaceholder =
  'DEFAULT' | 'NONE' | { icon?: string; resizeMode?: ZMLImageResizeMode };
