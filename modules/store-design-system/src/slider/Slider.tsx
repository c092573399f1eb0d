/*
 * Draws a horizontal slider from three overlapping layers: the full track, the active part and,
 * last and so on top, the thumb. useDragThumb supplies the gesture, the styles and the thumb's
 * layout handler, while this component arranges the layers and adds accessibility. Both share
 * translateX, from which the active part takes its width. The detector's `pan-y` leaves vertical
 * panning to the browser on the web, so a page can still scroll from the thumb.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { type A11yProps, getAccessibilityProps } from '../accessibility';
import { Color } from '../theme';
import { sliderA11yProps } from './sliderAccessibility';
import { DEFAULT_DISABLED_OPACITY, useDragThumb } from './useDragThumb';

/** The slider's layers overlap; only their children receive touches. */
export const SliderActiveTrackContainer = (props: ViewProps) => (
  <View {...props} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]} />
);

/**
 * Aligns its children to the start edge instead of stretching them, so the active part grows from
 * there and the thumb keeps its own width.
 */
export const SliderInsideContainer = (props: ViewProps) => (
  <View
    {...props}
    pointerEvents="box-none"
    style={[StyleSheet.absoluteFill, styles.layer, styles.inside]}
  />
);

/**
 * A circle, as its radius of 12 is half of its 24 by 24 size.
 */
export const SliderDefaultThumb = () => <View style={styles.thumb} />;

export interface SliderProps extends A11yProps {
  width: number;
  /** Defaults to the thumb's width. */
  height?: number;
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  /** Called once, at the end of each drag. */
  onChange?: (value: number) => void;
  disabled?: boolean;
  disabledOpacity?: number;
  /**
   * Rendered inside a View whose onLayout goes to useDragThumb, so a custom thumb is measured as
   * well.
   */
  thumbComponent?: ReactNode;
  /**
   * Shares its default with `trackActiveColor`, so the two parts look alike unless a colour is
   * passed.
   */
  trackBackgroundColor?: string;
  /** Colour of the track before the thumb. */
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
  // Created here rather than in the hook's result because the active track's style reads it too.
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
  // A width cannot be negative: an offset of -4 gives 0, one of 30 gives 30.
  const activeTrack = useAnimatedStyle(() => ({ width: Math.max(translateX.get(), 0) }));

  // Splits the accessibility props between the container and the thumb.
  const a11y = sliderA11yProps(getAccessibilityProps(props), value);

  return (
    <Animated.View {...a11y.outer} style={thumb.containerStyle}>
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
          <Animated.View {...a11y.thumb} {...thumb.thumbProps} style={thumb.thumbAnimatedStyle}>
            <View onLayout={thumb.onThumbLayout}>{thumbComponent}</View>
          </Animated.View>
        </GestureDetector>
      </SliderInsideContainer>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  inside: { alignItems: 'flex-start' },
  layer: { justifyContent: 'center' },
  thumb: { backgroundColor: Color.Grey2, borderRadius: 12, height: 24, width: 24 },
});
