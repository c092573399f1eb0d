export {
  type AccessibilitySettings,
  AccessibilitySettingsContext,
  AccessibilitySettingsProvider,
  useAccessibilitySettings,
} from './AccessibilitySettings';
export { accessibilityAnnouncement } from './accessibilityAnnouncement';
export { ariaProps } from './ariaProps';
export { buildAccessibilityLabel } from './buildAccessibilityLabel';
export { getAccessibilityProps } from './getAccessibilityProps';
export { AccessibilityOrderItem, AccessibilityOrderView } from './readingOrder';
export type { A11yProps } from './SpokenProps';
export { useAccessibilityFocusOrder } from './useAccessibilityFocusOrder';
