export { pagePlatformDependencies } from './dependencies';
export { createPagePlatformEpic, onPageUnmountEpic, retrieveLumtorPageDataEpic } from './pageEpics';
export {
  createSelectPageAnalyticsContext,
  createSelectPageScreenState,
  pagePlatformSelectors,
  useUnavailabilityState,
} from './pagePlatformSelectors';
export {
  ActionType,
  createPageViewID,
  type PagePlatformState,
  type PageScreenState,
  type PageView,
  pagePlatformSlice,
} from './pagePlatformSlice';
export { processSuspenseResponseEpic, retrieveSuspenseComponentEpic } from './suspenseEpics';
