export { CoreApi, type FirebaseAnalyticsEvent } from './CoreApi';
export { createEvents, type Events } from './createEvents';
export { createRequests, type Requests } from './createRequests';
export { EnNavigationApi } from './EnNavigationApi';
export { LocaleApi, LocaleApiRequestsProxyImpl } from './LocaleApi';
export { message, messageName, messageOfFields } from './message';
export { SessionApi, SessionApiRequestsProxyImpl } from './SessionApi';
