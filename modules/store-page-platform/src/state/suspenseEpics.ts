/*
 * Reloads single suspense slots and carries the outcome into every page that shows them. The first
 * epic fetches a slot's content and emits a success or failure action, which the reducer records
 * on the slot. The second epic reacts to that action and rebuilds the pages from the slot's new
 * state, so it depends on the reducer having run first. Both use updateSuspenseStateInPages, once
 * to show that loading began and once for the result.
 */
import { type Action, isAnyOf } from '@reduxjs/toolkit';
import { StateType } from 'lumtor-store-app-kit';
import { parseOrThrow } from 'lumtor-store-core';
import { compareStructural } from 'mobx';
import {
  catchError,
  concat,
  concatMap,
  EMPTY,
  filter,
  from,
  groupBy,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  takeUntil,
  throwError,
} from 'rxjs';
import {
  createExtractionContext,
  extractPresentationalComponent,
  extractStateUpdateFromStateBoundary,
  getComponentIds,
  getControlStates,
  getOrCreateInternalState,
  type PageData,
  processPageData,
  type SuspenseEntry,
  shouldUpdatePageComponentTree,
  updateInternalState,
} from '../data';
import { PageComponentSchema } from '../document';
import { type ObservableStateStorage, readOwn } from '../stores';
import type { PageEpic } from './dependencies';
import {
  ActionType,
  type PagePlatformState,
  type PageView,
  pagePlatformSlice,
  type SuspenseReload,
} from './pagePlatformSlice';

const { actions } = pagePlatformSlice;

/**
 * Repeats suspenseData and suspensePageState at the top of the payload, where the reducer reads
 * them to register the slots.
 */
export const pageLoaded = ({ pageId, viewId }: PageView, data: PageData) =>
  actions.retrieveLumtorPageDataSuccess({
    pageId,
    viewId,
    data,
    suspenseData: data.suspenseData,
    suspensePageState: data.suspensePageState,
  });

/** Brings every page that shows the slot up to date with the slot's state. */
const updateSuspenseStateInPages = (
  suspenseId: string,
  { pagesState, suspenseComponents }: PagePlatformState,
  hasContentChanged: boolean,
  stateStorage: ObservableStateStorage,
): Observable<Action> => {
  const entry = readOwn(suspenseComponents, suspenseId);
  if (!entry) return EMPTY;

  // The pages come from one snapshot of the state. That is enough because each page view appears
  // once in pageIds, so no page is rebuilt twice from old data.
  return from(Object.entries(entry.pageIds)).pipe(
    concatMap(([pageViewID, view]) => {
      const page = pagesState[pageViewID];
      // A page view that is loading or has failed has no document to update.
      if (page?.type !== StateType.Success) return EMPTY;
      const { data } = page;

      const liveState = getOrCreateInternalState(pageViewID, data.internalState, stateStorage);
      const controlStates = getControlStates(liveState);
      if (entry.state === StateType.Loading) controlStates.markAsSent(suspenseId);
      // Done even when the content is the same as before, because a successful reload also resets
      // the controls inside the slot to their document values.
      if (entry.state === StateType.Success && entry.component) {
        for (const id of getComponentIds(entry.component)) {
          controlStates.restoreDocumentValues(id, suspenseId);
        }
      }

      if (shouldUpdatePageComponentTree(pageViewID, entry, hasContentChanged)) {
        const updated = processPageData(
          data.page,
          data.headerComponentExpressionPaths,
          data.componentExpressionPaths,
          suspenseComponents,
          { suspenseId, pathToSuspense: view.path },
          data.processedBodyWithExpression,
          data.suspensePageState,
        );
        // Goes back through the page success action, so the reducer replaces the page and keeps
        // the slot's own state.
        return of(pageLoaded(view, updated));
      }

      // The same content came again: nothing to render, but its local state starts over.
      if (entry.state === StateType.Success && entry.stateBoundaryData) {
        updateInternalState(
          liveState,
          data.internalState,
          extractStateUpdateFromStateBoundary(
            entry.stateBoundaryData,
            suspenseId,
            suspenseId,
            true,
          ),
        );
      }
      return EMPTY;
    }),
  );
};

const slotFailed = (suspenseId: string, pageError?: Error) =>
  actions.retrieveSuspenseComponentFailure({
    suspenseId,
    isSuspenseComponentUpdated: true,
    pageError,
  });

