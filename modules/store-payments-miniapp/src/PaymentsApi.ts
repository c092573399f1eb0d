import { createEvents, createRequests, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';
import type {
  CheckoutDismissData,
  CheckoutErrorData,
  CheckoutSuccessData,
  GenericCheckoutSuccessData,
} from './checkout/state/CheckoutEvent';

export enum NativeNavigationDestinationType {
  DeliveryDetails = 'DELIVERY_DETAILS',
}

const api = { name: 'PaymentsApi', identifier: 'paymentsapi' };

const events = createEvents(bridge, api, {
  /** A generic checkout was paid. The basket's success is `onCheckoutSuccess`. */
  checkoutSuccess: message<GenericCheckoutSuccessData>(),
  inAppBrowserStateChange: message<'OPEN' | 'CLOSED'>(),
  navigate: message<{ id: NativeNavigationDestinationType; data: Record<string, unknown> }>(),
  onCheckoutDismiss: message<CheckoutDismissData>(),
  onCheckoutError: message<CheckoutErrorData>(),
  onCheckoutSuccess: message<CheckoutSuccessData>(),
  onDismiss: message<void>(),
  /** True when the wallet's stack cannot go back, so the host's own back gesture may run. */
  onNavigationGestureSet: message<boolean>(),
  openTarget: message<string>(),
  openUrl: message<string>(),
});

const requests = createRequests(bridge, api, {
  checkoutStateData: message<void>(),
  hasOngoingGenericCheckout: message<void>(),
  resetCheckoutStateData: message<void>(),
});

export type PaymentsEvents = typeof events;
export type PaymentsRequests = typeof requests;

export const PaymentsApi = {
  events: (): PaymentsEvents => events,
  requests: (): PaymentsRequests => requests,
};

export const {
  emitCheckoutSuccess: emitGenericCheckoutSuccess,
  emitInAppBrowserStateChange,
  emitNavigate,
  emitOnCheckoutDismiss: emitCheckoutDismiss,
  emitOnCheckoutError: emitCheckoutError,
  emitOnCheckoutSuccess: emitCheckoutSuccess,
  emitOnDismiss: emitDismiss,
  emitOnNavigationGestureSet: emitNavigationGestureSet,
  emitOpenTarget,
  emitOpenUrl,
} = events;
