export {
  AccessibilitySettingsContext,
  AccessibilitySettingsProvider,
  useAccessibilitySettings,
  useScreenReaderHiddenProps,
} from './AccessibilitySettings';
export type { A11yProps } from './accessibilityHelpers';
export {
  accessibilityAnnouncement,
  announceError,
  buildAccessibilityLabel,
  getAccessibilityProps,
  inertProps,
  useAccessibilityFocusOrder,
} from './accessibilityHelpers';
export { ariaProps } from './ariaProps';
export { buttonRoleRef, draggableRef, keyboardScrollRef, nestedControlRef } from './domFixes';
export { AccessibilityOrderItem, AccessibilityOrderView } from './readingOrder';
