import { useEffect, useState } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const fade = { duration: 300 };

interface Showing {
  isVisible: boolean;
  /** Another value starts the showing again. */
  timestamp?: unknown;
  /** In milliseconds, from the start of the showing to that of its fade-out. */
  dismissTimeout: number;
}

/** Fades something in, and out again after its time. */
export const useShowing = ({ dismissTimeout, isVisible, timestamp }: Showing) => {
  const [isShown, setIsShown] = useState(isVisible);
  const opacity = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timestamp is there to start again
  useEffect(() => {
    let isOver = false;
    // Its news may arrive when the next showing has begun.
    const hide = () => {
      if (!isOver) setIsShown(false);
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
      isOver = true;
      clearTimeout(timer);
    };
  }, [isVisible, timestamp, dismissTimeout, opacity]);

  return { isShown, fading: useAnimatedStyle(() => ({ opacity: opacity.get() })) };
};
