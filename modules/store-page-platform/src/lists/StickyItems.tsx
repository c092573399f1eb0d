import { useLatestCallback } from 'lumtor-store-design-system';
import { compareStructural } from 'mobx';
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CopyContext } from './CopyContext';
import type { ListProps, StickyItem } from './ListProps';

/** In the coordinates of the scrolled content. */
export interface ItemFrame {
  x: number;
  y: number;
  height: number;
}

/** The part of a sticky item that gets pinned: its frame without the vertical padding. */
interface StickyFrame extends ItemFrame {
  index: number;
  paddingTop: number;
}

/** Holds the frames of the sticky items. Call the returned function after each layout pass. */
export const useStickyFrames = (
  stickyItems: readonly StickyItem[],
  getItemFrame: (index: number) => ItemFrame | undefined,
): [StickyFrame[], () => void] => {
  const [frames, setFrames] = useState<StickyFrame[]>([]);
  const measure = useLatestCallback(() => {
    const measured = stickyItems.flatMap(({ index, paddingBottom, paddingTop }) => {
      const frame = getItemFrame(index);
      if (!frame) return [];
      const height = frame.height - paddingTop - paddingBottom;
      return { height, index, paddingTop, x: frame.x, y: frame.y + paddingTop };
    });
    if (!compareStructural(measured, frames)) setFrames(measured);
  });
  return [frames, measure];
};

type StickyItemsProps<Item> = Pick<
  ListProps<Item>,
  'data' | 'keyExtractor' | 'renderItem' | 'scrollOffset' | 'stickyOffset'
> & { frames: StickyFrame[] };

/**
 * Pins a copy of the current sticky item over the list. `stickyHeaderIndices` would pin it at the
 * very top, behind the page's header: FlashList 2.0 has no offset for it.
 */
export const StickyItems = <Item,>({
  data,
  frames,
  keyExtractor,
  renderItem,
  scrollOffset,
  stickyOffset,
}: StickyItemsProps<Item>) => {
  const [current, setCurrent] = useState(-1);
  useAnimatedReaction(
    () => frames.findLastIndex(({ y }) => y < scrollOffset.value + stickyOffset),
    (position, previous) => {
      if (position !== previous) scheduleOnRN(setCurrent, position);
    },
  );

  return (
    <View style={[styles.overlay, { top: stickyOffset }]}>
      <CopyContext value={true}>
        {frames.map((frame, position) => {
          const item = data[frame.index];
          // The neighbours are mounted ahead, so that the UI thread can swap them in on its own.
          if (!item || Math.abs(position - current) > 1) return null;
          const key = keyExtractor(item, frame.index);
          return (
            <PinnedItem
              frame={frame}
              isCurrent={position === current}
              key={key}
              nextY={frames[position + 1]?.y}
              scrollOffset={scrollOffset}
              stickyOffset={stickyOffset}
              testID={`StickyItem.${key}`}
            >
              {renderItem({ index: frame.index, item })}
            </PinnedItem>
          );
        })}
      </CopyContext>
    </View>
  );
};

interface PinnedItemProps extends PropsWithChildren {
  frame: StickyFrame;
  isCurrent: boolean;
  /** Of the next sticky item, which pushes this one out. */
  nextY?: number;
  scrollOffset: SharedValue<number>;
  stickyOffset: number;
  testID: string;
}

/** Far enough above the overlay to be clipped. */
const OUT_OF_SIGHT = -10_000;

const PinnedItem = ({
  children,
  frame: { height, paddingTop, x, y },
  isCurrent,
  nextY,
  scrollOffset,
  stickyOffset,
  testID,
}: PinnedItemProps) => {
  const style = useAnimatedStyle(() => {
    const edge = scrollOffset.value + stickyOffset;
    const push = nextY === undefined ? 0 : Math.min(nextY - edge - height, 0);
    const isPinned = edge > y && push > -height;
    return { transform: [{ translateY: isPinned ? push : OUT_OF_SIGHT }] };
  });
  return (
    <Animated.View
      aria-hidden={!isCurrent}
      style={[styles.item, { left: x, top: -paddingTop }, style]}
      testID={testID}
    >
      {children}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  item: { position: 'absolute' },
  overlay: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
});
