import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const BUNDLE_CLOUD_RENDERING_ANIMATION_DURATION = 300;
const CLOUD_SLIDE_DOWN_ANIMATION_EASING = Easing.bezier(0.5, 0.5, 0.25, 1);
const CLOUD_SLIDE_UP_ANIMATION_EASING = Easing.bezier(1, 0.25, 0.5, 0.5);
const CLOUD_STARTING_POSITION_TOP = -200;
const MAX_PULL_DOWN = -0.15 * CLOUD_STARTING_POSITION_TOP;
const DISMISS_THRESHOLD = 0.25 * CLOUD_STARTING_POSITION_TOP;

interface CloudSlideOptions {
  isVisible: boolean;
  onSwipeUp: () => void;
  /** Called when the card has slid out of sight; not for a slide that was interrupted. */
  onHidden: () => void;
}

/** Slides the card in and out, and lets it follow a vertical drag. Runs on the UI thread. */
export const useCloudSlide = ({ isVisible, onHidden, onSwipeUp }: CloudSlideOptions) => {
  const position = useSharedValue(isVisible ? 0 : CLOUD_STARTING_POSITION_TOP);
  const isShown = useSharedValue(isVisible);
  const touchDownY = useSharedValue(0);

  // A new promotion can arrive between the end of the slide and this call on the JS thread.
  const handleSlideOutEnd = useLatestCallback(() => {
    if (!isVisible) onHidden();
  });
  const handleSwipeUp = useLatestCallback(() => {
    if (isVisible) onSwipeUp();
  });

  useEffect(() => {
    const duration = BUNDLE_CLOUD_RENDERING_ANIMATION_DURATION;
    isShown.set(isVisible);
    position.set(
      isVisible
        ? withTiming(0, { duration, easing: CLOUD_SLIDE_DOWN_ANIMATION_EASING })
        : withTiming(
            CLOUD_STARTING_POSITION_TOP,
            { duration, easing: CLOUD_SLIDE_UP_ANIMATION_EASING },
            (finished) => {
              'worklet';
              if (finished) scheduleOnRN(handleSlideOutEnd);
            },
          ),
    );
  }, [handleSlideOutEnd, isShown, isVisible, position]);

  const gesture = useMemo(
    () =>
      Gesture.Pan()
        .withTestId('BundleCloud.Pan')
        .activeOffsetY([-2, 2])
        // Leaves a horizontal drag to the list of products.
        .failOffsetX([-10, 10])
        // `translationY` would count from the activation instead of the touch.
        .onBegin(({ absoluteY }) => {
          touchDownY.set(absoluteY);
        })
        .onUpdate(({ absoluteY }) => {
          const dy = absoluteY - touchDownY.get();
          // Setting the position would cancel a slide out, and leave the card on the screen.
          if (isShown.get() && dy <= MAX_PULL_DOWN) position.set(dy);
        })
        .onEnd(({ absoluteY }, success) => {
          if (!isShown.get()) return;
          if (success && absoluteY - touchDownY.get() <= DISMISS_THRESHOLD) {
            scheduleOnRN(handleSwipeUp);
          } else position.set(withSpring(0));
        }),
    [handleSwipeUp, isShown, position, touchDownY],
  );

  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: position.get() }] }));

  return { gesture, slideStyle };
};
