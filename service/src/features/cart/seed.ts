import * as v from 'valibot';
import { count, type Feature, nonBlank, validate } from '../../http';
import { findRecipe, requireProduct } from '../products';
import { changeQuantity, clearCart, getCart, selectSlot } from './cart';
import { getOngoingDeliveries, placeOrder } from './deliveries';

const Quantities = v.record(nonBlank, count);

const Seed = v.object({
  customer_id: nonBlank,
  quantities: v.optional(Quantities, {}),
  recipes: v.optional(v.array(nonBlank), []),
  slot_id: v.optional(nonBlank),
  /** Already ordered for that slot. */
  ordered: v.optional(Quantities),
});

/** `POST /_control/cart` replaces a customer's cart, slot and ongoing deliveries. */
export const registerSeedRoute: NonNullable<Feature['register']> = (app, { state }) => {
  app.post('/_control/cart', async ({ body }) => {
    const seed = validate(Seed, body);
    const owner = { state, customer: { id: seed.customer_id } };
    const cart = getCart(owner);
    const add = (quantities: Record<string, number>) => {
      for (const [id, quantity] of Object.entries(quantities)) {
        changeQuantity(cart, requireProduct(id).id, quantity);
      }
    };

    clearCart(owner);
    getOngoingDeliveries(owner).length = 0;
    selectSlot(cart, seed.slot_id);
    if (seed.ordered) {
      add(seed.ordered);
      placeOrder(owner);
    }
    add(seed.quantities);
    for (const recipeId of seed.recipes) {
      for (const id of findRecipe(recipeId)?.productIds ?? []) {
        changeQuantity(cart, id, 1, [{ type: 'RECIPE', recipeId }]);
      }
    }
    cart.lastChange = undefined;
    return {};
  });
};
