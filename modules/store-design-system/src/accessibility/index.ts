export {
  type AccessibilitySettings,
  AccessibilitySettingsContext,
  AccessibilitySettingsProvider,
  useAccessibilitySettings,
} from './AccessibilitySettings';
export type { A11yProps } from './accessibilityHelpers';
export {
  accessibilityAnnouncement,
  buildAccessibilityLabel,
  getAccessibilityProps,
  useAccessibilityFocusOrder,
} from './accessibilityHelpers';
export { ariaProps } from './ariaProps';
export { AccessibilityOrderItem, AccessibilityOrderView } from './readingOrder';
