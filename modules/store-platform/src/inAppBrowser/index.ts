export { inAppBrowser } from './inAppBrowser';
