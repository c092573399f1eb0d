import { MINIMUM_HEIGHT_PER_ITEM } from 'lumtor-store-basket';
import type { ViewTransactionTracking } from 'lumtor-store-core';
import { useEffect } from 'react';
import {
  useAnimatedScrollHandler,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MOV_ERROR_DELAY_MS = 200;
const FADE_FRACTION = 0.1;

/** 0 above the last tenth of the scroll range, 1 at its end. */
const getFadeProgress = (offset: number, scrollRange: number): number => {
  'worklet';
  if (scrollRange <= 0) return 1;
  const fadeLength = FADE_FRACTION * scrollRange;
  return Math.min(Math.max(1 - (scrollRange - offset) / fadeLength, 0), 1);
};

/**
 * Towards the end of the list, where the totals are, the button's price badge fades out and the
 * minimum order value message fades in.
 */
export const useScrollFades = (
  itemCount: number,
  minimumOrderValueError: string | undefined,
  { onScrollEnd, onScrollStart }: ViewTransactionTracking,
) => {
  const movErrorOpacity = useSharedValue(0);
  /** Set by the screen when it scrolls to the end; cleared here when the list is scrolled back. */
  const isPinnedToEnd = useSharedValue(false);
  const lastOffset = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const listHeight = useSharedValue(0);
  const minimumContentHeight = itemCount * MINIMUM_HEIGHT_PER_ITEM;

  // Not set by the scroll handler: products can be added, or the window resized, without a scroll.
  const checkoutButtonOpacity = useDerivedValue(() => {
    if (minimumContentHeight < listHeight.get()) return 0;
    if (contentHeight.get() === 0) return 1;
    return 1 - getFadeProgress(lastOffset.get(), contentHeight.get() - listHeight.get());
  });

  useEffect(() => {
    if (minimumOrderValueError) movErrorOpacity.set(withDelay(MOV_ERROR_DELAY_MS, withTiming(1)));
  }, [minimumOrderValueError, movErrorOpacity]);

  const onScroll = useAnimatedScrollHandler(
    {
      onScroll: ({ contentOffset, contentSize, layoutMeasurement: { height } }) => {
        const scrollRange = contentSize.height - height;
        if (contentOffset.y < lastOffset.get() && contentOffset.y < scrollRange - 1) {
          isPinnedToEnd.set(false);
        }
        lastOffset.set(contentOffset.y);
        contentHeight.set(contentSize.height);
        listHeight.set(height);
        movErrorOpacity.set(getFadeProgress(contentOffset.y, scrollRange));
      },
      onBeginDrag: () => scheduleOnRN(onScrollStart),
      onEndDrag: () => scheduleOnRN(onScrollEnd),
      onMomentumBegin: () => scheduleOnRN(onScrollStart),
      onMomentumEnd: () => scheduleOnRN(onScrollEnd),
    },
    [onScrollEnd, onScrollStart],
  );

  return {
    checkoutButtonOpacity,
    isPinnedToEnd,
    movErrorOpacity,
    onContentHeight: (height: number) => contentHeight.set(height),
    onListHeight: (height: number) => listHeight.set(height),
    onScroll,
  };
};
