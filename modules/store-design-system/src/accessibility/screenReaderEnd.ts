import { AccessibilityInfo } from 'react-native';
import type { ScreenReader } from './ScreenReader';

export const screenReader: ScreenReader = {
  isRunning: () => AccessibilityInfo.isScreenReaderEnabled(),
  onChange(listener) {
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
    return () => subscription.remove();
  },
  announce: (message, waitsForSpeech) =>
    AccessibilityInfo.announceForAccessibilityWithOptions(message, { queue: waitsForSpeech }),
};
