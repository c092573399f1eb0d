import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const fade = { duration: 300 };

interface AutoDismissOptions {
  isVisible: boolean;
  /** A new value restarts the timer. */
  timestamp?: unknown;
  /** Milliseconds from the start of the fade-in to the start of the fade-out. */
  dismissTimeout: number;
}

/** Fades in when `isVisible` turns true, and out after the timeout or when it turns false. */
export const useAutoDismiss = ({ dismissTimeout, isVisible, timestamp }: AutoDismissOptions) => {
  const [isShown, setIsShown] = useState(isVisible);
  const opacity = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new timestamp restarts the effect
  useEffect(() => {
    let isStale = false;
    // The fade-out's callback can arrive after the next fade-in has started.
    const hide = () => {
      if (!isStale) setIsShown(false);
    };
    const fadeOut = () => opacity.set(withTiming(0, fade, () => scheduleOnRN(hide)));

    let timer: ReturnType<typeof setTimeout> | undefined;
    if (isVisible) {
      setIsShown(true);
      opacity.set(withTiming(1, fade));
      timer = setTimeout(fadeOut, dismissTimeout);
    } else {
      fadeOut();
    }
    return () => {
      isStale = true;
      clearTimeout(timer);
    };
  }, [isVisible, timestamp, dismissTimeout, opacity]);

  return { isShown, animatedStyle: useAnimatedStyle(() => ({ opacity: opacity.get() })) };
};
