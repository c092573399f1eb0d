/*
 * Keeps the state of each page view, its focus and the suspense slots of loaded pages in one store
 * record. The hand-written reducer copies what it changes and never mutates the old state. A page
 * result enters through showPage, which also registers the page view with each of its slots. Slot
 * results go through setSlotState, which ignores slots that are not registered, so a page has to
 * load before its slots can. Unmounting takes the registration back and drops slots that no page
 * view uses any more.
 */
import { type Action, createAction } from '@reduxjs/toolkit';
import { StateType } from 'lumtor-store-app-kit';
import type { ErrorStateKind } from 'lumtor-store-core';
import type { PageData, SuspenseEntries, SuspenseEntry } from '../data';
import type {
  AnalyticsContext,
  PageComponent,
  PageConfig,
  PageRequestParams,
  PresentationalComponent,
} from '../document';
import type { ExpressionsParserContext } from '../expressions';
import { readOwn } from '../stores';

/** One page id shown in one view of the host. */
export interface PageView {
  pageId: string;
  viewId: string;
}

export type PageScreenState =
  | { type: StateType.Loading }
  | { type: StateType.Success; data: PageData }
  | { type: StateType.Error; message?: string; kind: ErrorStateKind };

export interface PagePlatformState {
  /** By page view id. */
  pagesState: Record<string, PageScreenState>;
  /** By page view id. */
  focusState: Record<string, boolean>;
  /**
   * By suspense id. One entry serves every page view that shows the slot, and its pageIds tells
   * which ones those are.
   */
  suspenseComponents: SuspenseEntries;
}

/**
 * Asks for a slot to be loaded again. Some loaded page must have registered the slot: for an
 * unknown id nothing is fetched and neither callback runs.
 */
export interface SuspenseReload {
  suspenseId: string;
  /** Each field that is given overrides the slot's own. */
  pageConfig?: PageConfig;
  /** Called just before the result reaches the store. */
  onSuccess?: (result: Action) => void;
  /**
   * Runs for a failed request, for a response that cannot be used and for a slot without a page
   * id.
   */
  onError?: (result: Action) => void;
}

export const createPageViewID = (pageId: string, viewId: string): string => `${pageId}_${viewId}`;

export const pageViewIDOf = ({ pageId, viewId }: PageView): string =>
  createPageViewID(pageId, viewId);

export const ActionType = {
  retrieveLumtorPageData: 'pagePlatform/retrieveLumtorPageData',
  retrieveLumtorPageDataSuccess: 'pagePlatform/retrieveLumtorPageDataSuccess',
  retrieveLumtorPageDataFailure: 'pagePlatform/retrieveLumtorPageDataFailure',
  retrieveSuspenseComponent: 'pagePlatform/retrieveSuspenseComponent',
  retrieveSuspenseComponentSuccess: 'pagePlatform/retrieveSuspenseComponentSuccess',
  retrieveSuspenseComponentFailure: 'pagePlatform/retrieveSuspenseComponentFailure',
  pageUnmount: 'pagePlatform/pageUnmount',
  onVisiblePageComponentsChanged: 'pagePlatform/onVisiblePageComponentsChanged',
  onPageFocusChanged: 'pagePlatform/onPageFocusChanged',
} as const;

const actions = {
  retrieveLumtorPageData: createAction<PageView & { requestParams?: PageRequestParams }>(
    ActionType.retrieveLumtorPageData,
  ),
  retrieveLumtorPageDataSuccess: createAction<
    PageView & { data: PageData } & Pick<PageData, 'suspenseData' | 'suspensePageState'>
  >(ActionType.retrieveLumtorPageDataSuccess),
  retrieveLumtorPageDataFailure: createAction<
    PageView & { errorMessage: string; kind: ErrorStateKind }
  >(ActionType.retrieveLumtorPageDataFailure),

  retrieveSuspenseComponent: createAction<SuspenseReload>(ActionType.retrieveSuspenseComponent),
  retrieveSuspenseComponentSuccess: createAction<{
    suspenseId: string;
    data: PageComponent;
    /**
     * False when the content equals what the slot already holds. The reducer then keeps the old
     * component object.
     */
    isSuspenseComponentUpdated: boolean;
  }>(ActionType.retrieveSuspenseComponentSuccess),
  retrieveSuspenseComponentFailure: createAction<{
    suspenseId: string;
    /**
     * A failure counts as changed content when the epic decides whether a page's tree has to be
     * rebuilt.
     */
    isSuspenseComponentUpdated: true;
    /** Present when the page is at fault rather than the request. */
    pageError?: Error;
  }>(ActionType.retrieveSuspenseComponentFailure),

  /** Cancels its fetch. With `keepsState`, what it has loaded stays for its next mount. */
  pageUnmount: createAction<PageView & { keepsState?: boolean }>(ActionType.pageUnmount),
  onVisiblePageComponentsChanged: createAction<
    PageView & {
      /** Only those that just became visible. */
      visibleItems: PresentationalComponent[];
      parentAnalytics: AnalyticsContext[];
      expressionsParserContext: ExpressionsParserContext;
    }
  >(ActionType.onVisiblePageComponentsChanged),
  onPageFocusChanged: createAction<PageView & { focused: boolean }>(ActionType.onPageFocusChanged),
};

const initialState: PagePlatformState = { pagesState: {}, focusState: {}, suspenseComponents: {} };

/**
 * Copies the record without the key, or returns the very same record when the key is absent.
 * removePage relies on that identity to see whether a slot belonged to the page.
 */
