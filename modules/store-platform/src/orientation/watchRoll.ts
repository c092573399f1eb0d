import { DeviceMotion } from 'expo-sensors';

/** Reports the device's sideways tilt in radians, if it has the sensor. Returns the unsubscribe function. */
export const watchRoll = (interval: number, listener: (roll: number) => void): (() => void) => {
  try {
    DeviceMotion.setUpdateInterval(interval);
    const subscription = DeviceMotion.addListener(({ rotation }) => {
      // Absent in the first readings on Android.
      if (rotation) listener(rotation.gamma);
    });
    return () => subscription.remove();
  } catch {
    return () => undefined;
  }
};
