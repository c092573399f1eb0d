import type { AnalyticsRecord } from 'lumtor-store-app-kit';
import type {
  Decorator,
  ZMLAccessibility,
  ZMLAction,
  ZMLColor,
  ZMLPadding,
  ZMLRoot,
} from 'lumtor-store-core';
import type { ViewabilityConfig } from 'react-native';

/** The server may send one in place of almost any value; it is evaluated on the device. */
export interface PageExpression {
  expression: string;
}

/** A string is evaluated as an expression too. */
export type PageSize = number | string | PageExpression;

/** `data`, or any value inside it, may be a `PageExpression` until the event is sent. */
export type AnalyticsContext = AnalyticsRecord;

export interface PageAnalytics {
  contexts?: AnalyticsContext[];
}

export interface CornerRadius {
  topLeft?: number;
  topRight?: number;
  bottomLeft?: number;
  bottomRight?: number;
}

export interface FlowPagination {
  alignment?: string;
  interval?: PageSize;
  rate?: number | string;
  rateAndroid?: number | string;
  rateIos?: number | string;
  disableIntervalMomentum?: boolean;
  disableScrollViewPanResponder?: boolean;
}

/** Turns a flow into a swipeable stack of cards. */
export interface ScrollAnimationStyle {
  width?: PageSize;
  spacing?: PageSize;
  scaleDecrement?: PageSize;
  contentInset?: { left?: PageSize; right?: PageSize };
}

export interface ViewabilityListener {
  config?: ViewabilityConfig;
  /** A function made by a page expression. */
  onViewableItemsChanged?: (change: unknown) => unknown;
}

export interface FlowLayout extends ZMLAccessibility {
  /** Only "FLOW" is rendered. */
  type: 'FLOW' | (string & {});
  /** Vertical unless "HORIZONTAL". */
  axis?: 'HORIZONTAL' | 'VERTICAL' | (string & {});
  spacing?: number;
  padding?: ZMLPadding;
  backgroundColor?: ZMLColor;
  cornerRadius?: CornerRadius;
  /** "HIDDEN" turns scrolling off. */
  overflow?: 'HIDDEN' | (string & {});
  drawDistance?: PageSize;
  showsScrollIndicator?: boolean;
  focusedItemId?: string;
  focusedItemOffset?: PageSize;
  animateOnFocus?: boolean;
  smoothScrollToFocusedItem?: boolean;
  estimatedItemSize?: number;
  itemVisibilityPercentage?: number;
  pagination?: FlowPagination;
  scrollAnimationStyle?: ScrollAnimationStyle;
  /** A new value remounts the list. */
  listKey?: string;
  /** A new value makes the list report its visible items again. */
  viewabilityRefreshKey?: string;
  accessibilityElementsHidden?: boolean;
  listComponent?: string;
  overScrollMode?: 'auto' | 'always' | 'never';
  customPlainListProps?: Record<string, unknown>;
  viewabilityListeners?: ViewabilityListener[];
}

/** Fields that are not listed here are passed on to the host's article cache. */
export interface PageSellingUnit {
  id: string;
  maxCount?: number;
  decorators?: Decorator[];
  [field: string]: unknown;
}

export interface SellingUnitImageConfiguration {
  id?: string;
  derivativeType?: string;
  extension?: string;
  /** In milliseconds. */
  removeAnimationDelay?: number;
}

export interface SellingUnitTileContent {
  type: 'SELLING_UNIT_TILE';
  sellingUnit?: PageSellingUnit;
  sellingUnitImageConfiguration?: SellingUnitImageConfiguration;
  /** Keeps the unit out of the host's article cache and of the page's `product_ids`. */
  excludeFromAnalyticsContext?: boolean;
}

interface PresentationalFields {
  /** Unique within the page. */
  id: string;
  analytics?: PageAnalytics;
  onMount?: ZMLAction;
  onPageFocus?: ZMLAction;
  /** Along and across the axis of the parent's flow. */
  size?: { mainAxis?: PageSize; crossAxis?: PageSize };
  isHidden?: boolean | PageExpression;
}

export interface PageZMLComponent extends PresentationalFields {
  type: 'ZML';
  zml: ZMLRoot;
  content?: SellingUnitTileContent;
  sticky?: boolean;
  /** The recycling category of its list item. */
  viewComponentType?: string;
}

/** A block whose children have been resolved, unless `Child` says otherwise. */
export interface PageBlockComponent<Child = PresentationalComponent> extends PresentationalFields {
  type: 'BLOCK';
  layout: FlowLayout;
  children: Child[];
}

/** What is left of a tree after processing, and all that the views render. */
export type PresentationalComponent = PageZMLComponent | PageBlockComponent;

export interface PageStateBoundary {
  type: 'STATE_BOUNDARY';
  /** Also the name under which expressions reach the state. */
  id: string;
  state: Record<string, unknown>;
  /** "RETAIN" keeps the local values when the enclosing suspense slot is reloaded. */
  refreshBehavior?: 'RETAIN' | (string & {});
  child: PageComponent;
}

/** A string is the whole query string, without its "?". */
export type PageRequestParams = string | Record<string, unknown>;

export interface PageConfig {
  id?: string;
  parameters?: PageRequestParams;
}

export interface PageSuspense {
  type: 'SUSPENSE';
  id: string;
  /** Pages that show the same slot share its content and its fetch state. */
  suspenseId: string;
  pageConfig?: PageConfig;
  loadingConfig?: { component?: PageComponent; presentation?: 'ALWAYS' | (string & {}) };
  errorConfig?: { component?: PageComponent };
  /** Shown until fetched content replaces it. */
  child?: PageComponent;
}

/** A node of the tree as the server sends it. */
export type PageComponent =
  PageZMLComponent | PageBlockComponent<PageComponent> | PageStateBoundary | PageSuspense;
