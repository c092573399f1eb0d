import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';
import type { Haptics } from './Haptics';

/**
 * Android's haptic constants respect the system setting and also work on basic vibration motors.
 */
const patterns = new Map([
  ['impactLight', AndroidHaptics.Context_Click],
  ['impactMedium', AndroidHaptics.Virtual_Key],
  ['impactHeavy', AndroidHaptics.Long_Press],
  ['notificationError', AndroidHaptics.Reject],
  ['notificationSuccess', AndroidHaptics.Confirm],
  ['notificationWarning', AndroidHaptics.Reject],
  ['selection', AndroidHaptics.Clock_Tick],
  ['virtualKey', AndroidHaptics.Virtual_Key],
]);

export const hapticUtils: Haptics = {
  trigger(method) {
    const pattern = patterns.get(method);
    if (!pattern) return;
    performAndroidHapticsAsync(pattern)
      // CONFIRM and REJECT need Android 11; expo-haptics rejects them on older versions.
      .catch(() => performAndroidHapticsAsync(AndroidHaptics.Long_Press))
      .catch(() => undefined);
  },
};
