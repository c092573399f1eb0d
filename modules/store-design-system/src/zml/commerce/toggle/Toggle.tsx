import type { AccessibilityProps } from 'react-native';

export interface ToggleProps
  extends Pick<
    AccessibilityProps,
    | 'accessibilityActions'
    | 'accessibilityHint'
    | 'accessibilityLabel'
    | 'accessibilityRole'
    | 'accessible'
  > {
  value?: boolean;
  disabled?: boolean;
  width?: number;
  height?: number;
  borderWidth?: number;
  borderColor?: string;
  thumbColor?: string;
  /** Of the track while on. */
  activeBackgroundColor?: string;
  /** Of the track while off. */
  backgroundColor?: string;
  /** Told the new state once a press has moved the switch there. */
  onChange?: (isOn: boolean) => void;
  testID?: string;
}

export const Toggle = (_props: ToggleProps) => null;
