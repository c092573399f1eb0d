import { createEvents, message } from 'lumtor-store-core';
import { bridge } from 'lumtor-store-platform';

const events = createEvents(
  bridge,
  { name: 'BasketApi', identifier: 'basketapi' },
  {
    /** The payload of these two is the view id. */
    onBasketAppear: message<string>(),
    onBasketDisappear: message<string>(),
    /** The payload is the message to show. */
    onMinimumOrderValueError: message<string>(),
    /** The payload is the delivery id. */
    openDeliveryDetail: message<string>(),
    openSlotSelector: message<void>(),
    startCheckout: message<void>(),
  },
);

export type BasketEvents = typeof events;

export const BasketApi = { events: (): BasketEvents => events };
