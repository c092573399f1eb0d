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
import { useThumbKeys } from './sliderAccessibility';
import {
  finiteOr,
  nearestStep,
  offsetOfValue,
  type Scale,
  toFiniteScale,
  trackGeometry,
} from './trackGeometry';

/** Hit slop of a thumb. */
const TOUCH_SLOP = 10;
/** The pan activates outside this range, so that a vertical drag still scrolls the list. */
const ACTIVE_OFFSET_X: [left: number, right: number] = [-5, 5];
export const DEFAULT_DISABLED_OPACITY = 0.5;
/** Duration of the spring that snaps a thumb to its step, in milliseconds. */
const ANIMATION_DURATION = 200;
/** Below 1, so the thumb overshoots. */
const ANIMATION_DAMPING_RATIO = 0.5;

interface DragThumbOptions extends Scale {
  value?: number;
  /** Called once, at the end of each drag. */
  onChange?: (value: number) => void;
  /** Defaults to the thumb's width. */
  height?: number;
  trackHeight: number;
  trackBorderRadius: number;
  trackBackgroundColor: string;
  disabled: boolean;
  disabledOpacity: number;
  /** The thumb's offset from the start of the track. */
  translateX: SharedValue<number>;
  /** For the lower thumb of a range: the upper thumb's offset. */
  currentMaxTranslateX?: SharedValue<number>;
  /** For the upper thumb of a range: the lower thumb's offset. */
  currentMinTranslateX?: SharedValue<number>;
}

const spring = { dampingRatio: ANIMATION_DAMPING_RATIO, duration: ANIMATION_DURATION };

/** Gesture and styles for one thumb on a track. Dragging runs on the UI thread. */
export const useDragThumb = (options: DragThumbOptions) => {
  const { currentMaxTranslateX, currentMinTranslateX, disabled, disabledOpacity } = options;
  const { onChange, translateX } = options;
  const scale = toFiniteScale(options);
  const { max, min, width } = scale;
  const value = finiteOr(options.value, undefined);
  const height = finiteOr(options.height, undefined);

  const thumbWidth = useSharedValue(0);
  const startOffset = useSharedValue(0);
  const touchDownX = useSharedValue(0);
  /** JS-thread copies of the thumb's width and its target offset. */
  const jsState = useRef({ targetOffset: Number.NaN, thumbWidth: 0 }).current;

  const syncToValue = () => {
    const offset = offsetOfValue(scale, jsState.thumbWidth, value);
    // The parent usually echoes the dragged value back; do not interrupt the spring for that.
    if (Math.abs(offset - jsState.targetOffset) < 0.5) return;
    jsState.targetOffset = offset;
    translateX.set(offset);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these props reposition the thumb
  useEffect(syncToValue, [value, min, max, width]);

  const onThumbLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    jsState.thumbWidth = nativeEvent.layout.width;
    thumbWidth.set(jsState.thumbWidth);
    syncToValue();
  };

  /** Keeps the thumbs of a range at least one step apart. */
  const clampToOtherThumb = (offset: number) => {
    'worklet';
    const { stepWidth } = trackGeometry(scale, thumbWidth.get());
    if (currentMaxTranslateX) return Math.min(offset, currentMaxTranslateX.get() - stepWidth);
    if (currentMinTranslateX) return Math.max(offset, currentMinTranslateX.get() + stepWidth);
    return offset;
  };

  const settle = (offset: number, settledValue: number) => {
    jsState.targetOffset = offset;
    keys.onSettled(settledValue);
    onChange?.(settledValue);
  };

  const moveBy = (steps: number) => {
    const { stepWidth, usableWidth } = trackGeometry(scale, jsState.thumbWidth);
    const target = Math.min(Math.max(jsState.targetOffset + steps * stepWidth, 0), usableWidth);
    const next = nearestStep(scale, jsState.thumbWidth, clampToOtherThumb(target));
    if (next.offset === jsState.targetOffset) return;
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
    // `translationX` counts from activation, so add the distance moved before it.
    .onStart(({ absoluteX }) => {
      startOffset.set(startOffset.get() + absoluteX - touchDownX.get());
    })
    .onUpdate(({ translationX }) => {
      if (!disabled) translateX.set(clampToOtherThumb(startOffset.get() + translationX));
    })
    .onEnd(() => {
      const snapped = nearestStep(scale, thumbWidth.get(), translateX.get());
      scheduleOnRN(settle, snapped.offset, snapped.value);
      translateX.set(withSpring(snapped.offset, spring));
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
    /** Spread onto the view that has `thumbAnimatedStyle`. */
    thumbProps: keys.thumbProps,
    trackStyle,
    translateX,
  };
};
