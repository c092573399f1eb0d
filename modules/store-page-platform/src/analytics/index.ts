export { PageAnalyticsHelper } from './PageAnalyticsHelper';
export {
  buildAnalyticsEvents,
  getGenericActionEventsSetup,
  trackComponentView,
  triggerUnavailabilityChangeAnalyticsEvent,
} from './pageEvents';
export {
  ANALYTICS_VIEW_TRACKING_DEBOUNCE,
  createVisiblePageComponentsObservable,
  type VisibleComponent,
  type VisibleItemsReport,
} from './visibleComponents';
