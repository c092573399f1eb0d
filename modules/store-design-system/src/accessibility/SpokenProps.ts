import type { AccessibilityProps } from 'react-native';

/** What a view takes that can speak to the screen reader as one element. */
export type A11yProps = Pick<
  AccessibilityProps,
  | 'accessibilityActions'
  | 'accessibilityElementsHidden'
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'accessible'
  | 'onAccessibilityAction'
>;
