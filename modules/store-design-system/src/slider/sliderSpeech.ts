import type { AccessibilityProps } from 'react-native';

export interface SliderSpeech {
  outer: AccessibilityProps;
  /** For the view that can be dragged. */
  thumb: AccessibilityProps;
}

export const sliderSpeech = (spoken: AccessibilityProps): SliderSpeech => ({
  outer: spoken,
  thumb: {},
});
