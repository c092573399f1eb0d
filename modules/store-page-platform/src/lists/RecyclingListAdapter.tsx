import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { GestureScrollView } from 'lumtor-store-design-system';
import { type ReactElement, type Ref, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import type { ListProps } from './ListProps';
import { StickyItems, useStickyFrames } from './StickyItems';
import { scrollToFocus } from './scrollToFocus';
import { useViewability } from './useViewability';

const AnimatedFlashList = Animated.createAnimatedComponent(FlashList) as unknown as <Item>(
  props: FlashListProps<Item> & { ref: Ref<FlashListRef<Item>> },
) => ReactElement;

type CellProps = ViewProps & { index: number };

/** A row, so that the item stretches to the height that FlashList gives all cells of a line. */
const GridCell = ({ index: _index, style, ...props }: CellProps) => (
  <View {...props} style={[style, styles.gridCell]} />
);

const StackCell = ({ index, style, ...props }: CellProps) => (
  <View {...props} style={[style, { zIndex: 1000 - index }]} />
);

const oneItemPerCell = (index: number) => [index];

export const RecyclingListAdapter = <Item,>(props: ListProps<Item>) => {
  const { crossAxisSize, data, estimatedItemSize, focus, getItemAxisSizes, horizontal } = props;
  const list = useRef<FlashListRef<Item>>(null);

  // One column per point of width, so that an item of any width can span a number of them.
  const numColumns = horizontal ? 1 : Math.max(Math.ceil(crossAxisSize), 2);
  const overrideItemLayout = useCallback(
    // `size` comes from our patch. Without it, FlashList estimates the length of the list.
    (layout: { size?: number; span?: number }, item: Item | undefined) => {
      // FlashList also asks for items that have just been removed.
      if (!item) return;
      const { crossAxis, mainAxis } = getItemAxisSizes(item);
      layout.size = mainAxis;
      if (!horizontal) layout.span = (crossAxis / crossAxisSize) * numColumns;
    },
    [crossAxisSize, getItemAxisSizes, horizontal, numColumns],
  );

  const viewabilityPairs = useViewability(props, oneItemPerCell);
  const [isLoaded, setIsLoaded] = useState(false);
  const onLoad = useCallback(() => setIsLoaded(true), []);

  const hasListeners = props.viewabilityConfigCallbackPairs.length > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: these changes trigger the evaluation
  useEffect(() => {
    if (!hasListeners) return;
    // Right now FlashList still holds the indices of the old data, and would throw for a missing one.
    const timer = setTimeout(() => list.current?.recomputeViewableItems());
    return () => clearTimeout(timer);
  }, [data, hasListeners, props.viewabilityRefreshKey]);

  // `initialScrollIndex` takes no offset and undoes other scrolling for a while, so a list with a
  // focused item stays invisible until it can be scrolled there.
  const isFirstScroll = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new items bring the focus back
  useEffect(() => {
    if (!isLoaded || !list.current) return;
    const isFirst = isFirstScroll.current;
    isFirstScroll.current = false;
    if (!focus) {
      if (isFirst && props.initialOffset > 0) {
        list.current.scrollToOffset({ animated: false, offset: props.initialOffset });
      }
      return;
    }
    const target = isFirst ? { ...focus, animated: false, smooth: false } : focus;
    return scrollToFocus(list.current, target, estimatedItemSize);
  }, [data, estimatedItemSize, focus, isLoaded]);

  const [stickyFrames, measureStickyItems] = useStickyFrames(props.stickyItems, (index) => {
    const layout = list.current?.getLayout(index);
    return layout && { ...layout, y: layout.y + (list.current?.getFirstItemOffset() ?? 0) };
  });

  return (
    <View style={[styles.container, focus && !isLoaded && styles.invisible]}>
      <AnimatedFlashList
        {...props.scrollViewProps}
        CellRendererComponent={props.isStack ? StackCell : horizontal ? undefined : GridCell}
        data={data}
        drawDistance={props.drawDistance}
        getItemType={props.getLayoutCategory}
        horizontal={horizontal}
        keyExtractor={props.keyExtractor}
        ListHeaderComponent={props.header}
        numColumns={numColumns}
        onCommitLayoutEffect={measureStickyItems}
        onLoad={onLoad}
        onScroll={props.onScroll}
        overrideItemLayout={overrideItemLayout}
        ref={list}
        renderItem={props.renderItem}
        renderScrollComponent={GestureScrollView}
        // From our patch: FlashList then holds the first row below the header.
        stickyOffset={props.stickyOffset}
        viewabilityConfigCallbackPairs={viewabilityPairs}
      />
      {stickyFrames.length > 0 && <StickyItems {...props} frames={stickyFrames} />}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1 },
  gridCell: { flexDirection: 'row' },
  invisible: { opacity: 0 },
});
