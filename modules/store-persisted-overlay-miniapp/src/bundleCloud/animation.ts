import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';

export const BUNDLE_CLOUD_ANIMATION_DURATION = 300;
export const BUNDLE_CLOUD_ANIMATIONS_CURVE = Easing.bezier(0.5, 0.5, 0.25, 1);

/** 1 while `isOn` and 0 otherwise. Changes are animated; the first value is not. */
export const useToggleProgress = (isOn: boolean, duration = BUNDLE_CLOUD_ANIMATION_DURATION) => {
  const progress = useSharedValue(Number(isOn));
  useEffect(() => {
    progress.set(withTiming(Number(isOn), { duration, easing: BUNDLE_CLOUD_ANIMATIONS_CURVE }));
  }, [duration, isOn, progress]);
  return progress;
};
