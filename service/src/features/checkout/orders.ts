import * as v from 'valibot';
import { type ApiRequest, commonErrors, defineErrors, nonBlank, route } from '../../http';
import type { Localized } from '../../language';
import { defineState } from '../../state';
import { deliverySlots, getCart, placeOrder, priceCart } from '../cart';
import {
  cancel,
  completePayment,
  createPayable,
  findPayable,
  getOwnPayables,
  initiatePayment,
  type Payable,
  requirePayable,
  voidOpenPayments,
} from '../payments';
import { inviteeSavings } from '../profile';
import { getDetours } from './scenario';

export const errors = defineErrors({ CART_HAS_ISSUES: 409 });

const AGE_RESOLVE_KEY = 'age-confirmed';

/** Savings in cents, by code. */
const coupons = new Map([
  ['WELCOME', 500],
  ['FRESH10', 1000],
]);

interface OrderDetails {
  slotId?: string;
  /** Before the coupon. */
  total: number;
  coupon?: { code: string; valid: boolean; savings: number };
}

const getDetails = defineState(() => new WeakMap<Payable, OrderDetails>());

const basketChanged: Localized = {
  de: 'Dein Warenkorb hat sich geändert. Bitte sieh ihn dir noch einmal an.',
  en: 'Your basket has changed. Please have another look at it.',
  fr: 'Votre panier a changé. Merci de le vérifier.',
  nl: 'Je mandje is veranderd. Kijk er nog even naar.',
};

const basketEmpty: Localized = {
  de: 'Dein Warenkorb ist leer.',
  en: 'Your basket is empty.',
  fr: 'Votre panier est vide.',
  nl: 'Je mandje is leeg.',
};

const cartHasIssues = ({ language }: ApiRequest, message: string, text = basketChanged) =>
  errors.CART_HAS_ISSUES(message, { localized_message: text[language] });

function requireOrder(request: ApiRequest, id: string | undefined) {
  const order = requirePayable(request, 'ORDER', id);
  return { order, details: getDetails(request).get(order) as OrderDetails };
}

/** Refuses an order that was cancelled, or is unpaid and no longer matches the cart. */
function requireCurrentOrder(request: ApiRequest, id: string | undefined) {
  const { details, order } = requireOrder(request, id);
  const isStale =
    priceCart(request).total !== details.total || getCart(request).slotId !== details.slotId;
  if (order.status === 'ABANDONED' || (order.status !== 'FINISHED' && isStale)) {
    throw cartHasIssues(request, 'The order is out of date');
  }
  return { details, order };
}

function checkoutInfo(request: ApiRequest, orderId: string) {
  const { details, order } = requireOrder(request, orderId);
  return {
    orderId,
    address: request.customer.address,
    couponCode: details.coupon,
    deliverySlots: deliverySlots(request).map((slot) => ({
      ...slot,
      selected: slot.slotId === details.slotId,
    })),
    totalPrice: order.amount,
  };
}

/** An unknown code takes the savings of an earlier one away. */
function redeem(request: ApiRequest, order: Payable, code: string): void {
  const { details } = requireOrder(request, order.id);
  const value = coupons.get(code.toUpperCase()) ?? inviteeSavings(request, code);
  const savings = Math.min(value, details.total);
  details.coupon = { code, valid: savings > 0, savings };
  order.amount = details.total - savings;
}

const ageUnconfirmed = () =>
  errors.CART_HAS_ISSUES('The customer must confirm their age', {
    type: 'LEGACY_ALCOHOL_AGE_VERIFICATION_REQUIRED',
    resolve_key: AGE_RESOLVE_KEY,
  });

const Start = v.object({
  mts: v.optional(v.number()),
  oos_article_ids: v.optional(v.array(v.string())),
  resolve_key: v.optional(v.string()),
  state_token: v.optional(v.string()),
});

