/*
 * Wraps React Native's `AccessibilityInfo` in the small interface that the settings provider and
 * the announcement helpers use.
 */
import { AccessibilityInfo } from 'react-native';

/** The platform's screen reader API. */
export interface ScreenReader {
  isEnabled: () => Promise<boolean>;
  /** Returns the unsubscribe function. */
  onChange: (listener: (isEnabled: boolean) => void) => () => void;
  announce: (message: string, queue: boolean) => void;
}

export const screenReader: ScreenReader = {
  isEnabled: () => AccessibilityInfo.isScreenReaderEnabled(),
  onChange(listener) {
    // The subscription object is turned into a plain function, which the provider can return
    // directly as its effect cleanup.
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
    return () => subscription.remove();
  },
  announce: (message, queue) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: queue }),
};
