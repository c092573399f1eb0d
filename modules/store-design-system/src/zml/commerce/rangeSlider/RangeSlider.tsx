/*
 * Draws a track with two draggable thumbs and reports the pair of values they stand for. Both
 * thumbs come from the same hook, and each is given the other's shared position as its limit. The
 * highlighted part follows those two positions, while the values reported to the owner go through
 * a ref that holds the last pair, kept apart by the range rules.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type A11yProps, getAccessibilityProps } from '../../../accessibility';
import {
  DEFAULT_DISABLED_OPACITY,
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
  sliderA11yProps,
  useDragThumb,
} from '../../../slider';
import { Color } from '../../../theme';
import { lowerValue, upperValue } from './rangeRules';

export interface RangeSliderProps extends A11yProps {
  width: number;
  /** As high as the lower thumb is wide, unless told otherwise. */
  height?: number;
  /** What the thumbs show; the ends of the range, unless told otherwise. */
  minValue?: number;
  maxValue?: number;
  min?: number;
  max?: number;
  step?: number;
  disabled?: boolean;
  disabledOpacity?: number;
  /** Told both values after each drag of either thumb. */
  onChange?: (minValue: number, maxValue: number) => void;
  minThumbComponent?: ReactNode;
  maxThumbComponent?: ReactNode;
  trackBackgroundColor?: string;
  /** Of the part between the thumbs. */
  trackActiveColor?: string;
  trackBorderRadius?: number;
  trackHeight?: number;
}

/** From the lower thumb's edge to the highlighted part, in points. */
const gap = 2;

/**
 * A default can only read names before it, so max and min must stand ahead of maxValue and
 * minValue.
 */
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
  // The last pair told to the owner, who need not pass it back as props. One thumb's drag needs
  // the other's latest value from here.
  const reported = useRef({ lower: minValue, upper: maxValue });
  // biome-ignore lint/correctness/useExhaustiveDependencies: new ends say anew what is shown
  useEffect(() => {
    reported.current = { lower: minValue, upper: maxValue };
  }, [max, maxValue, min, minValue]);

  // Merges one thumb's value into the last pair: after 20 and 80, a lower of 30 reports 30 and 80.
  const report = (change: Partial<{ lower: number; upper: number }>) => {
    reported.current = { ...reported.current, ...change };
    onChange?.(reported.current.lower, reported.current.upper);
  };

  const range = { max, min, step };
  const track = {
    ...{ ...range, disabled, disabledOpacity, height, width },
    ...{ trackBackgroundColor, trackBorderRadius, trackHeight },
  };
  const lower = useDragThumb({
    ...track,
    currentMaxTranslateX: upperX,
    // The upper value is read when the drag reports, not when the slider is drawn, so it is
    // current even without a redraw between two drags.
    onChange: (value) => report({ lower: lowerValue(value, reported.current.upper, range) }),
    translateX: lowerX,
    value: minValue,
  });
  const upper = useDragThumb({
    ...track,
    currentMinTranslateX: lowerX,
    onChange: (value) => report({ upper: upperValue(value, reported.current.lower, range) }),
    translateX: upperX,
    value: maxValue,
  });
  // With the thumbs at 60 and 240 the part starts at 62 and is 178 wide, so it ends at 240. Where
  // they meet the width would be -2, hence the floor of 0.
  const highlight = useAnimatedStyle(() => ({
    left: lowerX.get() + gap,
    width: Math.max(upperX.get() - lowerX.get() - gap, 0),
  }));

  const speech = sliderA11yProps(getAccessibilityProps(props));
  // In a browser, pan-y leaves vertical swipes to the page's scrolling.
  const drawThumb = (thumb: typeof lower, component: ReactNode) => (
    <GestureDetector gesture={thumb.gesture} touchAction="pan-y">
      <Animated.View {...speech.thumb} {...thumb.thumbProps} style={thumb.thumbAnimatedStyle}>
        <View onLayout={thumb.onThumbLayout}>{component ?? <SliderDefaultThumb />}</View>
      </Animated.View>
    </GestureDetector>
  );

  // Both hooks got the same track, so the lower one's container and track styles serve the whole
  // slider.
  return (
    <Animated.View {...speech.outer} style={lower.containerStyle}>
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
        {drawThumb(lower, minThumbComponent)}
        {drawThumb(upper, maxThumbComponent)}
      </SliderInsideContainer>
    </Animated.View>
  );
};