/**
 * Turns a response into an action and does not throw. Content that fails the schema or the trial
 * extraction becomes a failure with a pageError, whereas a failed request gives one without.
 */
const slotReceived = (suspenseId: string, response: unknown, entry?: SuspenseEntry): Action => {
  try {
    const data = parseOrThrow(PageComponentSchema, response, 'response from GET pages');
    // Stored content that cannot be processed would also break every later fetch of the page.
    extractPresentationalComponent(data, createExtractionContext());
    // On the first load there is no component to compare with, so the content counts as updated.
    const isSuspenseComponentUpdated = !compareStructural(data, entry?.component);
    return actions.retrieveSuspenseComponentSuccess({
      suspenseId,
      data,
      isSuspenseComponentUpdated,
    });
  } catch (error) {
    return slotFailed(suspenseId, error as Error);
  }
};

/** Per slot the latest reload wins; different slots load side by side. */
export const retrieveSuspenseComponentEpic: PageEpic = (action$, state$, dependencies) => {
  const { lumtorPageRepositoryProvider, stateStorage } = dependencies;
  const entryOf = (suspenseId: string) =>
    readOwn(state$.value.pagePlatformState.suspenseComponents, suspenseId);

  const reload = ({ suspenseId, pageConfig }: SuspenseReload): Observable<Action> => {
    const entry = entryOf(suspenseId);
    if (!entry) return EMPTY;
    // Id and parameters fall back separately: a reload that gives only an id still uses the slot's
    // own parameters.
    const pageId = pageConfig?.id ?? entry.config?.id;
    const parameters = pageConfig?.parameters ?? entry.config?.parameters;

    const result$ = pageId
      ? lumtorPageRepositoryProvider.lumtorPageRepository
          .retrieveLumtorPageData(pageId, parameters)
          .pipe(
            map((response) => slotReceived(suspenseId, response, entryOf(suspenseId))),
            catchError(() => of(slotFailed(suspenseId))),
          )
      : of(slotFailed(suspenseId, new TypeError(`The slot "${suspenseId}" has no page id`)));

    // The pages show the loading state before any result can arrive. The result is dropped once
    // the slot is gone from the store, since no page is left to show it.
    return concat(
      updateSuspenseStateInPages(suspenseId, state$.value.pagePlatformState, false, stateStorage),
      result$.pipe(takeUntil(state$.pipe(filter(() => !entryOf(suspenseId))))),
    );
  };

  // For reloads of slots A, B and A again, the first A is cancelled while B keeps loading. A
  // single `switchMap` without the grouping would cancel B too.
  return action$.pipe(
    filter(actions.retrieveSuspenseComponent.match),
    groupBy(({ payload }) => payload.suspenseId),
    mergeMap((reloads$) =>
      reloads$.pipe(
        switchMap(({ payload }) => reload(payload).pipe(map((action) => ({ action, ...payload })))),
      ),
    ),
    // Behind the `switchMap`: a callback that reloads the slot again must not drop this result.
    map(({ action, onSuccess, onError }) => {
      if (action.type === ActionType.retrieveSuspenseComponentSuccess) onSuccess?.(action);
      if (action.type === ActionType.retrieveSuspenseComponentFailure) onError?.(action);
      return action;
    }),
  );
};

/**
 * Handles results one after another and reads the state when each one's turn comes, so a later
 * result builds on the pages as they are then.
 */
export const processSuspenseResponseEpic: PageEpic = (action$, state$, { stateStorage }) =>
  action$.pipe(
    filter(
      isAnyOf(actions.retrieveSuspenseComponentSuccess, actions.retrieveSuspenseComponentFailure),
    ),
    concatMap(({ payload }) => {
      const pageError = 'pageError' in payload ? payload.pageError : undefined;
      // The pages get the failed state first. An error raised before that would end the stream and
      // leave them showing the loading state.
      return concat(
        updateSuspenseStateInPages(
          payload.suspenseId,
          state$.value.pagePlatformState,
          payload.isSuspenseComponentUpdated,
          stateStorage,
        ),
        // Left to the store's error handling. Thrown here, it cancels no other slot's request.
        pageError ? throwError(() => pageError) : EMPTY,
      );
    }),
  );
