/*
 * Declares the cart's routes and the changes behind them. A change such as modifyCart or
 * chooseSlot checks its input, alters the customer's cart in place and returns nothing. The
 * wrappers asAction and withDetails run such a change and then build the response from the updated
 * cart, so one change can serve both pages and the host.
 */
import * as v from 'valibot';
import {
  type ApiRequest,
  count,
  type Feature,
  invalidData,
  isRecord,
  nonBlank,
  route,
  toCamelCase,
} from '../../http';
import { requireProduct } from '../products';
import { addFreeUnits, changeQuantity, clearCart, getCart, selectSlot } from './cart';
import { deliverySlots } from './deliveries';
import { footerPage } from './footerPage';
import { orderLines } from './priceCart';
import { cartDetails, cartResponse } from './responses';
import { registerSeedRoute } from './seed';

export { getOngoingDeliveries, type OngoingDelivery, placeOrder } from './deliveries';
export { type OrderLine, priceCart } from './priceCart';
export { toOrderLineResponse } from './responses';
export {
  addFreeUnits,
  cartDetails,
  cartResponse,
  changeQuantity,
  clearCart,
  deliverySlots,
  getCart,
};

/**
 * The direction is in the type, not in the sign of the quantity. A price sent by the client is not
 * part of the schema and is never used.
 */
const Operation = v.object({
  type: v.picklist(['ADD', 'REMOVE']),
  selling_unit_id: nonBlank,
  quantity: count,
  contexts: v.optional(v.array(v.unknown())),
});

const Operations = v.object({ operation_id: v.optional(nonBlank), operations: v.array(Operation) });
const Quantity = v.object({
  operation_id: v.optional(nonBlank),
  selling_unit_id: nonBlank,
  quantity: count,
});
/**
 * Choosing by the presence of the key means that errors concern the shape the client meant. A body
 * with both shapes counts as a list, and one that is no object is refused by Quantity.
 */
const Modification = v.lazy((input) =>
  isRecord(input) && 'operations' in input ? Operations : Quantity,
);

/** Applies a list of operations, or sets one product to an absolute quantity. */
function modifyCart(request: ApiRequest<v.InferOutput<typeof Modification>>): void {
  const { body } = request;
  const cart = getCart(request);
  // Both shapes become relative changes. Setting 4 with 1 in the cart gives +3, and setting 0
  // gives -1. Contexts are converted to camel case because the cart looks for recipeId in them.
  const changes =
    'operations' in body
      ? body.operations.map(({ type, selling_unit_id, quantity, contexts = [] }) => ({
          id: selling_unit_id,
          change: type === 'ADD' ? quantity : -quantity,
          details: contexts.map(toCamelCase),
        }))
      : [
          {
            id: body.selling_unit_id,
            change: body.quantity - (cart.units.get(body.selling_unit_id)?.quantity ?? 0),
            details: [],
          },
        ];
  // All or nothing: an unknown product must not leave half of the list applied.
  for (const { id } of changes) requireProduct(id);
  // Applied in order, so a product may occur more than once. The last one decides which
  // promotion's progress is reported.
  for (const { id, change, details } of changes) changeQuantity(cart, id, change, details);
}

/** Ids that are no longer in the cart are ignored. */
function removeLines(request: ApiRequest<{ line_ids: string[] }>): void {
  const cart = getCart(request);
  // The lines are worked out before anything changes, so removing one does not affect which others
  // are found.
  const lines = orderLines(cart).filter(({ id }) => request.body.line_ids.includes(id));
  // Passing the line's own contexts takes the units from the matching entry. Without them, loose
  // units of the same article would go before a recipe's.
  for (const { product, quantity, contexts } of lines.flatMap(({ articles }) => articles)) {
    changeQuantity(cart, product.id, -quantity, contexts);
  }
}

function chooseSlot(request: ApiRequest<{ slot_id: string }>): void {
  const slot = deliverySlots(request).find(({ slotId }) => slotId === request.body.slot_id);
  // An unknown slot and a full one are refused alike, before the cart is touched, so an earlier
  // choice stays.
  if (!slot?.isAvailable) throw invalidData(['slot_id'], 'The slot is not available');
  selectSlot(getCart(request), slot.slotId);
}

/** For pages: responds with the new cart, and has the host reload its own. */
const asAction =
  <Body>(change: (request: ApiRequest<Body>) => void) =>
  (request: ApiRequest<Body>) => {
    // Has to come first, because the response is read from the cart that it alters. If it throws,
    // no cart is sent.
    change(request);
    return {
      actionType: 'SET_CART',
      cart: cartResponse(request),
      operationId: isRecord(request.body) ? request.body.operation_id : undefined,
      onNext: { actionType: 'EVENT', action: { type: 'REFRESH', source: 'CART' } },
    };
  };

/** For the host: responds with the new cart's details. */
const withDetails =
  <Body>(change: (request: ApiRequest<Body>) => void) =>
  (request: ApiRequest<Body>) => {
    change(request);
    return cartDetails(request);
  };

/**
 * The two modify routes accept the same bodies and apply the same change. They differ only in what
 * they respond with.
 */
export const cartFeature: Feature = {
  routes: [
    route('POST api/zml-actions/cart/modify', { body: Modification }, asAction(modifyCart)),
    route('POST api/zml-actions/cart/clear', {}, asAction(clearCart)),
    route('GET api/cart', {}, cartResponse),
    route('GET api/cart/details', {}, cartDetails),
    route('POST api/cart/modify', { body: Modification }, withDetails(modifyCart)),
    route(
      'POST api/cart/remove-lines',
      { body: v.object({ line_ids: v.array(nonBlank) }) },
      withDetails(removeLines),
    ),
    route('POST api/cart/slot', { body: v.object({ slot_id: nonBlank }) }, withDetails(chooseSlot)),
    route('GET api/delivery-slots', {}, deliverySlots),
    route('GET api/pages/basket-footer-section-root', {}, footerPage),
  ],
  register: registerSeedRoute,
};
