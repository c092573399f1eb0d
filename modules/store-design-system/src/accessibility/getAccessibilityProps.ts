import type { AccessibilityProps } from 'react-native';

const accessibilityProp =
  /^(accessib|aria-|onAccessibility|onMagicTap$|role$|importantForAccessibility$)/;

/** The properties of a record that speak to the screen reader, to spread onto an inner view. */
export const getAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => accessibilityProp.test(name)));
