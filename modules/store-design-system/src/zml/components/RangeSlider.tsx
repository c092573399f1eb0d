import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type A11yProps, getAccessibilityProps } from '../../accessibility';
import {
  DEFAULT_DISABLED_OPACITY,
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
  sliderA11yProps,
  useDragThumb,
} from '../../slider';
import { Color } from '../../theme';

interface Range {
  min: number;
  max: number;
  step: number;
}

// Removes floating-point noise: 0.3 - 0.1 is 0.19999999999999998.
const round = (value: number) => Number(value.toPrecision(12));

/** Keeps the lower value in range and at least one step below the upper value. */
export const clampLowerValue = (
  value: number,
  upper: number,
  { max, min, step }: Range,
): number => {
  if (value >= upper) return round(upper - step);
  if (value <= min) return min;
  return value >= max ? round(max - step) : value;
};

export const clampUpperValue = (
  value: number,
  lower: number,
  { max, min, step }: Range,
): number => {
  if (value <= lower) return round(lower + step);
  if (value >= max) return max;
  return value <= min ? round(min + step) : value;
};

export interface RangeSliderProps extends A11yProps {
  width: number;
  /** Defaults to the lower thumb's width. */
  height?: number;
  /** The selected values. They default to `min` and `max`. */
  minValue?: number;
  maxValue?: number;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
  disabledOpacity?: number;
  /** Called at the end of each drag of either thumb. */
  onChange?: (minValue: number, maxValue: number) => void;
  minThumbComponent?: ReactNode;
  maxThumbComponent?: ReactNode;
  trackBackgroundColor?: string;
  /** Colour of the track between the thumbs. */
  trackActiveColor?: string;
  trackBorderRadius?: number;
  trackHeight?: number;
}

/** Between the lower thumb's edge and the active track, in points. */
const gap = 2;

export const RangeSlider = ({
  disabled = false,
  disabledOpacity = DEFAULT_DISABLED_OPACITY,
  height,
  max = 100,
  maxThumbComponent,
  maxValue = max,
  min = 0,
  minThumbComponent,
  minValue = min,
  onChange,
  step = 1,
  trackActiveColor = Color.Grey2,
  trackBackgroundColor = Color.Grey2,
  trackBorderRadius = 1,
  trackHeight = 2,
  width,
  ...props
}: RangeSliderProps) => {
  const lowerX = useSharedValue(0);
  const upperX = useSharedValue(0);
  const selection = useRef({ lower: minValue, upper: maxValue });
  // biome-ignore lint/correctness/useExhaustiveDependencies: new bounds also reposition the thumbs
  useEffect(() => {
    selection.current = { lower: minValue, upper: maxValue };
  }, [max, maxValue, min, minValue]);

  const select = (change: Partial<{ lower: number; upper: number }>) => {
    selection.current = { ...selection.current, ...change };
    onChange?.(selection.current.lower, selection.current.upper);
  };

  const range = { max, min, step };
  const track = {
    ...{ ...range, disabled, disabledOpacity, height, width },
    ...{ trackBackgroundColor, trackBorderRadius, trackHeight },
  };
  const lower = useDragThumb({
    ...track,
    currentMaxTranslateX: upperX,
    onChange: (value) => select({ lower: clampLowerValue(value, selection.current.upper, range) }),
    translateX: lowerX,
    value: minValue,
  });
  const upper = useDragThumb({
    ...track,
    currentMinTranslateX: lowerX,
    onChange: (value) => select({ upper: clampUpperValue(value, selection.current.lower, range) }),
    translateX: upperX,
    value: maxValue,
  });
  const highlight = useAnimatedStyle(() => ({
    left: lowerX.get() + gap,
    width: Math.max(upperX.get() - lowerX.get() - gap, 0),
  }));

  const a11yProps = sliderA11yProps(getAccessibilityProps(props));
  const renderThumb = (thumb: typeof lower, component: ReactNode) => (
    <GestureDetector gesture={thumb.gesture} touchAction="pan-y">
      <Animated.View {...a11yProps.thumb} {...thumb.thumbProps} style={thumb.thumbAnimatedStyle}>
        <View onLayout={thumb.onThumbLayout}>{component ?? <SliderDefaultThumb />}</View>
      </Animated.View>
    </GestureDetector>
  );

  return (
    <Animated.View {...a11yProps.outer} style={lower.containerStyle}>
      <SliderActiveTrackContainer>
        <View style={lower.trackStyle} />
      </SliderActiveTrackContainer>
      <SliderInsideContainer>
        <Animated.View
          style={[
            {
              backgroundColor: trackActiveColor,
              borderRadius: trackBorderRadius,
              height: trackHeight,
              position: 'absolute',
            },
            highlight,
          ]}
        />
      </SliderInsideContainer>
      <SliderInsideContainer>
        {renderThumb(lower, minThumbComponent)}
        {renderThumb(upper, maxThumbComponent)}
      </SliderInsideContainer>
    </Animated.View>
  );
};
