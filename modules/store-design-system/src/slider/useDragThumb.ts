import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ViewStyle } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import {
  ACTIVE_OFFSET_X,
  ANIMATION_DAMPING_RATIO,
  ANIMATION_DURATION,
  TOUCH_SLOP,
} from './constants';
import { nearestStep, offsetOfValue, type Scale, trackGeometry } from './trackGeometry';
import { useThumbKeys } from './useThumbKeys';

export interface DragThumbOptions extends Scale {
  value?: number;
  /** Called once for each drag, at its end. */
  onChange?: (value: number) => void;
  /** As high as the thumb is wide, unless told otherwise. */
  height?: number;
  trackHeight: number;
  trackBorderRadius: number;
  trackBackgroundColor: string;
  disabled: boolean;
  disabledOpacity: number;
  /** Of the thumb, from the start of the track. */
  translateX: SharedValue<number>;
  /** The offset of the upper thumb, for the lower one of a range. */
  currentMaxTranslateX?: SharedValue<number>;
  /** The offset of the lower thumb, for the upper one of a range. */
  currentMinTranslateX?: SharedValue<number>;
}

const spring = { dampingRatio: ANIMATION_DAMPING_RATIO, duration: ANIMATION_DURATION };

/** One thumb on a track. It follows the finger without the script thread. */
export const useDragThumb = (options: DragThumbOptions) => {
  const { currentMaxTranslateX, currentMinTranslateX, disabled, disabledOpacity } = options;
  const { height, max, min, onChange, step, translateX, value, width } = options;
  const scale: Scale = { max, min, step, width };

  const thumbWidth = useSharedValue(0);
  const startOffset = useSharedValue(0);
  const touchDownX = useSharedValue(0);
  /** The same, and where the thumb rests or springs to, as the script thread knows it. */
  const known = useRef({ restingPlace: Number.NaN, thumbWidth: 0 }).current;

  const place = () => {
    const offset = offsetOfValue(scale, known.thumbWidth, value);
    // Most owners answer a drag with its value: the thumb may swing out where it is going.
    if (Math.abs(offset - known.restingPlace) < 0.5) return;
    known.restingPlace = offset;
    translateX.set(offset);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: nothing else moves the thumb
  useEffect(place, [value, min, max, width]);

  const onThumbLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    known.thumbWidth = nativeEvent.layout.width;
    thumbWidth.set(known.thumbWidth);
    place();
  };

  /** A thumb of a range stays one step away from the other. */
  const keepApart = (offset: number) => {
    'worklet';
    const { stepWidth } = trackGeometry(scale, thumbWidth.get());
    if (currentMaxTranslateX) return Math.min(offset, currentMaxTranslateX.get() - stepWidth);
    if (currentMinTranslateX) return Math.max(offset, currentMinTranslateX.get() + stepWidth);
    return offset;
  };

  const settle = (offset: number, settledValue: number) => {
    known.restingPlace = offset;
    keys.onSettled(settledValue);
    onChange?.(settledValue);
  };

  const moveBy = (steps: number) => {
    const { stepWidth, usableWidth } = trackGeometry(scale, known.thumbWidth);
    const aim = Math.min(Math.max(known.restingPlace + steps * stepWidth, 0), usableWidth);
    const next = nearestStep(scale, known.thumbWidth, keepApart(aim));
    if (next.offset === known.restingPlace) return;
    settle(next.offset, next.value);
    translateX.set(withSpring(next.offset, spring));
  };
  const keys = useThumbKeys({ ...scale, disabled, moveBy, value });

  const gesture = Gesture.Pan()
    .minPointers(1)
    .maxPointers(1)
    .hitSlop(TOUCH_SLOP)
    .activeOffsetX(ACTIVE_OFFSET_X)
    .onBegin(({ absoluteX }) => {
      startOffset.set(translateX.get());
      touchDownX.set(absoluteX);
    })
    // The gesture counts from here, but the finger has already gone a few points.
    .onStart(({ absoluteX }) => {
      startOffset.set(startOffset.get() + absoluteX - touchDownX.get());
    })
    .onUpdate(({ translationX }) => {
      if (!disabled) translateX.set(keepApart(startOffset.get() + translationX));
    })
    .onEnd(() => {
      const rest = nearestStep(scale, thumbWidth.get(), translateX.get());
      scheduleOnRN(settle, rest.offset, rest.value);
      translateX.set(withSpring(rest.offset, spring));
    });

  const containerStyle = useAnimatedStyle(
    (): ViewStyle => ({
      height: height || thumbWidth.get(),
      justifyContent: 'center',
      opacity: disabled ? disabledOpacity : 1,
      width,
    }),
  );
  const thumbAnimatedStyle = useAnimatedStyle(
    (): ViewStyle => ({
      margin: -TOUCH_SLOP,
      padding: TOUCH_SLOP,
      position: 'absolute',
      transform: [{ translateX: translateX.get() }],
    }),
  );
  const trackStyle: ViewStyle = {
    backgroundColor: options.trackBackgroundColor,
    borderRadius: options.trackBorderRadius,
    height: options.trackHeight,
    width,
  };

  return {
    containerStyle,
    gesture,
    onThumbLayout,
    thumbAnimatedStyle,
    /** For the view that carries `thumbAnimatedStyle`. */
    thumbProps: keys.thumbProps,
    trackStyle,
    translateX,
  };
};
