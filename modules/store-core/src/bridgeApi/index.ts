export { CoreApi, type FirebaseAnalyticsEvent } from './CoreApi';
export { createEvents } from './createEvents';
export { createRequests } from './createRequests';
export { EnNavigationApi } from './EnNavigationApi';
export { LocaleApi, LocaleApiRequestsProxyImpl } from './LocaleApi';
export { message, messageName, messageOfFields } from './message';
export { SessionApi, SessionApiRequestsProxyImpl } from './SessionApi';
