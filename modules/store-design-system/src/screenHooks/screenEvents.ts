import { AccessibilityInfo, BackHandler, type HostInstance, Platform } from 'react-native';
import type { BackPressHandler } from './useBackButton';

/** Returns the unsubscribe function. */
export const listenToBackPresses = (handler: BackPressHandler): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => handler(false));
  return () => subscription.remove();
};

/**
 * Moves VoiceOver's focus to a view, and again after 500 ms because iOS resets it during a screen
 * transition. Returns a function that cancels the retry. Android focuses new screens by itself.
 */
export const setAccessibilityFocus = (view: HostInstance): (() => void) | undefined => {
  if (Platform.OS !== 'ios') return undefined;
  const focus = () => AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  focus();
  const timer = setTimeout(focus, 500);
  return () => clearTimeout(timer);
};
