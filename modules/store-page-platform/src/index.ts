export {
  ANALYTICS_VIEW_TRACKING_DEBOUNCE,
  createVisiblePageComponentsObservable,
  getGenericActionEventsSetup,
  PageAnalyticsHelper,
} from './analytics';
export { LumtorPageApp, LumtorPageApp as default, type LumtorPageAppProps } from './app';
export type { PageErrorStyle, PresentationMode, ScrollDirection } from './context';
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
  type PageRequestParams,
} from './document';
export {
  createPageExpressionParser,
  evaluateExpressionsInAnalyticsContexts,
  getPageBodyExpressionContext,
  replaceExpressionsInComponent,
} from './expressions';
export {
  type PageIsFocusedDependencies,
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
  type PageHostState,
  type PagePlatformDependencies,
  type PagePlatformState,
  pagePlatformDependencies,
  pagePlatformSelectors,
  pagePlatformSlice,
} from './state';
export { defaultStateStorage, GlobalPageStateRepository, ObservableStateStorage } from './stores';
