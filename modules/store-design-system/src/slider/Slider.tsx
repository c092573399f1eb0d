import type { ReactNode } from 'react';
import { View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type A11yProps, getAccessibilityProps } from '../accessibility';
import { Color } from '../theme';
import { DEFAULT_DISABLED_OPACITY } from './constants';
import {
  SliderActiveTrackContainer,
  SliderDefaultThumb,
  SliderInsideContainer,
} from './SliderParts';
import { sliderA11yProps } from './sliderSpeech';
import { useDragThumb } from './useDragThumb';

export interface SliderProps extends A11yProps {
  width: number;
  /** As high as the thumb is wide, unless told otherwise. */
  height?: number;
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  /** Called once for each drag, at its end. */
  onChange?: (value: number) => void;
  disabled?: boolean;
  disabledOpacity?: number;
  thumbComponent?: ReactNode;
  trackBackgroundColor?: string;
  /** Of the part before the thumb. */
  trackActiveColor?: string;
  trackBorderRadius?: number;
  trackHeight?: number;
}

export const Slider = ({
  disabled = false,
  disabledOpacity = DEFAULT_DISABLED_OPACITY,
  height,
  max = 100,
  min = 0,
  onChange,
  step = 1,
  thumbComponent = <SliderDefaultThumb />,
  trackActiveColor = Color.Grey2,
  trackBackgroundColor = Color.Grey2,
  trackBorderRadius = 1,
  trackHeight = 2,
  value,
  width,
  ...props
}: SliderProps) => {
  const translateX = useSharedValue(0);
  const thumb = useDragThumb({
    disabled,
    disabledOpacity,
    height,
    max,
    min,
    onChange,
    step,
    trackBackgroundColor,
    trackBorderRadius,
    trackHeight,
    translateX,
    value,
    width,
  });
  const activeTrack = useAnimatedStyle(() => ({ width: Math.max(translateX.get(), 0) }));

  const speech = sliderA11yProps(getAccessibilityProps(props), value);

  return (
    <Animated.View {...speech.outer} style={thumb.containerStyle}>
      <SliderActiveTrackContainer>
        <View style={thumb.trackStyle} />
      </SliderActiveTrackContainer>
      <SliderInsideContainer>
        <Animated.View
          style={[
            {
              backgroundColor: trackActiveColor,
              borderRadius: trackBorderRadius,
              height: trackHeight,
            },
            activeTrack,
          ]}
        />
      </SliderInsideContainer>
      <SliderInsideContainer>
        <GestureDetector gesture={thumb.gesture} touchAction="pan-y">
          <Animated.View {...speech.thumb} {...thumb.thumbProps} style={thumb.thumbAnimatedStyle}>
            <View onLayout={thumb.onThumbLayout}>{thumbComponent}</View>
          </Animated.View>
        </GestureDetector>
      </SliderInsideContainer>
    </Animated.View>
  );
};
