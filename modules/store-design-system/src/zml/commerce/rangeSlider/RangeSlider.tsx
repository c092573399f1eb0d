import type { ReactNode } from 'react';
import type { AccessibilityProps } from 'react-native';

export interface RangeSliderProps
  extends Pick<
    AccessibilityProps,
    | 'accessibilityActions'
    | 'accessibilityHint'
    | 'accessibilityLabel'
    | 'accessibilityRole'
    | 'accessible'
  > {
  width: number;
  /** The lower thumb's width unless told otherwise. */
  height?: number;
  /** What the thumbs show; the ends of the range unless told otherwise. */
  minValue?: number;
  maxValue?: number;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
  disabledOpacity?: number;
  /** Told both values after each drag. */
  onChange?: (minValue: number, maxValue: number) => void;
  minThumbComponent?: ReactNode;
  maxThumbComponent?: ReactNode;
  trackBackgroundColor?: string;
  trackActiveColor?: string;
  trackBorderRadius?: number;
  trackHeight?: number;
}

export const RangeSlider = (_props: RangeSliderProps) => null;
