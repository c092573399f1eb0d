import type { AccessibilityProps } from 'react-native';

export interface SliderSpeech {
  outer: AccessibilityProps;
  /** For the view that can be dragged. */
  thumb: AccessibilityProps;
}

export const sliderSpeech = (spoken: AccessibilityProps, value?: number): SliderSpeech => ({
  outer: { ...spoken, accessibilityValue: value === undefined ? undefined : { text: `${value}` } },
  thumb: {},
});
