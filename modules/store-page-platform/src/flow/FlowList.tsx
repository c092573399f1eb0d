/*
 * Renders a flow's items through ListRenderer, turning the layout and the evaluated sizes into
 * list props. Scroll events feed two handlers: one writes the offset along the list's axis to the
 * shared scrollOffset value, the other belongs to the page, if it follows this list. When the list
 * goes away, the offset returns to 0 and the page is notified. The remaining settings are derived
 * from the items and the layout on render, with the size estimate, the sticky items and the focus
 * memoised.
 */
import {
  accessibilityPropsFromZML,
  ariaProps,
  RefreshControl,
  useAccessibilitySettings,
} from 'lumtor-store-design-system';
import { useEffect, useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import {
  type ScrollHandlerProcessed,
  type SharedValue,
  useAnimatedScrollHandler,
  useComposedEventHandler,
} from 'react-native-reanimated';
import type { FlowLayout } from '../document';
import { type ListProps, ListRenderer } from '../lists';
import { type ContentInset, type FlowItem, getInnermostComponent, toNumber } from './FlowItem';
import { InsetHeader } from './InsetHeader';
import {
  adaptViewabilityConfig,
  getItemAxisSizes,
  getLayoutCategory,
  getMiddleMainSize,
  getScrollViewProps,
  getStickyItems,
  type ListSizes,
  startsRow,
} from './listSettings';

/** How a page follows the list of its root block. */
export interface PageScroll {
  /**
   * A processed handler, so that it can be composed with the list's own offset tracking.
   */
  onScroll: ScrollHandlerProcessed;
  /** A replaced list starts at offset 0 again, without a scroll event. */
  onListUnmount: () => void;
  /** Of a momentum scroll. */
  onScrollStart?: () => void;
  onScrollEnd?: () => void;
  /** How much of the list's top edge the header covers once it has collapsed. */
  stickyOffset: number;
}

/**
 * These props reach ListRenderer unchanged. Only data is also read here, to derive other settings.
 */
type SharedListProps = Pick<
  ListProps<FlowItem>,
  | 'crossAxisSize'
  | 'data'
  | 'initialOffset'
  | 'keyExtractor'
  | 'onVisibleIndicesChanges'
  | 'renderItem'
>;

interface FlowListProps extends SharedListProps {
  contentInset: ContentInset;
  layout: FlowLayout;
  onPullToRefresh?: () => void;
  pageScroll?: PageScroll;
  scrollOffset: SharedValue<number>;
  sizes: ListSizes;
  style: StyleProp<ViewStyle>;
}

/** Translates a scrolling flow into the props of a list adapter. */
export const FlowList = ({
  contentInset,
  layout,
  onPullToRefresh,
  pageScroll,
  scrollOffset,
  sizes,
  style,
  ...listProps
}: FlowListProps) => {
  const { data } = listProps;
  const horizontal = layout.axis === 'HORIZONTAL';
  const { isScreenReaderEnabled } = useAccessibilitySettings();

  // A missing or zero estimate falls back to the median of the items' fixed sizes, and a smaller
  // one is raised to 1: 0.4 becomes 1.
  const givenItemSize = toNumber(layout.estimatedItemSize);
  const estimatedItemSize = useMemo(
    () => (givenItemSize ? Math.max(givenItemSize, 1) : getMiddleMainSize(data)),
    [data, givenItemSize],
  );
  // Sticky items exist in vertical lists only.
  const stickyItems = useMemo(() => (horizontal ? [] : getStickyItems(data)), [data, horizontal]);
  const focus = useFocus(layout, data, sizes.focusedItemOffset);

  const trackOffset = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollOffset.set(horizontal ? contentOffset.x : contentOffset.y);
  });
  // The null keeps the hook call unconditional when no page follows the list.
  const onScroll = useComposedEventHandler([trackOffset, pageScroll?.onScroll ?? null]);
  const onListUnmount = pageScroll?.onListUnmount;
  // The cleanup also runs when onListUnmount changes identity, so a callback that is new on each
  // render would reset the offset in the middle of a scroll.
  useEffect(
    () => () => {
      scrollOffset.set(0);
      onListUnmount?.();
    },
    [onListUnmount, scrollOffset],
  );

  const refreshControl =
    onPullToRefresh && !horizontal ? (
      <RefreshControl
        onRefresh={() => onPullToRefresh()}
        progressViewOffset={contentInset.top}
        refreshing={false}
      />
    ) : undefined;

  // In the list, the header's parent lies below the inset.
  const header = contentInset.header ? (
    <InsetHeader inset={contentInset} offset={horizontal ? 0 : contentInset.top} />
  ) : undefined;

  // Elements are hidden only while a screen reader is on. The flag comes after the spread, so it
  // overrides the value taken from the layout.
  const isHidden = layout.accessibilityElementsHidden || layout.hideFromAccessibility;
  const a11yProps = ariaProps({
    ...accessibilityPropsFromZML(layout, isScreenReaderEnabled),
    accessibilityElementsHidden: isScreenReaderEnabled && isHidden === true,
  });

  // A horizontal list gets its header as a sibling, since inside the list it would scroll
  // sideways. For a stack of 5 cards, each 300 wide, the draw distance is 1500.
  return (
    <View {...a11yProps} style={style}>
      {horizontal && header}
      <ListRenderer
        {...listProps}
        customPlainListProps={layout.customPlainListProps}
        deterministicRendering={data.every(({ dimension }) => dimension.main.type === 'DEFINED')}
        // Every card of a stack is on screen, wherever its cell lies.
        drawDistance={sizes.stack ? sizes.stack.width * data.length : sizes.drawDistance}
        estimatedItemSize={estimatedItemSize}
        focus={focus}
        getItemAxisSizes={getItemAxisSizes}
        getLayoutCategory={getLayoutCategory}
        header={horizontal ? undefined : header}
        horizontal={horizontal}
        isStack={sizes.stack !== undefined}
        itemVisibilityPercentage={toNumber(layout.itemVisibilityPercentage)}
        listComponent={layout.listComponent}
        onScroll={onScroll}
        scrollOffset={scrollOffset}
        scrollViewProps={{
          ...getScrollViewProps(layout, sizes, contentInset),
          onMomentumScrollBegin: pageScroll?.onScrollStart,
          onMomentumScrollEnd: pageScroll?.onScrollEnd,
          refreshControl,
        }}
        stickyItems={stickyItems}
        startsRow={startsRow}
        stickyOffset={pageScroll?.stickyOffset ?? 0}
        viewabilityConfigCallbackPairs={(layout.viewabilityListeners ?? []).map(
          adaptViewabilityConfig,
        )}
        viewabilityRefreshKey={layout.viewabilityRefreshKey}
      />
    </View>
  );
};

/**
 * Finds the first item whose innermost component has the focused id, so an item nested in frames
 * is found too. Without an id or a match there is no focus. Animation is on unless the layout says
 * false, while smooth scrolling needs an explicit true.
 */
const useFocus = (layout: FlowLayout, items: readonly FlowItem[], offset = 0) => {
  const { animateOnFocus, focusedItemId, smoothScrollToFocusedItem } = layout;
  return useMemo(() => {
    if (!focusedItemId) return undefined;
    const index = items.findIndex((item) => getInnermostComponent(item).id === focusedItemId);
    if (index === -1) return undefined;
    return {
      animated: animateOnFocus !== false,
      index,
      offset,
      smooth: smoothScrollToFocusedItem === true,
    };
  }, [animateOnFocus, focusedItemId, items, offset, smoothScrollToFocusedItem]);
};
