/*
 * Runs the side effects of the page state: fetching page documents, clearing stored state and
 * reporting the components that come into view. A retrieve action becomes a repository request,
 * whose response is parsed, compared with the page on display and turned into a loaded or a
 * failure action for the store. The unmount and impression epics emit no actions and work through
 * the state storage and the analytics helper instead. The ID built from a view's page and view IDs
 * ties actions, requests and stored state together.
 */
import { combineEpics, mapResult, StateType } from 'lumtor-store-app-kit';
import { getOrderLineDecoratorsMap, getTileAnalyticsContexts } from 'lumtor-store-basket';
import { parseResponse } from 'lumtor-store-core';
import { filter, ignoreElements, map, merge, mergeMap, Subject, takeUntil, tap } from 'rxjs';
import { trackComponentView } from '../analytics';
import { ComponentExpressionPaths, processPageData } from '../data';
import { isSellingUnitTile, PageDocumentSchema } from '../document';
import { shareEqualParts } from '../expressions';
import type { PageEpic } from './dependencies';
import { pagePlatformSlice, pageViewIDOf } from './pagePlatformSlice';
import {
  pageLoaded,
  processSuspenseResponseEpic,
  retrieveSuspenseComponentEpic,
} from './suspenseEpics';

const { actions } = pagePlatformSlice;

/**
 * Fetches of one page view run side by side, so that a stream of refetches (the basket's footer)
 * still shows something. The first result of a newer one cancels all older ones.
 */
export const retrieveLumtorPageDataEpic: PageEpic = (action$, state$, dependencies) => {
  const settled$ = new Subject<{ pageViewID: string; order: number }>();

  return action$.pipe(
    filter(actions.retrieveLumtorPageData.match),
    mergeMap(({ payload: { requestParams, ...view } }, order) => {
      const pageViewID = pageViewIDOf(view);
      // With requests 0, 1 and 2 of a view in flight, a result for 1 ends 0 but leaves 2 free to
      // replace it. The numbers run across all views, hence the check on the view ID.
      const overtaken$ = settled$.pipe(
        filter((other) => other.pageViewID === pageViewID && other.order > order),
      );
      const unmounted$ = action$.pipe(
        filter(actions.pageUnmount.match),
        filter(({ payload }) => pageViewIDOf(payload) === pageViewID),
      );

      return dependencies.lumtorPageRepositoryProvider.lumtorPageRepository
        .retrieveLumtorPageData(view.pageId, requestParams)
        .pipe(
          parseResponse(PageDocumentSchema, 'GET pages'),
          map((page) => {
            // Read when the response arrives, not when the request starts, so that slot content
            // loaded in the meantime is taken into account.
            const { pagesState, suspenseComponents } = state$.value.pagePlatformState;
            const shown = pagesState[pageViewID];
            return processPageData(
              // What a refetch leaves as it was neither re-renders nor counts as seen again.
              shown?.type === StateType.Success ? shareEqualParts(page, shown.data.page) : page,
              new ComponentExpressionPaths(),
              new ComponentExpressionPaths(),
              suspenseComponents,
            );
          }),
          mapResult(
            (data) => pageLoaded(view, data),
            ({ message, kind }) =>
              actions.retrieveLumtorPageDataFailure({ ...view, errorMessage: message, kind }),
          ),
          takeUntil(merge(overtaken$, unmounted$)),
          tap(() => settled$.next({ pageViewID, order })),
        );
    }),
  );
};

/**
 * An unmount with keepsState leaves the storage alone, but still cancels the fetches of the view,
 * since the fetch epic doesn't look at that flag.
 */
export const onPageUnmountEpic: PageEpic = (action$, _state$, { stateStorage }) =>
  action$.pipe(
    filter(actions.pageUnmount.match),
    filter(({ payload }) => !payload.keepsState),
    tap(({ payload }) => stateStorage.remove(pageViewIDOf(payload))),
    ignoreElements(),
  );

/**
 * Impressions reported while the view lacks focus are dropped, not saved up until it gains focus.
 */
const trackImpressionsEpic: PageEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(actions.onVisiblePageComponentsChanged.match),
    map(({ payload }) => payload),
    filter((view) => state$.value.pagePlatformState.focusState[pageViewIDOf(view)] === true),
    tap(({ visibleItems, parentAnalytics, expressionsParserContext }) => {
      const decorators = getOrderLineDecoratorsMap(state$.value.cartState.legacyCart ?? {});
      for (const component of visibleItems) {
        // This skips the whole component, so a selling unit tile without a context list of its own
        // isn't tracked by its unit's contexts either.
        if (!Array.isArray(component.analytics?.contexts)) continue;
        const unit = isSellingUnitTile(component) ? component.content.sellingUnit : undefined;
        // The contexts run from the outside in: the parents', the component's own, then those
        // derived from the unit and its decorators in the cart.
        const contexts = [
          ...parentAnalytics,
          ...component.analytics.contexts,
          ...(unit ? getTileAnalyticsContexts(unit, decorators[unit.id]) : []),
        ];
        trackComponentView(analyticsHelper, contexts, expressionsParserContext);
      }
    }),
    ignoreElements(),
  );

export const createPagePlatformEpic = (): PageEpic =>
  combineEpics(
    retrieveLumtorPageDataEpic,
    retrieveSuspenseComponentEpic,
    processSuspenseResponseEpic,
    onPageUnmountEpic,
    trackImpressionsEpic,
  );
