import { useEffect, useState } from 'react';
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

export type TopCardPhase =
  /** There is no top card. */
  | 'absent'
  /** It waits to be measured, and the stack with it. */
  | 'measuring'
  /** The first picked gift appears before it. */
  | 'waitingForGift'
  | 'presented'
  | 'removed';

/**
 * The top card always takes up its room in the layout. Until it appears and after it has gone, the
 * stack of waves is moved up into that room.
 */
export const useTopCardAnimations = (phase: TopCardPhase, topCardHeight: number) => {
  const [isTopCardRemoved, setIsTopCardRemoved] = useState(false);
  /** 0 leaves the stack in place, 1 moves it up by the top card's height. */
  const stackOffset = useSharedValue(0);
  const stackOpacity = useSharedValue(0);
  const topCardOpacity = useSharedValue(0);
  const topCardScale = useSharedValue(0);

  useEffect(() => {
    /** The stack fades in at the top and slides down; then the top card springs in. */
    const startTopCardPresentationAnimation = () => {
      stackOpacity.set(withTiming(1, step));
      stackOffset.set(
        withSequence(withTiming(1, { duration: 1 }), withDelay(STEP_MS, withTiming(0, step))),
      );
      topCardScale.set(withDelay(2 * STEP_MS, withSpring(1, spring)));
      topCardOpacity.set(withDelay(2 * STEP_MS, withTiming(1, { duration: 100 })));
    };

    const removeTopCardContainerAnimation = () => {
      topCardScale.set(withTiming(0, step));
      stackOffset.set(
        withTiming(1, step, (isFinished) => {
          if (isFinished) scheduleOnRN(setIsTopCardRemoved, true);
        }),
      );
    };

    const resetAnimations = () => {
      stackOpacity.set(1);
      stackOffset.set(1);
      topCardOpacity.set(0);
      topCardScale.set(0);
    };

    if (phase === 'absent') stackOpacity.set(1);
    if (phase === 'waitingForGift') resetAnimations();
    if (phase === 'presented') startTopCardPresentationAnimation();
    if (phase === 'removed') removeTopCardContainerAnimation();
  }, [phase, stackOffset, stackOpacity, topCardOpacity, topCardScale]);

  const stackStyle = useAnimatedStyle(() => ({
    opacity: stackOpacity.value,
    transform: [{ translateY: -stackOffset.value * topCardHeight }],
  }));
  const topCardStyle = useAnimatedStyle(() => ({
    opacity: topCardOpacity.value,
    transform: [{ scale: topCardScale.value }],
  }));

  return { isTopCardRemoved, stackStyle, topCardStyle };
};
