import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

/**
 * Moves the screen reader's focus to a view, and once more a little later: while a screen is on
 * its way in, iOS takes the focus back. Gives back what cancels the second move. Android finds
 * the start of a new screen by itself.
 */
export const focusReader = (view: HostInstance): (() => void) | undefined => {
  if (Platform.OS !== 'ios') return undefined;
  const focus = () => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  focus();
  const timer = setTimeout(focus, 500);
  return () => clearTimeout(timer);
};
