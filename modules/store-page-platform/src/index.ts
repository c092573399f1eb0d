export {
  ANALYTICS_VIEW_TRACKING_DEBOUNCE,
  createVisiblePageComponentsObservable,
  getGenericActionEventsSetup,
  PageAnalyticsHelper,
} from './analytics';
export { LumtorPageApp, LumtorPageApp as default, useShoppingHost } from './app';
export {
  extractArticlesInPageComponent,
  extractPresentationalComponent,
  extractSellingUnitsInZML,
  getOrCreateInternalState,
  stringifiedArticlesInPageComponent,
  updateInternalState,
  updateStateBoundarySlice,
} from './data';
export {
  type AnalyticsContext,
  AnalyticsContextsSchema,
  type PageComponent,
  type PageDocument,
} from './document';
export {
  createPageExpressionParser,
  evaluateExpressionsInAnalyticsContexts,
  getPageBodyExpressionContext,
  replaceExpressionsInComponent,
} from './expressions';
export {
  useDebouncedSafeAreaInsets,
  useKeepAwake,
  useOnMount,
  useOnPageFocus,
  usePageIsFocused,
  useScrollDirectionChange,
  useUniqueState,
  useZMLActions,
} from './hooks';
export {
  LumtorPageRepositoryImpl,
  LumtorPageRepositoryProviderImpl,
  TaskRepository,
} from './repositories';
export {
  createPagePlatformEpic,
  type PagePlatformState,
  pagePlatformDependencies,
  pagePlatformSelectors,
  pagePlatformSlice,
} from './state';
export { defaultStateStorage, GlobalPageStateRepository, ObservableStateStorage } from './stores';
