import { useLatestCallback } from 'lumtor-store-design-system';
import {
  type SharedValue,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ScrollDirection } from '../context';

/** Closer to the end than this, a bounce would look like a change of direction. */
const END_MARGIN = 60;

/** Undefined when the movement says nothing about the direction. */
export const getScrollDirection = (
  previousOffset: number,
  offset: number,
  layoutHeight: number,
  contentHeight: number,
): ScrollDirection | undefined => {
  'worklet';
  if (offset < 0 || offset + layoutHeight >= contentHeight - END_MARGIN) return undefined;
  const distance = offset - Math.max(previousOffset, 0);
  if (distance === 0) return undefined;
  return distance > 0 ? 'DOWN' : 'UP';
};

interface Options {
  contentOffsetY: SharedValue<number>;
  layoutHeight: SharedValue<number>;
  contentHeight: SharedValue<number>;
  onScrollDirectionChange?: (direction: ScrollDirection) => void;
}

/** Returns a scroll handler that fills the three values. Only a new direction leaves the UI thread. */
export const useScrollDirectionChange = ({
  contentOffsetY,
  layoutHeight,
  contentHeight,
  onScrollDirectionChange,
}: Options) => {
  const direction = useSharedValue<ScrollDirection | 'UNKNOWN'>('UNKNOWN');
  const report = useLatestCallback((next: ScrollDirection) => onScrollDirectionChange?.(next));

  return useAnimatedScrollHandler(({ contentOffset, layoutMeasurement, contentSize }) => {
    const next = getScrollDirection(
      contentOffsetY.value,
      contentOffset.y,
      layoutMeasurement.height,
      contentSize.height,
    );
    contentOffsetY.value = contentOffset.y;
    layoutHeight.value = layoutMeasurement.height;
    contentHeight.value = contentSize.height;
    if (next && next !== direction.value) {
      direction.value = next;
      scheduleOnRN(report, next);
    }
  });
};
