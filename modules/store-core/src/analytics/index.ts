export { FirebaseAnalyticsHelper, type FirebaseEvent } from './FirebaseAnalyticsHelper';
