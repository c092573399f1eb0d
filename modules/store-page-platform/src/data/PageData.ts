import type { StateType } from 'lumtor-store-app-kit';
import type { PageComponent, PageConfig, PageDocument, PresentationalComponent } from '../document';
import type { ComponentExpressionPaths } from './expressionPaths';

/** The state of a page's boundaries, by boundary id. */
export type InternalState = Record<string, Record<string, unknown>>;

export type InternalStateUpdate = Record<string, { isStale: boolean }>;

/** The server's state of some boundaries, by boundary id. */
export type StateBoundaryGroup = Record<
  string,
  { state: Record<string, unknown>; refreshBehavior?: string }
>;

/** By the `suspenseId` of the enclosing slot; "" holds the boundaries outside any slot. */
export type SuspensePageState = Record<string, StateBoundaryGroup>;

export interface SuspenseSlot {
  pageConfig?: PageConfig;
  loadingPresentation?: string;
  /** The ids of the enclosing blocks, root first, then the id of the suspense node. */
  path: readonly string[];
}

/** By `suspenseId`. */
export type SuspenseData = Record<string, SuspenseSlot>;

/** A page that is ready to render: no boundaries and no slots, but expressions still in place. */
export interface PageData {
  /** The response with its header processed. `body` stays as it was sent. */
  page: PageDocument<PresentationalComponent>;
  processedBodyWithExpression: PresentationalComponent;
  processedHeaderComponentWithExpression?: PresentationalComponent;
  componentExpressionPaths: ComponentExpressionPaths;
  headerComponentExpressionPaths: ComponentExpressionPaths;
  /** The server's values in the store; the live, observable state once it has been selected. */
  internalState: InternalState;
  internalStateUpdate: InternalStateUpdate;
  /** The slots that were resolved in this run. */
  suspenseData: SuspenseData;
  suspensePageState: SuspensePageState;
}

/** A suspense slot in the store, shared by all page views that show it. */
export interface SuspenseEntry {
  config?: PageConfig;
  /** Loading from the moment a page records the slot, also before anything is fetched. */
  state: StateType;
  /** Absent until the first fetch starts. */
  prevState?: StateType;
  /** The latest fetched content. */
  component?: PageComponent;
  stateBoundaryData?: StateBoundaryGroup;
  /** By page view id. */
  pageIds: Record<
    string,
    { pageId: string; viewId: string; loadingPresentation?: string; path: readonly string[] }
  >;
}

/** By `suspenseId`. */
export type SuspenseEntries = Record<string, SuspenseEntry>;

/** Names the slot because of which a page is processed again. */
export interface SuspenseUpdateContext {
  suspenseId: string;
  pathToSuspense: readonly string[];
}
