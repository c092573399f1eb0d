import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';
import type { Haptics } from './Haptics';

/** Android's own patterns: they vibrate where there is no better engine, and obey the settings. */
const patterns = new Map([
  ['impactLight', AndroidHaptics.Context_Click],
  ['impactMedium', AndroidHaptics.Virtual_Key],
  ['impactHeavy', AndroidHaptics.Long_Press],
  ['notificationError', AndroidHaptics.Reject],
  ['notificationSuccess', AndroidHaptics.Confirm],
  ['notificationWarning', AndroidHaptics.Reject],
  ['selection', AndroidHaptics.Clock_Tick],
]);

export const hapticUtils: Haptics = {
  trigger(method) {
    const pattern = patterns.get(method);
    if (!pattern) return;
    performAndroidHapticsAsync(pattern)
      // Before Android 11 there is neither "confirm" nor "reject".
      .catch(() => performAndroidHapticsAsync(AndroidHaptics.Long_Press))
      .catch(() => undefined);
  },
};