const without = <Value>(record: Record<string, Value>, key: string): Record<string, Value> => {
  if (!Object.hasOwn(record, key)) return record;
  const { [key]: _removed, ...rest } = record;
  return rest;
};

const setPage = (state: PagePlatformState, view: PageView, page: PageScreenState) => ({
  ...state,
  pagesState: { ...state.pagesState, [pageViewIDOf(view)]: page },
});

/**
 * Moves a registered slot to a new state. When `changes` has no component, the one loaded earlier
 * stays, so a slot that is loading again or has failed still holds its last content.
 */
const setSlotState = (
  state: PagePlatformState,
  suspenseId: string,
  changes: Pick<SuspenseEntry, 'state' | 'component'>,
): PagePlatformState => {
  const entry = readOwn(state.suspenseComponents, suspenseId);
  if (!entry) return state;
  // The order matters: prevState takes the old state before `changes` replaces it. A slot that
  // goes from Loading to Success ends with prevState Loading and state Success.
  const changed = { ...entry, prevState: entry.state, ...changes };
  return { ...state, suspenseComponents: { ...state.suspenseComponents, [suspenseId]: changed } };
};

/**
 * Stores the page and registers it with its slots. This also runs when an epic puts a rebuilt page
 * back, so a known slot keeps its state and component, while its config and boundary data come
 * from this payload. A new slot starts as Loading.
 */
const showPage = (
  state: PagePlatformState,
  { payload }: ReturnType<typeof actions.retrieveLumtorPageDataSuccess>,
): PagePlatformState => {
  const { pageId, viewId, data, suspenseData, suspensePageState } = payload;
  let { suspenseComponents } = state;
  for (const [suspenseId, slot] of Object.entries(suspenseData)) {
    const entry = readOwn(suspenseComponents, suspenseId);
    // The path belongs to the page view, not to the slot, since one slot can sit at different
    // places in different pages.
    const view = { pageId, viewId, loadingPresentation: slot.loadingPresentation, path: slot.path };
    const recorded: SuspenseEntry = {
      ...entry,
      config: slot.pageConfig,
      state: entry?.state ?? StateType.Loading,
      stateBoundaryData: readOwn(suspensePageState, suspenseId),
      pageIds: { ...entry?.pageIds, [pageViewIDOf(view)]: view },
    };
    suspenseComponents = { ...suspenseComponents, [suspenseId]: recorded };
  }
  return { ...setPage(state, payload, { type: StateType.Success, data }), suspenseComponents };
};

/**
 * Forgets the page view and takes it out of every slot. With a slot shown by views A and B,
 * removing A leaves B registered; removing B as well deletes the slot, which also ends a reload
 * still running for it.
 */
const removePage = (state: PagePlatformState, pageViewID: string): PagePlatformState => {
  let { suspenseComponents } = state;
  for (const [suspenseId, entry] of Object.entries(state.suspenseComponents)) {
    const pageIds = without(entry.pageIds, pageViewID);
    if (pageIds === entry.pageIds) continue;
    suspenseComponents =
      Object.keys(pageIds).length > 0
        ? { ...suspenseComponents, [suspenseId]: { ...entry, pageIds } }
        : without(suspenseComponents, suspenseId);
  }
  return {
    pagesState: without(state.pagesState, pageViewID),
    focusState: without(state.focusState, pageViewID),
    suspenseComponents,
  };
};

// Not `createSlice`: Immer would walk every document of a large page in search of drafts.
const reducer = (state = initialState, action: Action): PagePlatformState => {
  if (actions.retrieveLumtorPageData.match(action)) {
    // A page stays on screen while it is fetched again.
    const isShown = state.pagesState[pageViewIDOf(action.payload)]?.type === StateType.Success;
    // Only a successful page is kept. After an error, a new fetch goes back to Loading.
    return isShown ? state : setPage(state, action.payload, { type: StateType.Loading });
  }
  if (actions.retrieveLumtorPageDataSuccess.match(action)) return showPage(state, action);
  if (actions.retrieveLumtorPageDataFailure.match(action)) {
    const { errorMessage: message, kind } = action.payload;
    return setPage(state, action.payload, { type: StateType.Error, message, kind });
  }
  if (actions.retrieveSuspenseComponent.match(action)) {
    return setSlotState(state, action.payload.suspenseId, { state: StateType.Loading });
  }
  if (actions.retrieveSuspenseComponentSuccess.match(action)) {
    const { suspenseId, data, isSuspenseComponentUpdated } = action.payload;
    // Spreading false adds no key, so unchanged content leaves the stored component alone.
    return setSlotState(state, suspenseId, {
      state: StateType.Success,
      ...(isSuspenseComponentUpdated && { component: data }),
    });
  }
  if (actions.retrieveSuspenseComponentFailure.match(action)) {
    return setSlotState(state, action.payload.suspenseId, { state: StateType.Error });
  }
  if (actions.pageUnmount.match(action)) {
    // With keepsState the slots stay registered too, so their reloads go on and still update this
    // page.
    return action.payload.keepsState ? state : removePage(state, pageViewIDOf(action.payload));
  }
  if (actions.onPageFocusChanged.match(action)) {
    const pageViewID = pageViewIDOf(action.payload);
    return { ...state, focusState: { ...state.focusState, [pageViewID]: action.payload.focused } };
  }
  return state;
};

/** A store that hosts pages mounts it as `pagePlatformState`. */
export const pagePlatformSlice = { name: 'pagePlatform', actions, reducer };
