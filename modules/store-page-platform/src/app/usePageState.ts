import { StateType } from 'lumtor-store-app-kit';
import { ErrorStateKind, LumtorError, reportError } from 'lumtor-store-core';
import { useLatestCallback } from 'lumtor-store-design-system';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { type Observable, take } from 'rxjs';
import type { PageRequestParams } from '../document';
import {
  createSelectPageAnalyticsContext,
  createSelectPageScreenState,
  type PageView,
  pagePlatformSlice,
} from '../state';

const { actions } = pagePlatformSlice;

/** Binds a page view to the store: fetches it, and reports its focus and its unmount. */
export const usePageState = (
  view: PageView,
  requestParams: PageRequestParams,
  pageIsFocused: Observable<boolean>,
  keepsState?: boolean,
) => {
  const dispatch = useDispatch();
  const selectors = useMemo(() => {
    const state = createSelectPageScreenState(view.pageId, view.viewId);
    return { state, analyticsContexts: createSelectPageAnalyticsContext(view.pageId, state) };
  }, [view]);
  const state = useSelector(selectors.state);
  const analyticsContexts = useSelector(selectors.analyticsContexts);

  const retrieve = useCallback(() => {
    dispatch(actions.retrieveLumtorPageData({ ...view, requestParams }));
  }, [dispatch, view, requestParams]);
  useEffect(retrieve, [retrieve]);

  const reportFocus = useCallback(
    (focused: boolean) => dispatch(actions.onPageFocusChanged({ ...view, focused })),
    [dispatch, view],
  );
  useEffect(() => {
    const subscription = pageIsFocused.subscribe(reportFocus);
    return () => subscription.unsubscribe();
  }, [pageIsFocused, reportFocus]);

  const reportUnmount = useLatestCallback((unmounted: PageView) => {
    dispatch(actions.pageUnmount({ ...unmounted, keepsState }));
  });
  useEffect(() => () => reportUnmount(view), [reportUnmount, view]);

  const failedState = useRef<unknown>(undefined);
  /** Turns a render error into the page's error state. */
  const onRenderError = (error: unknown) => {
    // Several components can fail in the same render.
    if (failedState.current === state) return;
    failedState.current = state;
    reportError(error, `Page "${view.pageId}" could not be rendered`);
    if (state.type === StateType.Error) return;

    // Its local state or a fetched slot may be the cause, so a retry starts without them.
    dispatch(actions.pageUnmount(view));
    pageIsFocused.pipe(take(1)).subscribe(reportFocus);
    dispatch(
      actions.retrieveLumtorPageDataFailure({
        ...view,
        errorMessage: LumtorError.generic.getMessage(),
        kind: ErrorStateKind.Default,
      }),
    );
  };

  return { state, analyticsContexts, retrieve, onRenderError };
};
