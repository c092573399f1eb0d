/*
 * Plays a list of slides one after another, each sinking out of view before the next one rises. An
 * RxJS timeline emits which slide is current and whether it is visible. The component keeps that
 * in its state and hands it to an animated wrapper, which turns visibility into movement and
 * opacity. The timeline and the wrapper must use the same hide duration, so that a slide is
 * exchanged just when it has disappeared.
 */
import { type PropsWithChildren, type ReactElement, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { interval, map, type Observable, startWith, switchMap, take, timer } from 'rxjs';

/** In milliseconds. */
interface Durations {
  showAnimationDuration?: number;
  hideAnimationDuration?: number;
}

const DEFAULT_SHOW_MS = 200;
const DEFAULT_HIDE_MS = 100;

interface SlideUpAnimationProps extends Durations, PropsWithChildren {
  show: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Rises by its own height while it fades in. Invisible until it has been measured. */
const SlideUpAnimation = ({
  children,
  hideAnimationDuration = DEFAULT_HIDE_MS,
  show,
  showAnimationDuration = DEFAULT_SHOW_MS,
  style,
}: SlideUpAnimationProps) => {
  // Zero stands for not yet measured.
  const [height, setHeight] = useState(0);
  const offset = useSharedValue(0);
  const opacity = useSharedValue(0);

  // Puts the view down by its full height without animating. It has to stay before the next
  // effect, which starts the rise from there. A new height while the slide is visible makes it
  // rise again.
  useEffect(() => offset.set(height), [height, offset]);

  useEffect(() => {
    if (height === 0) return;
    const duration = show ? showAnimationDuration : hideAnimationDuration;
    offset.set(withTiming(show ? 0 : height, { duration }));
    opacity.set(withTiming(show ? 1 : 0, { duration }));
  }, [height, hideAnimationDuration, offset, opacity, show, showAnimationDuration]);

  const animatedStyle = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateY: offset.value }],
  }));

  return (
    <Animated.View
      // A hidden browser view measures 0; it should not slide in again when it reappears.
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
      style={[style, animatedStyle]}
    >
      {children}
    </Animated.View>
  );
};

interface SlideState {
  currentItem: number;
  isVisible: boolean;
}

/**
 * With 3 slides, a stop of 5000 and a transition of 100, slide 0 hides at 5000 ms, slide 1 shows
 * at 5100, hides at 10000, and slide 2 shows at 10100. A single slide makes `take(0)`, which
 * completes without emitting. The transition must be shorter than the stop, or `switchMap` would
 * cancel the timer before the next slide shows.
 */
const createAnimationController = (
  slidesLength: number,
  stopOnSlideDuration: number,
  transitionDuration: number,
): Observable<SlideState> =>
  interval(stopOnSlideDuration).pipe(
    take(slidesLength - 1),
    switchMap((index) =>
      timer(transitionDuration).pipe(
        map(() => ({ currentItem: index + 1, isVisible: true })),
        startWith({ currentItem: index, isVisible: false }),
      ),
    ),
  );

interface SlideShowAnimationProps extends Durations {
  items: readonly ReactElement[];
  /** How long each slide stays, in milliseconds. */
  stopOnSlideDuration: number;
}

/** Shows each slide once, and stays on the last. */
export const SlideShowAnimation = ({
  hideAnimationDuration = DEFAULT_HIDE_MS,
  items,
  showAnimationDuration,
  stopOnSlideDuration,
}: SlideShowAnimationProps) => {
  // The first slide is visible from the start, as the timeline emits nothing before the first stop
  // has passed.
  const [slide, setSlide] = useState<SlideState>({ currentItem: 0, isVisible: true });

  // Depends on the number of items and not on the array, so a parent that passes new elements on
  // each render does not restart the show.
  useEffect(() => {
    const subscription = createAnimationController(
      items.length,
      stopOnSlideDuration,
      hideAnimationDuration,
    ).subscribe(setSlide);
    return () => subscription.unsubscribe();
  }, [hideAnimationDuration, items.length, stopOnSlideDuration]);

  return (
    <SlideUpAnimation
      hideAnimationDuration={hideAnimationDuration}
      show={slide.isVisible}
      showAnimationDuration={showAnimationDuration}
    >
      {items[slide.currentItem]}
    </SlideUpAnimation>
  );
};
