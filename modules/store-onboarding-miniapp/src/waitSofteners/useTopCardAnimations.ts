import { useMemo, useState } from 'react';
import {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const STEP_MS = 300;
const step = { duration: STEP_MS };

/** The spring that `Animated.spring` makes of friction 7 and its default tension. */
const spring = { damping: 22, mass: 1, stiffness: 230.2 };

/**
 * The top card always takes up its room in the layout. Until it appears and after it has gone, the
 * stack of waves is moved up into that room.
 */
export const useTopCardAnimations = (topCardHeight: number) => {
  const [isTopCardRemoved, setIsTopCardRemoved] = useState(false);
  /** 0 leaves the stack in place, 1 moves it up by the top card's height. */
  const stackOffset = useSharedValue(0);
  const stackOpacity = useSharedValue(0);
  const topCardOpacity = useSharedValue(0);
  const topCardScale = useSharedValue(0);

  const animations = useMemo(
    () => ({
      showStack: () => stackOpacity.set(1),

      /** The stack fades in at the top and slides down; then the top card springs in. */
      startTopCardPresentationAnimation() {
        stackOpacity.set(withTiming(1, step));
        stackOffset.set(
          withSequence(withTiming(1, { duration: 1 }), withDelay(STEP_MS, withTiming(0, step))),
        );
        topCardScale.set(withDelay(2 * STEP_MS, withSpring(1, spring)));
        topCardOpacity.set(withDelay(2 * STEP_MS, withTiming(1, { duration: 100 })));
      },

      removeTopCardContainerAnimation() {
        topCardScale.set(withTiming(0, step));
        stackOffset.set(
          withTiming(1, step, (isFinished) => {
            if (isFinished) scheduleOnRN(setIsTopCardRemoved, true);
          }),
        );
      },

      resetAnimations() {
        stackOpacity.set(1);
        stackOffset.set(1);
        topCardOpacity.set(0);
        topCardScale.set(0);
      },
    }),
    [stackOffset, stackOpacity, topCardOpacity, topCardScale],
  );

  const stackStyle = useAnimatedStyle(() => ({
    opacity: stackOpacity.value,
    transform: [{ translateY: -stackOffset.value * topCardHeight }],
  }));
  const topCardStyle = useAnimatedStyle(() => ({
    opacity: topCardOpacity.value,
    transform: [{ scale: topCardScale.value }],
  }));

  return { animations, isTopCardRemoved, stackStyle, topCardStyle };
};
