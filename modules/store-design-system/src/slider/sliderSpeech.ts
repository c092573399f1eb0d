/*
 * Gives the outer view all that is spoken, with the value as text: 0 becomes "0", and a missing
 * value clears `accessibilityValue`.
 */
import type { AccessibilityProps } from 'react-native';

export interface SliderA11yProps {
  outer: AccessibilityProps;
  /** For the view that can be dragged. */
  thumb: AccessibilityProps;
}

export const sliderA11yProps = (spoken: AccessibilityProps, value?: number): SliderA11yProps => ({
  outer: { ...spoken, accessibilityValue: value === undefined ? undefined : { text: `${value}` } },
  thumb: {},
});
