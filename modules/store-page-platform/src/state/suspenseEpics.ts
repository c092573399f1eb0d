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
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import {
  createExtractionContext,
  extractPresentationalComponent,
  extractStateUpdateFromStateBoundary,
  getOrCreateInternalState,
  type PageData,
  processPageData,
  type SuspenseEntry,
  shouldUpdatePageComponentTree,
  updateInternalState,
} from '../data';
import { PageComponentSchema, type PageConfig } from '../document';
import type { LumtorPageRepository } from '../repositories';
import { type ObservableStateStorage, readOwn } from '../stores';
import type { PageEpic } from './dependencies';
import { type PagePlatformState, type PageView, pagePlatformSlice } from './pagePlatformSlice';

const { actions } = pagePlatformSlice;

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

  return from(Object.entries(entry.pageIds)).pipe(
    concatMap(([pageViewID, view]) => {
      const page = pagesState[pageViewID];
      if (page?.type !== StateType.Success) return EMPTY;
      const { data } = page;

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
        return of(pageLoaded(view, updated));
      }

      // The same content came again: nothing to render, but its local state starts over.
      if (entry.state === StateType.Success && entry.stateBoundaryData) {
        updateInternalState(
          getOrCreateInternalState(pageViewID, data.internalState, stateStorage),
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

const fetchSlot = (
  repository: LumtorPageRepository,
  suspenseId: string,
  entry: SuspenseEntry,
  override?: PageConfig,
): Observable<Action> => {
  const failed = (pageError?: Error) =>
    actions.retrieveSuspenseComponentFailure({
      suspenseId,
      isSuspenseComponentUpdated: true,
      pageError,
    });

  const pageId = override?.id ?? entry.config?.id;
  if (!pageId) return of(failed(new TypeError(`No page id to reload the slot "${suspenseId}"`)));

  const received = (response: unknown) => {
    try {
      const data = parseOrThrow(PageComponentSchema, response, 'response from GET pages');
      // Stored content that cannot be processed would also break every later fetch of the page.
      extractPresentationalComponent(data, createExtractionContext());
      const isSuspenseComponentUpdated = !compareStructural(data, entry.component);
      return actions.retrieveSuspenseComponentSuccess({
        suspenseId,
        data,
        isSuspenseComponentUpdated,
      });
    } catch (error) {
      return failed(error as Error);
    }
  };

  return repository
    .retrieveLumtorPageData(pageId, override?.parameters ?? entry.config?.parameters)
    .pipe(
      map(received),
      catchError(() => of(failed())),
    );
};

/** Per slot the latest reload wins; different slots load side by side. */
export const retrieveSuspenseComponentEpic: PageEpic = (action$, state$, dependencies) => {
  const { lumtorPageRepositoryProvider, stateStorage } = dependencies;
  const reload$ = action$.pipe(
    filter(actions.retrieveSuspenseComponent.match),
    map(({ payload }) => payload),
  );

  return reload$.pipe(
    mergeMap(({ suspenseId, pageConfig, onSuccess, onError }) => {
      const state = state$.value.pagePlatformState;
      const entry = readOwn(state.suspenseComponents, suspenseId);
      if (!entry) return EMPTY;

      const superseded$ = reload$.pipe(filter((reload) => reload.suspenseId === suspenseId));
      const removed$ = state$.pipe(
        filter(({ pagePlatformState }) => !pagePlatformState.suspenseComponents[suspenseId]),
      );
      const { lumtorPageRepository } = lumtorPageRepositoryProvider;
      const result$ = fetchSlot(lumtorPageRepository, suspenseId, entry, pageConfig).pipe(
        tap((result) => {
          const hasSucceeded = actions.retrieveSuspenseComponentSuccess.match(result);
          (hasSucceeded ? onSuccess : onError)?.(result);
        }),
      );

      return concat(
        updateSuspenseStateInPages(suspenseId, state, false, stateStorage),
        result$,
      ).pipe(takeUntil(merge(superseded$, removed$)));
    }),
  );
};

export const processSuspenseResponseEpic: PageEpic = (action$, state$, { stateStorage }) =>
  action$.pipe(
    filter(
      isAnyOf(actions.retrieveSuspenseComponentSuccess, actions.retrieveSuspenseComponentFailure),
    ),
    concatMap(({ payload }) => {
      const pageError = 'pageError' in payload ? payload.pageError : undefined;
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