function start(request: ApiRequest<v.InferOutput<typeof Start>>) {
  const { lines, minimumOrderValue, subtotal, total } = priceCart(request);
  if (lines.length === 0) throw cartHasIssues(request, 'The cart is empty', basketEmpty);
  if (subtotal === 0 || subtotal < minimumOrderValue) {
    throw cartHasIssues(request, 'The cart is below the minimum order value');
  }
  const asksAge =
    getDetours(request).ageCheck ||
    lines.some(({ articles }) => articles.some(({ product }) => product.hasAlcohol));
  if (asksAge && request.body.resolve_key !== AGE_RESOLVE_KEY) throw ageUnconfirmed();

  const earlierOrders = getOwnPayables(request, 'ORDER');
  for (const earlier of earlierOrders) {
    if (earlier.status === 'FINISHED') continue;
    voidOpenPayments(request, earlier);
    earlier.status = 'ABANDONED';
  }

  const { customer, state } = request;
  const { slotId } = getCart(request);
  const order = createPayable(request, {
    kind: 'ORDER',
    amount: total,
    cart: priceCart(request),
    // With the charge, not the confirmation: that request may never come.
    onPaid: () => {
      getCart({ customer, state }).slotId = slotId;
      order.deliveryId = placeOrder({ customer, state }).deliveryId;
      Object.assign(getDetours({ customer, state }), { ageCheck: false, upsell: false });
    },
  });
  getDetails(request).set(order, { slotId, total });
  const latest = earlierOrders.at(-1);
  const unusedCoupon =
    latest?.status === 'ABANDONED' ? getDetails(request).get(latest)?.coupon : undefined;
  if (unusedCoupon) redeem(request, order, unusedCoupon.code);
  return checkoutInfo(request, order.id);
}

// "transaction_id" carries the order id in these bodies.
const OrderReference = v.object({ transaction_id: nonBlank });
const Coupon = v.object({ ...OrderReference.entries, coupon_code: v.string() });
const Initiation = v.object({ order_id: nonBlank, app_return_url: nonBlank });
export const Completion = v.object({
  order_id: nonBlank,
  payment_id: nonBlank,
  query_string: v.string(),
});

function setCoupon(request: ApiRequest<v.InferOutput<typeof Coupon>>) {
  const { coupon_code: code, transaction_id } = request.body;
  const { order } = requireCurrentOrder(request, transaction_id);
  redeem(request, order, code);
  return checkoutInfo(request, order.id);
}

function confirm(request: ApiRequest) {
  const { details, order } = requireOrder(request, request.params.id);
  if (order.status !== 'FINISHED') throw commonErrors.CONFLICT('The order is not paid');
  return {
    deliverySlot: deliverySlots(request).find(({ slotId }) => slotId === details.slotId),
    analytics: {
      firebaseAnalytics: {
        eventName: 'purchase',
        payload: { currency: 'EUR', transactionId: order.id, value: order.amount / 100 },
      },
    },
  };
}

/** Offers the upsell once, so that the customer's next attempt reaches the checkout. */
function checkUpsell(request: ApiRequest) {
  const detours = getDetours(request);
  if (!detours.upsell) return { type: 'NO_UPSELL' };
  detours.upsell = false;
  return { type: 'ZML_ACTION', payload: { actionType: 'OPEN', target: 'page/offers' } };
}

export const orderRoutes = [
  route(
    'POST api/pages/task/pre-checkout-upsell-check',
    { body: v.object({ payload: Start }) },
    checkUpsell,
  ),
  route('POST api/cart/checkout/start', { body: Start }, start),
  route('POST api/cart/checkout/current', { body: OrderReference }, (request) => {
    if (getDetours(request).ageCheck) throw ageUnconfirmed();
    return checkoutInfo(
      request,
      requireCurrentOrder(request, request.body.transaction_id).order.id,
    );
  }),
  route('POST api/cart/checkout/set_coupon_code', { body: Coupon }, setCoupon),
  route('POST api/cart/checkout/initiate_payment', { body: Initiation }, (request) => {
    const { app_return_url, order_id } = request.body;
    const { details, order } = requireCurrentOrder(request, order_id);
    if (!details.slotId) throw cartHasIssues(request, 'The order has no delivery slot');
    return initiatePayment(request, order, app_return_url);
  }),
  route('POST api/cart/checkout/complete-payment', { body: Completion }, (request) =>
    completePayment(request, requireOrder(request, request.body.order_id).order, request.body),
  ),
  route('POST api/cart/checkout/order/:id/confirm', {}, confirm),
  // For the host's own page after the payment.
  route('GET api/cart/checkout/order/:id', {}, (request) => {
    const { details, order } = requireOrder(request, request.params.id);
    return {
      deliveryId: order.deliveryId,
      deliverySlot: deliverySlots(request).find(({ slotId }) => slotId === details.slotId),
      totalPrice: order.amount,
    };
  }),
  // A device may still know an order from before the service restarted.
  route('GET api/cart/checkout/order/:id/status', {}, (request) => ({
    checkoutStatus: findPayable(request, 'ORDER', request.params.id)?.status ?? 'UNKNOWN',
  })),
  route('POST api/cart/checkout/cancel', { body: OrderReference }, (request) =>
    cancel(request, requireOrder(request, request.body.transaction_id).order),
  ),
];
