/*
 * Derives list settings from a flow's layout and items, without keeping any state. Size
 * expressions have to pass through evaluateListSizes first, and getScrollViewProps then combines
 * its result with the layout's other fields. Functions that take items look through nested frames
 * for identity, type and stickiness, but take dimensions from the outermost frame, because that is
 * the cell the list places.
 */
import { reportError } from 'lumtor-store-core';
import { Platform, type ScrollViewProps } from 'react-native';
import type { FlowLayout, ViewabilityListener } from '../document';
import type { ParsePageExpression } from '../expressions';
import type { ItemAxisSizes, StickyItem, ViewabilityPair } from '../lists';
import {
  type ContentInset,
  type FlowItem,
  fixedSize,
  getInnermostComponent,
  getMainPadding,
  toNumber,
} from './FlowItem';

/** A layout's size expressions, evaluated. */
export interface ListSizes {
  /**
   * Undefined where the layout gives no usable number, so that each reader can apply its own
   * default.
   */
  drawDistance?: number;
  focusedItemOffset?: number;
  snapInterval?: number;
  stack?: { width: number; spacing: number; scaleDecrement: number; left?: number; right?: number };
}

export const evaluateListSizes = (layout: FlowLayout, parse: ParsePageExpression): ListSizes => {
  const size = (value: unknown) => toNumber(parse(value));
  // Turns null into undefined, because a stack is recognised elsewhere by comparing with
  // undefined.
  const stack = layout.scrollAnimationStyle ?? undefined;
  return {
    drawDistance: size(layout.drawDistance),
    focusedItemOffset: size(layout.focusedItemOffset),
    snapInterval: size(layout.pagination?.interval),
    stack: stack && {
      width: size(stack.width) ?? 0,
      spacing: size(stack.spacing) ?? 0,
      scaleDecrement: size(stack.scaleDecrement) ?? 0,
      left: size(stack.contentInset?.left),
      right: size(stack.contentInset?.right),
    },
  };
};

/** The components' ids. A repeated id gets a suffix: FlashList would leave its cell blank. */
export const getItemKeys = (items: readonly FlowItem[]): string[] => {
  // The ids a, b, a become a, b and a#2. The suffix is the index, so a repeated item changes its
  // key when it moves, while the first one keeps its id.
  const seen = new Set<string>();
  return items.map((item, index) => {
    const { id } = getInnermostComponent(item);
    if (seen.has(id)) return `${id}#${index}`;
    seen.add(id);
    return id;
  });
};

/**
 * A block in a category of its own stays mounted off screen. The limit keeps a page with many rows
 * from holding on to all of them.
 */
const BLOCK_CATEGORIES = 8;

/**
 * Components share a category by view type, so their cells can be recycled for each other. Blocks
 * are numbered by index modulo the limit: those at 0 and 8 both get BLOCK0.
 */
export const getLayoutCategory = (item: FlowItem | undefined, index: number): string => {
  if (!item) return 'unknown';
  const component = getInnermostComponent(item);
  return component.type === 'ZML'
    ? (component.viewComponentType ?? 'ZML')
    : `BLOCK${index % BLOCK_CATEGORIES}`;
};

/**
 * Only components marked with exactly true stick, in ascending order of index. The paddings go
 * along because the cell's size includes the spacing around the component.
 */
export const getStickyItems = (items: readonly FlowItem[]): StickyItem[] =>
  items.flatMap((item, index) => {
    const component = getInnermostComponent(item);
    if (component.type !== 'ZML' || component.sticky !== true) return [];
    const { end, start } = getMainPadding(item);
    return { index, paddingBottom: end, paddingTop: start };
  });

/**
 * The cross size is fixed for every item that getFlowItems makes, but the main size may depend on
 * the content.
 */
export const getItemAxisSizes = ({ dimension: { cross, main } }: FlowItem): ItemAxisSizes => ({
  crossAxis: cross.value,
  mainAxis: fixedSize(main),
});

