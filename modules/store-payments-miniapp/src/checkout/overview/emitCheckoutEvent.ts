/*
 * Passes a checkout event on to the host through the matching emitter, and closes the direct debit
 * performance measurement on the way. Both kinds of success finish the measurement and an error
 * resets it, in each case before the host hears of the outcome.
 */
import { AnalyticsHelper } from 'lumtor-store-app-kit';
import {
  emitCheckoutDismiss,
  emitCheckoutError,
  emitCheckoutSuccess,
  emitDismiss,
  emitGenericCheckoutSuccess,
  emitOpenUrl,
} from '../../PaymentsApi';
import { type CheckoutEvent, performanceDirectDebitSubject } from '../state/CheckoutEvent';

export const emitCheckoutEvent = (event: CheckoutEvent): void => {
  const analytics = AnalyticsHelper.getInstance();
  switch (event.type) {
    case 'checkoutSuccess':
      analytics.finishPerformanceTracking(performanceDirectDebitSubject);
      emitCheckoutSuccess(event.data);
      break;
    case 'genericCheckoutSuccess':
      analytics.finishPerformanceTracking(performanceDirectDebitSubject);
      emitGenericCheckoutSuccess(event.data);
      break;
    case 'checkoutError':
      analytics.resetPerformanceTracking(performanceDirectDebitSubject);
      emitCheckoutError(event.data);
      break;
    // Dismissals and `openUrl` leave the measurement as it is, since they say nothing about
    // whether a payment succeeded.
    case 'checkoutDismiss':
      emitCheckoutDismiss(event.data);
      break;
    case 'dismiss':
      emitDismiss();
      break;
    case 'openUrl':
      emitOpenUrl(event.url);
  }
};
