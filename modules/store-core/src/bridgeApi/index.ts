export { CoreApi, type FirebaseAnalyticsEvent } from './CoreApi';
export { createEvents, type Events } from './createEvents';
export { createRequests, type Requests } from './createRequests';
export { EnNavigationApi } from './EnNavigationApi';
export { LocaleApi } from './LocaleApi';
export { LocaleApiRequestsProxyImpl } from './LocaleApiRequestsProxyImpl';
export { message, messageName, messageOfFields } from './message';
export { SessionApi } from './SessionApi';
export { SessionApiRequestsProxyImpl } from './SessionApiRequestsProxyImpl';
