import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import type { Haptics } from './Haptics';

const patterns = new Map([
  ['impactLight', () => impactAsync(ImpactFeedbackStyle.Light)],
  ['impactMedium', () => impactAsync(ImpactFeedbackStyle.Medium)],
  ['impactHeavy', () => impactAsync(ImpactFeedbackStyle.Heavy)],
  ['notificationError', () => notificationAsync(NotificationFeedbackType.Error)],
  ['notificationSuccess', () => notificationAsync(NotificationFeedbackType.Success)],
  ['notificationWarning', () => notificationAsync(NotificationFeedbackType.Warning)],
  ['selection', selectionAsync],
]);

export const hapticUtils: Haptics = {
  trigger(method) {
    // expo-haptics rejects on devices without a haptic engine.
    patterns
      .get(method)?.()
      .catch(() => undefined);
  },
};
