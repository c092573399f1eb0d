/*
 * Triggers haptic feedback for articles: one impact for an interaction and a warning for an
 * unavailable article, which on Android is two `virtualKey` pulses 200 ms apart.
 */
import { hapticUtils } from 'lumtor-store-platform';
import { Platform } from 'react-native';

const DOUBLE_TAP_INTERVAL_MS = 200;

export const triggerArticleInteractionHapticFeedback = (): void =>
  hapticUtils.trigger('impactMedium');

export const triggerUnavailableArticleHapticFeedback = (): void => {
  if (Platform.OS !== 'android') {
    hapticUtils.trigger('notificationWarning');
    return;
  }
  hapticUtils.trigger('virtualKey');
  setTimeout(() => hapticUtils.trigger('virtualKey'), DOUBLE_TAP_INTERVAL_MS);
};
