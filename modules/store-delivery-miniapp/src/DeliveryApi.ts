import type { Module } from 'lumtor-store-app-kit';
import { createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';
import type { DeliveryInitState } from './launchProperties';
import type { Id, Runner } from './repositories';

export const CHECKOUT_CONFIG_URL = 'tips/%s/payment/checkout';

export type DismissResult =
  { toastMessage?: string } | { feedbackResolution: string; reportId: Id };

interface DeliveryDismissData {
  viewId: unknown;
  /** The same for every launch state. */
  state: DeliveryInitState.DeliveryFeedback;
  resultData?: DismissResult;
}

interface DeliveryCheckoutData {
  /** Relative to the API root. */
  checkoutConfigUrl: string;
  consumer: Module;
  consumerData: Runner;
}

/** Closes the mini-app. Only the first call of a mount reaches the host. */
export type OnClose = (resultData?: DismissResult) => void;

const events = createEvents(
  bridge,
  { name: 'DeliveryApi', identifier: 'deliveryapi' },
  {
    onCheckoutSuccess: message<void>(),
    onDismiss: message<DeliveryDismissData>(),
    onOpenCheckout: message<DeliveryCheckoutData>(),
  },
);

type DeliveryEvents = typeof events;

export const DeliveryApi = { events: (): DeliveryEvents => events };
