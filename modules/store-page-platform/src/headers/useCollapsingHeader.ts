import { useState } from 'react';
import {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const DURATION = 200;
const slideIn = { duration: DURATION, easing: Easing.bezier(0.25, 0.25, 0.25, 1) };
const fadeIn = { duration: DURATION, easing: Easing.bezier(1, 0.25, 0.25, 0.25) };
const leave = { duration: DURATION };

interface CollapsingHeaderOptions {
  contentOffsetY: SharedValue<number>;
  collapseOffset: number;
}

/** For the bar. Only a change of `isCollapsed` causes a render. */
export const useCollapsingHeader = ({
  collapseOffset,
  contentOffsetY,
}: CollapsingHeaderOptions) => {
  const [isCollapsed, setIsCollapsed] = useState(false);
  const isPastOffset = useDerivedValue(() => contentOffsetY.value > collapseOffset);
  useAnimatedReaction(
    () => isPastOffset.value,
    (isPast, wasPast) => {
      if (isPast !== wasPast) scheduleOnRN(setIsCollapsed, isPast);
    },
  );

  const stickyTitleStyle = useAnimatedStyle(() =>
    isPastOffset.value
      ? { opacity: withTiming(1, fadeIn), transform: [{ translateY: withTiming(0, slideIn) }] }
      : { opacity: withTiming(0, leave), transform: [{ translateY: withTiming(16, leave) }] },
  );
  return { isCollapsed, stickyTitleStyle };
};

interface HeaderContentOptions extends CollapsingHeaderOptions {
  hasStickyBar: boolean;
  /** 0 without an image. */
  imageHeight: number;
}

/** For the parts that scroll with the page: they fade as they reach the bar. */
export const useHeaderContentStyles = ({
  collapseOffset,
  contentOffsetY,
  hasStickyBar,
  imageHeight,
}: HeaderContentOptions) => {
  // Without a bar to take over from them, the title and the image never fade.
  const opacities = [1, hasStickyBar ? 0 : 1];
  const titleFade =
    imageHeight > 0 ? [collapseOffset + 10, collapseOffset + 20] : [0, collapseOffset];

  const largeTitleStyle = useAnimatedStyle(() => ({
    opacity: interpolate(contentOffsetY.value, titleFade, opacities, 'clamp'),
  }));

  const imageStyle = useAnimatedStyle(() => {
    const offset = contentOffsetY.value;
    // Pulled down, the image grows to the top of the screen.
    const pulled = Math.min(offset, 0);
    return {
      opacity: interpolate(offset, [collapseOffset - 10, collapseOffset], opacities, 'clamp'),
      transform: [
        { translateY: pulled / 2 },
        { scale: imageHeight > 0 ? 1 - pulled / imageHeight : 1 },
      ],
    };
  });
  return { imageStyle, largeTitleStyle };
};
