import type { ReactElement } from 'react';
import type { ScrollViewProps, ViewabilityConfig } from 'react-native';
import type { ScrollHandlerProcessed, SharedValue } from 'react-native-reanimated';

/** The value of a layout's `listComponent` that picks FlatList. Any other picks FlashList. */
export const PLAIN_LIST = 'FLAT_LIST';

export const DefaultItemVisibilityPercentage = 50;

export interface ItemAxisSizes {
  /** Absent when the item wraps its content. */
  mainAxis?: number;
  crossAxis: number;
}

export interface StickyItem {
  index: number;
  /** The frame's padding above and below the part that gets pinned. */
  paddingTop: number;
  paddingBottom: number;
}

export interface ItemToken<Item> {
  index: number;
  item: Item | undefined;
  key: string;
  isViewable: boolean;
}

export interface ViewabilityPair<Item> {
  viewabilityConfig: ViewabilityConfig;
  onViewableItemsChanged: (info: {
    viewableItems: ItemToken<Item>[];
    changed: ItemToken<Item>[];
  }) => void;
}

export interface ListFocus {
  index: number;
  /** The distance kept before the item. */
  offset: number;
  animated: boolean;
  /** Reaches a distant item by jumping to its neighbour first. */
  smooth: boolean;
}

/** The props of a list adapter, whichever list view it wraps. */
export interface ListProps<Item> {
  data: readonly Item[];
  keyExtractor: (item: Item, index: number) => string;
  renderItem: (info: { item: Item; index: number }) => ReactElement;
  getLayoutCategory: (item: Item, index: number) => string;
  getItemAxisSizes: (item: Item) => ItemAxisSizes;
  startsRow: (item: Item) => boolean;
  /** Of an item that wraps its content. */
  estimatedItemSize: number;
  /** No item wraps its content. */
  deterministicRendering: boolean;
  drawDistance?: number;

  horizontal: boolean;
  /** The cross sizes of each row's items add up to it. */
  crossAxisSize: number;
  /** Earlier items overlap later ones. */
  isStack: boolean;
  /** Without a focused item. */
  initialOffset: number;
  focus?: ListFocus;

  stickyItems: readonly StickyItem[];
  /** How much of the list's top edge a header covers. */
  stickyOffset: number;
  /** Along the main axis. The caller's `onScroll` keeps it up to date. */
  scrollOffset: SharedValue<number>;
  onScroll?: ScrollHandlerProcessed;
  /** Passed on to the scroll view: snapping, indicators, insets, the refresh control. */
  scrollViewProps: Omit<ScrollViewProps, 'maintainVisibleContentPosition' | 'onScroll' | 'style'>;

  itemVisibilityPercentage?: number;
  onVisibleIndicesChanges: (indices: number[]) => void;
  /** Their number and configs are read when the list mounts; the callbacks may change. */
  viewabilityConfigCallbackPairs: readonly ViewabilityPair<Item>[];
  viewabilityRefreshKey?: unknown;

  /** Takes no room of its own. */
  header?: ReactElement;
  listComponent?: string;
  customPlainListProps?: Record<string, unknown>;
}
