import { type Cart, type CartOperation, CartOperationType } from '../markup';
import { applyOperations } from './applyOperations';

export interface CartDifference {
  /** Free of charge: the totals move by the two differences below. */
  operations: CartOperation[];
  sellingUnitsTotalPriceDifference: number;
  checkoutTotalPriceDifference: number;
}

/** What changed between two carts of the host. */
export const calculateCartDifference = (previous: Cart, next: Cart): CartDifference => {
  const ids = Object.keys({ ...previous.sellingUnits, ...next.sellingUnits });
  const operations = ids.flatMap((sellingUnitId): CartOperation[] => {
    const change =
      (next.sellingUnits[sellingUnitId]?.quantity ?? 0) -
      (previous.sellingUnits[sellingUnitId]?.quantity ?? 0);
    if (change === 0) return [];
    const type = change > 0 ? CartOperationType.Add : CartOperationType.Remove;
    return [{ type, sellingUnitId, quantity: Math.abs(change), sellingUnitPrice: 0, deposit: 0 }];
  });
  return {
    operations,
    sellingUnitsTotalPriceDifference: next.sellingUnitsTotalPrice - previous.sellingUnitsTotalPrice,
    checkoutTotalPriceDifference:
      (next.checkoutTotalPrice ?? 0) - (previous.checkoutTotalPrice ?? 0),
  };
};

/** Moves quantities and totals only: availability and contexts stay those of the cart. */
export const updateCartBasedOnDifference = (cart: Cart, difference: CartDifference): Cart => ({
  ...applyOperations(cart, difference.operations),
  sellingUnitsTotalPrice: cart.sellingUnitsTotalPrice + difference.sellingUnitsTotalPriceDifference,
  checkoutTotalPrice:
    typeof cart.checkoutTotalPrice === 'number'
      ? cart.checkoutTotalPrice + difference.checkoutTotalPriceDifference
      : undefined,
});
