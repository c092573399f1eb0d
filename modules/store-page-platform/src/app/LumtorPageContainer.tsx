import { StateType, TabContext } from 'lumtor-store-app-kit';
import { isFeatureEnabled } from 'lumtor-store-core';
import { ErrorBoundary, useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { shallowEqual } from 'react-redux';
import { type PageContext, PageContextProvider } from '../context';
import type { AnalyticsContext } from '../document';
import { createPageExpressionParser } from '../expressions';
import { useDebouncedSafeAreaInsets, useStableValue } from '../hooks';
import { LumtorPageScreen } from '../screens';
import { type GlobalPageStateRepository, PersistedPageStateRepositoryInstance } from '../stores';
import type { LumtorPageAppProps } from './types';
import { usePageActions } from './usePageActions';
import { usePageState } from './usePageState';
import { usePageTransaction } from './usePageTransaction';
import { usePageVisibility } from './usePageVisibility';

type Props = Omit<LumtorPageAppProps, 'basketPosition' | 'usePageIsFocusedDependencies'> &
  Pick<PageContext, 'analyticsHelper' | 'globalPageStateRepository' | 'pageIsFocused'>;

/** Stable for as long as the callback is given at all. */
const useOptionalCallback = <Args extends unknown[]>(callback?: (...args: Args) => void) => {
  const latest = useLatestCallback((...args: Args) => callback?.(...args));
  return callback && latest;
};

const usePageExpressionParser = (
  globalStateRepository: GlobalPageStateRepository,
  clientExpressionsEnabled: boolean,
) => {
  const { width, height } = useWindowDimensions();
  const safeAreaInsets = useDebouncedSafeAreaInsets();
  return useMemo(
    () =>
      createPageExpressionParser(
        {
          screenSize: { width, height },
          safeAreaInsets,
          globalStateRepository,
          persistedStateRepository: PersistedPageStateRepositoryInstance,
        },
        clientExpressionsEnabled,
      ),
    [width, height, safeAreaInsets, globalStateRepository, clientExpressionsEnabled],
  );
};

export const LumtorPageContainer = ({
  pageId,
  viewId,
  presentationMode,
  errorStyle = 'DEFAULT',
  showLoadingIndicator = true,
  analyticsContexts: hostContexts = [],
  zmlActionDependencies,
  analyticsHelper,
  globalPageStateRepository,
  pageIsFocused,
  ...props
}: Props) => {
  // A change of the page context re-renders every tile, so equal props must not cause one.
  const requestParams = useStableValue(props.requestParams ?? {});
  const featureFlags = useStableValue(props.featureFlags ?? []);
  const onPageDismiss = useOptionalCallback(props.onPageDismiss);
  const onPageLoadError = useOptionalCallback(props.onPageLoadError);
  const onPageLoadSuccess = useOptionalCallback(props.onPageLoadSuccess);
  const onScrollDirectionChange = useOptionalCallback(props.onScrollDirectionChange);

  const view = useMemo(() => ({ pageId, viewId }), [pageId, viewId]);
  const page = usePageState(view, requestParams, pageIsFocused);
  const { state } = page;
  const transaction = usePageTransaction(pageId, state, pageIsFocused);

  const parentAnalyticsContexts = useRef<AnalyticsContext[]>([]);
  useLayoutEffect(() => {
    parentAnalyticsContexts.current = [...page.analyticsContexts, ...hostContexts];
  });
  // Before the effects of the page's views, which send its first events.
  useLayoutEffect(() => analyticsHelper.setTabContext(TabContext.Page), [analyticsHelper]);

  const parsePageExpressionInContext = usePageExpressionParser(
    globalPageStateRepository,
    isFeatureEnabled(featureFlags, 'ZPP_CLIENT_EXPRESSION'),
  );
  const parserContext = {
    parsePageExpressionInContext,
    pageInternalState: state.type === StateType.Success ? state.data.internalState : {},
  };

  const onZMLAction = usePageActions({
    viewId,
    zmlActionDependencies,
    analyticsHelper,
    parentAnalyticsContexts,
    parserContext,
  });
  const { onVisibleItemsChanged, tileImageAnimator } = usePageVisibility({
    view,
    pageIsFocused,
    parentAnalyticsContexts,
    parserContext,
  });

  useEffect(() => {
    if (state.type === StateType.Success) onPageLoadSuccess?.();
    if (state.type === StateType.Error) onPageLoadError?.();
  }, [state.type, onPageLoadSuccess, onPageLoadError]);

  const pageContext = useStableValue<PageContext>(
    {
      pageId,
      viewId,
      requestParams,
      presentationMode,
      featureFlags,
      errorStyle,
      showLoadingIndicator,
      analyticsHelper,
      globalPageStateRepository,
      tileImageAnimator,
      pageIsFocused,
      parsePageExpressionInContext,
      onZMLAction,
      onVisibleItemsChanged,
      onPageDismiss,
      onPageLoadError,
      onPageLoadSuccess,
      onScrollDirectionChange,
      parentAnalyticsContexts,
    },
    shallowEqual,
  );

  return (
    <PageContextProvider value={pageContext}>
      <ErrorBoundary onError={page.onRenderError} resetKey={state.type}>
        <LumtorPageScreen
          onErrorRetryPress={page.retrieve}
          onLayoutRendered={transaction.onPageRendered}
          onPullToRefresh={page.retrieve}
          onScrollEnd={transaction.onScrollEnd}
          onScrollStart={transaction.onScrollStart}
          pageDataState={state}
        />
      </ErrorBoundary>
    </PageContextProvider>
  );
};
