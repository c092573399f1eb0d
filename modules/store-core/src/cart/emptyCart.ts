import type { Cart } from '../markup';

/** A new record each time: the published cart is changed in place. */
export const emptyCart = (): Cart => ({
  sellingUnits: {},
  sellingUnitsTotalPrice: 0,
  checkoutTotalPrice: 0,
  generatedAt: 0,
});
