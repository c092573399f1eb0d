/*
 * Defines the basket's launches and answers the messages that the basket sends. A launch can seed
 * the cart first, and its props are then read from that cart. Checkout runs from `startCheckout`
 * through saving the cart and checking the minimum order value to the cart's own `startCheckout`.
 * The same check serves as the `afterMount` step of one launch, where the root is there to receive
 * the event.
 */
import * as v from 'valibot';
import { nonEmptyString } from '../bridge';
import { type CartSeed, minimumOrderValue, readyForCheckout, subtotal } from '../cart';
import { formatPrice } from '../formatPrice';
import type { HostApi } from '../hostApi';
import type { Launch, MiniApp } from '../MiniApp';
import { focusedViewId } from '../navigation';
import { texts } from '../texts';

const root = 'VezoveZezudBasketMiniApp';

/** On for every customer of this host. */
const basketFlags = [
  'ADD_PRODUCT_TO_DELIVERY_CARD',
  'BASKET_PAYMENT_METHODS',
  'DISPLAY_VAT_NOTICE',
  'EXPERIMENTAL_ADD_PRODUCT_TO_DELIVERY',
].map((name) => ({ name }));

/**
 * `createHost` runs a launch's `prepare` before it asks for the props, so these values come from
 * the seeded cart.
 */
const props = (host: HostApi) => {
  const { ongoingDeliveries, isZeroOrderUser } = host.cart.get();
  const featureFlags = [...host.featureFlags(), ...basketFlags];
  return { featureFlags, ongoingDeliveries, isZeroOrderUser };
};

/** Tells the basket that it came into sight, or went out of it. */
export const emitBasketVisibility = (host: HostApi, viewId: string, isVisible: boolean) =>
  host.api('basketapi').emit(isVisible ? 'onBasketAppear' : 'onBasketDisappear', viewId);

/**
 * Without a seed there is no `prepare`, and the cart stays as it is. An empty object is still a
 * seed, which is how 'Empty basket' differs from 'Basket'.
 */
const launch = (title: string, seed?: CartSeed): Launch => ({
  root,
  title,
  tab: 'basket',
  props,
  prepare: seed && ((host) => host.cart.seed(seed)),
});

/** Returns whether the cart is below the minimum order value, and tells the basket if it is. */
const reportMinimumOrderValue = (host: HostApi): boolean => {
  const cart = host.cart.get();
  // In cents. With a minimum of 3500 and a subtotal of 3000, 500 is missing; a subtotal of exactly
  // 3500 leaves 0 and passes.
  const missing = minimumOrderValue(cart) - subtotal(cart);
  if (missing <= 0) return false;
  const { locale } = host.sessions.get();
  // The basket highlights the message up to its first number, so that one has no decimals.
  const minimum = formatPrice(minimumOrderValue(cart), locale, { hideZeroCents: true });
  // Some locales put a no-break space between the amount and the euro sign. `\s` matches that too,
  // so the minimum becomes one unbroken piece of text.
  const message = texts[locale].cart.belowMinimum(
    minimum.replace(/\s/g, ''),
    formatPrice(missing, locale),
  );
  host.api('basketapi').emit('onMinimumOrderValueError', message);
  return true;
};

export const basket: MiniApp = {
  title: 'Basket',
  launches: [
    launch('Basket'),
    launch('Empty basket', {}),
    launch('Basket with everything', {
      quantities: {
        yoghurt: 2,
        strawberries: 2,
        avocado: 3,
        chocolate: 1,
        cucumber: 2,
        pasta: 1,
        'tomato-sauce': 2,
        mozzarella: 1,
        water: 6,
        'orange-juice': 1,
        asparagus: 1,
      },
      recipes: ['salad', 'asparagus', 'sundae'],
      slot_id: 'slot-1-18',
    }),
    {
      ...launch('Basket below the minimum', {
        quantities: { bananas: 1, water: 2 },
        slot_id: 'slot-1-14',
      }),
      afterMount: reportMinimumOrderValue,
    },
    launch('Basket with unavailable articles', {
      quantities: { milk: 1, blueberries: 1, 'ice-cream': 1, asparagus: 2, cherries: 1 },
    }),
    launch('Basket added to a delivery', {
      quantities: { eggs: 1, milk: 1 },
      ordered: readyForCheckout.quantities,
      slot_id: 'slot-2-14',
    }),
    launch('Basket ready for checkout', readyForCheckout),
  ],

  connect(host) {
    const api = host.api('basketapi');
    api.on('openSlotSelector', v.unknown(), () => host.openPage({ kind: 'slots', details: {} }));
    api.on('openDeliveryDetail', nonEmptyString, (id) =>
      host.openLink(`deliveries-list/delivery-detail;id=${id}`),
    );

    // Shared by all calls of the handler below: a second tap during the save must not start a
    // second checkout.
    let isStarting = false;
    api.on('startCheckout', v.unknown(), async () => {
      if (isStarting) return;
      isStarting = true;
      // The checks below need the state after the wait, so both the focused view and the cart are
      // read only then.
      await host.cart.whenSaved();
      isStarting = false;
      // The customer may have left the basket while it was being saved.
      if (focusedViewId(host.shown.get()) !== 'basket') return;
      // True means that the basket has just been told what is missing, so the checkout must not
      // start as well.
      if (!reportMinimumOrderValue(host)) host.cart.startCheckout();
    });
  },
};
