import type { ZMLFontWeight } from './textTypes';
import type { ZMLImageResizeMode } from './viewTypes';

/** A theme colour's name, or a colour value. */
export type ZMLColor = string;

/** Layout units, or a share such as "100%". */
export type ZMLDimension = number | `${number}%`;

export type StackAxis = 'HORIZONTAL' | 'VERTICAL';
/** Across the stack's axis. */
export type StackAlignment = 'START' | 'END' | 'CENTER' | 'FILL';
/** Of wrapped lines. */
export type StackContentAlignment = StackAlignment | 'SPACE_BETWEEN' | 'SPACE_AROUND';
/** Along the stack's axis. */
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

/** An image of the service by its id, or any by its address. */
export interface ZMLImageReference {
  id?: string;
  url?: string;
}

/** The kind of rendering that the image service is asked for. */
export type ZMLImageDerivativeType = 'normal' | (string & {});
export type ZMLImageExtension = 'png' | (string & {});

export type ZMLImagePlaceholder =
  'DEFAULT' | 'NONE' | { icon?: string; resizeMode?: ZMLImageResizeMode };
