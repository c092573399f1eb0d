/** A whole cart for the local service's `POST /_control/cart`. */
export interface CartSeed {
  quantities?: Record<string, number>;
  recipes?: string[];
  slot_id?: string;
  /** Already ordered for that slot. */
  ordered?: Record<string, number>;
}

export const readyForCheckout: CartSeed = {
  quantities: { apples: 2, milk: 3, cheese: 1, bread: 2, 'olive-oil': 1, coffee: 1, water: 6 },
  slot_id: 'slot-1-14',
};
