import {
  useAccessibilitySettings,
  useLatestCallback,
  usePreservedState,
  ZMLColorFormatter,
} from 'lumtor-store-design-system';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import type { FlowLayout, PresentationalComponent } from '../document';
import type { ParsePageExpression } from '../expressions';
import {
  type ContentInset,
  ContentInsetZero,
  type FlowItem,
  fixedSize,
  getBorderRadius,
  getInnermostComponent,
  type MeasuredSize,
} from './FlowItem';
import { FlowList, type PageScroll } from './FlowList';
import { FlowListItem, type RenderPresentationalComponent } from './FlowListItem';
import { getFlowItems } from './getFlowItems';
import { evaluateListSizes, getItemKeys, type ListSizes } from './listSettings';
import { MountedIdsContext, useMountedIds } from './MountedIdsContext';
import { NonScrollableList } from './NonScrollableList';

interface FlowLayoutViewProps {
  layout: FlowLayout;
  components: readonly PresentationalComponent[];
  measuredSize: MeasuredSize;
  scrollEnabled: boolean;
  contentInset?: ContentInset;
  pageScroll?: PageScroll;
  parseSizeExpression: ParsePageExpression;
  renderPresentationalComponent: RenderPresentationalComponent;
  onPullToRefresh?: () => void;
  onVisibleItemsChanged: (components: PresentationalComponent[]) => void;
}

/** Lays out a block's children: in a list when it can scroll, otherwise in a plain container. */
export const FlowLayoutView = observer(
  ({
    components,
    contentInset = ContentInsetZero,
    layout,
    measuredSize: { height, width },
    onPullToRefresh,
    onVisibleItemsChanged,
    pageScroll,
    parseSizeExpression,
    renderPresentationalComponent,
    scrollEnabled,
  }: FlowLayoutViewProps) => {
    const { axis, padding, spacing } = layout;
    const horizontal = axis === 'HORIZONTAL';
    const scrolls = scrollEnabled && height.type === 'DEFINED' && width.type === 'DEFINED';
    const crossAxisSize = horizontal
      ? height.value - contentInset.top - contentInset.bottom
      : width.value - contentInset.left - contentInset.right;
    const wraps = !(horizontal && scrolls);

    // A computed, because sizes given as strings are evaluated here and may read page state.
    const data = useMemo(
      () =>
        computed(() =>
          getFlowItems(components, {
            crossAxisSize,
            layout: { axis, padding, spacing },
            parseSizeExpression,
            wraps,
          }),
        ),
      [axis, components, crossAxisSize, padding, parseSizeExpression, spacing, wraps],
    ).get();
    const sizes = evaluateListSizes(layout, parseSizeExpression);

    const keyExtractor = useMemo(() => {
      const keys = getItemKeys(data);
      return (_item: FlowItem, index: number) => keys[index] ?? String(index);
    }, [data]);

    const onVisibleIndicesChanges = useLatestCallback((indices: number[]) =>
      onVisibleItemsChanged(
        indices.flatMap((index) => data[index] ?? []).map(getInnermostComponent),
      ),
    );

    const scrollOffset = useSharedValue(0);
    const list = useListState(data, horizontal, layout.listKey, scrollOffset);
    const stack = useStackGeometry(horizontal ? sizes.stack : undefined, data.length);
    const renderItem = useCallback(
      ({ index, item }: { index: number; item: FlowItem }) => (
        <FlowListItem
          axis={axis}
          item={item}
          itemIndex={index}
          renderPresentationalComponent={renderPresentationalComponent}
          scrollOffset={scrollOffset}
          stack={stack}
        />
      ),
      [axis, renderPresentationalComponent, scrollOffset, stack],
    );

    const mountedIds = useMountedIds(data);

    if (!(crossAxisSize > 0)) return null;

    const style: ViewStyle = {
      ...getBorderRadius(layout.cornerRadius),
      backgroundColor: ZMLColorFormatter(layout.backgroundColor),
      height: fixedSize(height),
      overflow: 'hidden',
      width: fixedSize(width),
    };
    const props = {
      contentInset,
      crossAxisSize,
      data,
      keyExtractor,
      onVisibleIndicesChanges,
      renderItem,
      style,
    };
    return (
      <MountedIdsContext value={mountedIds}>
        {scrolls ? (
          <FlowList
            {...props}
            // A row that scrolled out of sight comes back as it was. A page starts at its top.
            initialOffset={pageScroll ? 0 : list.offset}
            // FlashList throws when its direction changes.
            key={`${horizontal} ${list.generation}`}
            layout={layout}
            onPullToRefresh={onPullToRefresh}
            pageScroll={pageScroll}
            scrollOffset={scrollOffset}
            sizes={sizes}
          />
        ) : (
          <NonScrollableList {...props} horizontal={horizontal} />
        )}
      </MountedIdsContext>
    );
  },
);

interface ListState {
  generation: number;
  items: readonly FlowItem[];
  listKey?: string;
  /** Where the list starts when it mounts. */
  offset: number;
}

/**
 * Outlives the views of a row that scrolls out of sight. The list starts anew, with the next
 * generation, for a new `listKey` and, in a horizontal flow, when all items are new.
 */
const useListState = (
  items: readonly FlowItem[],
  horizontal: boolean,
  listKey: string | undefined,
  scrollOffset: SharedValue<number>,
): ListState => {
  const [kept, keep] = usePreservedState<ListState | undefined>(undefined, 'list');
  const list = useRef(kept ?? { generation: 0, items, listKey, offset: 0 });
  const last = list.current;
  if (last.items !== items || last.listKey !== listKey) {
    const hasNewContent = () => {
      const lastIds = new Set(last.items.map((item) => getInnermostComponent(item).id));
      return !items.some((item) => lastIds.has(getInnermostComponent(item).id));
    };
    const isReplaced = last.listKey !== listKey || (horizontal && hasNewContent());
    list.current = isReplaced
      ? { generation: last.generation + 1, items, listKey, offset: 0 }
      : { ...last, items };
  }
  // A layout effect, because the list's own effects reset the offset when it unmounts.
  useLayoutEffect(
    () => () => keep({ ...list.current, offset: scrollOffset.get() }),
    [keep, scrollOffset],
  );
  return list.current;
};

/** With a screen reader the cards stay side by side, where each of them can be focused. */
const useStackGeometry = (sizes: ListSizes['stack'], length: number) => {
  const { isScreenReaderEnabled } = useAccessibilitySettings();
  const { scaleDecrement = 0, spacing = 0, width } = sizes ?? {};
  return useMemo(
    () =>
      width === undefined || isScreenReaderEnabled
        ? undefined
        : { length, scaleDecrement, spacingBetweenElements: spacing, width },
    [isScreenReaderEnabled, length, scaleDecrement, spacing, width],
  );
};