export const startsRow = (item: FlowItem): boolean => item.startsRow;

/** The median of the fixed main sizes, and at least 1. */
export const getMiddleMainSize = (items: readonly FlowItem[]): number => {
  // With an even count the upper of the two middle sizes wins: 10, 20, 30 and 40 give 30. Without
  // any fixed size the result is 1.
  const sizes = items
    .filter(({ dimension }) => dimension.main.type === 'DEFINED')
    .map(({ dimension }) => dimension.main.value)
    .sort((a, b) => a - b);
  return Math.max(sizes[Math.floor(sizes.length / 2)] ?? 0, 1);
};

export const adaptViewabilityConfig = ({
  config,
  onViewableItemsChanged,
}: ViewabilityListener): ViewabilityPair<FlowItem> => ({
  viewabilityConfig: config ?? {},
  // Listeners know components, not frames, so each token's item is replaced by its innermost
  // component. A token without an item keeps its empty value.
  onViewableItemsChanged: ({ changed, viewableItems }) => {
    const toComponents = (tokens: typeof changed) =>
      tokens.map((token) => ({ ...token, item: token.item && getInnermostComponent(token.item) }));
    // A listener that throws is reported here and does not disturb the list's own event handling.
    try {
      onViewableItemsChanged?.({
        changed: toComponents(changed),
        visibleItems: toComponents(viewableItems),
      });
    } catch (error) {
      reportError(error, 'Viewability listener failed');
    }
  },
});

/** Android's scroll view throws for a string that it does not know. */
const oneOf = <Value>(values: readonly Value[], value: unknown) =>
  values.find((candidate) => candidate === value);

export const getScrollViewProps = (
  layout: FlowLayout,
  { snapInterval, stack }: ListSizes,
  inset: ContentInset,
) => {
  const horizontal = layout.axis === 'HORIZONTAL';
  const showsIndicator = layout.showsScrollIndicator === true;
  const pagination = layout.pagination ?? {};
  // Undefined on other platforms, such as the web, where the general rate applies.
  const platformRate = Platform.select({
    android: pagination.rateAndroid,
    ios: pagination.rateIos,
  });
  // A stack overrides the pagination settings: it decelerates fast and snaps by one card width. A
  // width of 0 leaves snapping off.
  const rate = stack ? 'fast' : (platformRate ?? pagination.rate);
  const interval = stack ? stack.width : snapInterval;

  // A stack's own side insets replace the flow's, and 0 counts as given. Unknown strings for the
  // rate, the alignment or the overscroll mode become undefined, which leaves the platform's
  // default.
  return {
    alwaysBounceHorizontal: false,
    alwaysBounceVertical: !horizontal,
    bounces: layout.overScrollMode !== 'never',
    contentContainerStyle: {
      paddingBottom: inset.bottom,
      paddingLeft: stack?.left ?? inset.left,
      paddingRight: stack?.right ?? inset.right,
      paddingTop: inset.top,
    },
    decelerationRate: toNumber(rate) ?? oneOf(['fast', 'normal'] as const, rate),
    disableIntervalMomentum: stack !== undefined || pagination.disableIntervalMomentum === true,
    disableScrollViewPanResponder: pagination.disableScrollViewPanResponder === true,
    keyboardShouldPersistTaps: 'handled',
    overScrollMode: oneOf(['auto', 'always', 'never'] as const, layout.overScrollMode),
    // Without it, react-native-web only reports the start and the end of a scroll.
    scrollEventThrottle: 1,
    showsHorizontalScrollIndicator: horizontal && showsIndicator,
    showsVerticalScrollIndicator: !horizontal && showsIndicator,
    snapToAlignment: oneOf(['start', 'center', 'end'] as const, pagination.alignment),
    snapToInterval: interval && interval > 0 ? interval : undefined,
  } satisfies ScrollViewProps;
};
