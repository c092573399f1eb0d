export {
  generateUnavailableContext,
  getAddProductAnalyticEvent,
  getOpenProductAnalyticEvent,
  getRemoveProductAnalyticEvent,
  getTileAnalyticsContexts,
} from './tileAnalytics';
export { useUnavailabilityState } from './useUnavailabilityState';
