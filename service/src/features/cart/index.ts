import * as v from 'valibot';
import {
  type ApiRequest,
  count,
  type Feature,
  isRecord,
  nonBlank,
  route,
  toCamelCase,
} from '../../http';
import { requireProduct } from '../products';
import { cartResponse, changeQuantity, getCart } from './cart';
import { deliverySlots } from './deliverySlots';

export { cartResponse, changeQuantity, deliverySlots, getCart };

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
const Modification = v.lazy((input) =>
  isRecord(input) && 'operations' in input ? Operations : Quantity,
);

/** Applies a list of operations, or sets one product to an absolute quantity. */
function modifyCart(request: ApiRequest<v.InferOutput<typeof Modification>>) {
  const { body } = request;
  const cart = getCart(request);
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
            change: body.quantity - (cart.get(body.selling_unit_id)?.quantity ?? 0),
            details: [],
          },
        ];
  // All or nothing: an unknown product must not leave half of the list applied.
  for (const { id } of changes) requireProduct(id);
  for (const { id, change, details } of changes) changeQuantity(cart, id, change, details);
  return {
    actionType: 'SET_CART',
    cart: cartResponse(request),
    ...(body.operation_id !== undefined && { operationId: body.operation_id }),
  };
}

function clearCart(request: ApiRequest) {
  getCart(request).clear();
  const { body } = request;
  const operationId = isRecord(body) ? body.operation_id : undefined;
  return { actionType: 'SET_CART', cart: cartResponse(request), operationId };
}

export const cartFeature: Feature = {
  routes: [
    route('POST api/zml-actions/cart/modify', { body: Modification }, modifyCart),
    route('POST api/zml-actions/cart/clear', {}, clearCart),
    route('GET api/cart', {}, cartResponse),
    route('GET api/delivery-slots', {}, ({ now }) => deliverySlots(now())),
  ],
};
