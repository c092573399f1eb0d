import type { AccessibilityProps } from 'react-native';
import type { Scale } from './trackGeometry';

interface SliderA11yProps {
  outer: AccessibilityProps;
  /** Props for the draggable view. */
  thumb: AccessibilityProps;
}

export const sliderA11yProps = (
  a11yProps: AccessibilityProps,
  value?: number,
): SliderA11yProps => ({
  outer: {
    ...a11yProps,
    accessibilityValue: value === undefined ? undefined : { text: `${value}` },
  },
  thumb: {},
});

interface ThumbKeysOptions extends Scale {
  disabled: boolean;
  value?: number;
  /** Moves the thumb by a number of steps. */
  moveBy: (steps: number) => void;
}

interface ThumbKeys {
  /** Props for the draggable view. */
  thumbProps: object;
  onSettled: (value: number) => void;
}

const none: ThumbKeys = { onSettled: () => {}, thumbProps: {} };

/** Keyboard control of a thumb, web only. */
export const useThumbKeys = (_options: ThumbKeysOptions): ThumbKeys => none;
