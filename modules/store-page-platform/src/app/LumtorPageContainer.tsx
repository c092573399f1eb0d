import { StateType, TabContext } from 'lumtor-store-app-kit';
import { isFeatureEnabled } from 'lumtor-store-core';
import { ErrorBoundary, useLatestCallback } from 'lumtor-store-design-system';
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { shallowEqual } from 'react-redux';
import { type PageContext, PageContextProvider, type ScrollDirection } from '../context';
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

interface Props
  extends Omit<LumtorPageAppProps, 'basketPosition' | 'usePageIsFocusedDependencies'>,
    Pick<PageContext, 'analyticsHelper' | 'pageIsFocused'> {
  globalPageStateRepository: GlobalPageStateRepository;
}

const usePageExpressionParser = (
  globalStateRepository: GlobalPageStateRepository,
  clientExpressionsEnabled: boolean,
) => {
  const { width, height } = useWindowDimensions();
  const safeAreaInsets = useDebouncedSafeAreaInsets();

  const isOpen = useRef(false);
  useLayoutEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return useMemo(
    () =>
      createPageExpressionParser(
        {
          screenSize: { width, height },
          safeAreaInsets,
          globalStateRepository,
          persistedStateRepository: PersistedPageStateRepositoryInstance,
          isPageOpen: () => isOpen.current,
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
  keepsState,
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
  const dismiss = useLatestCallback(() => props.onPageDismiss?.());
  const onScrollDirectionChange = useLatestCallback((direction: ScrollDirection) =>
    props.onScrollDirectionChange?.(direction),
  );

  const view = useMemo(() => ({ pageId, viewId }), [pageId, viewId]);
  const page = usePageState(view, requestParams, pageIsFocused, keepsState);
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

  const reportLoad = useLatestCallback((type: StateType) => {
    if (type === StateType.Success) props.onPageLoadSuccess?.();
    if (type === StateType.Error) props.onPageLoadError?.();
  });
  useEffect(() => reportLoad(state.type), [reportLoad, state.type]);

  const pageContext = useStableValue<PageContext>(
    {
      presentationMode,
      featureFlags,
      errorStyle,
      showLoadingIndicator,
      analyticsHelper,
      tileImageAnimator,
      pageIsFocused,
      parsePageExpressionInContext,
      onZMLAction,
      onVisibleItemsChanged,
      onPageDismiss: props.onPageDismiss && dismiss,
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
