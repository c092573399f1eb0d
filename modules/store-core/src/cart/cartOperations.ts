/*
 * Derives new carts from old ones without changing their input. `applyOperations` runs through the
 * operations with a copy of the units and running totals. The other two functions work as a pair:
 * one expresses the change between two carts as free operations plus total deltas, the other
 * replays that on any cart. The cart state uses the pair to carry over optimistic host updates
 * and, with the carts swapped, to undo a refused change.
 */
import {
  AvailabilityStatusType,
  type Cart,
  type CartOperation,
  CartOperationType,
  type CartSellingUnit,
} from '../markup';
import { getSellingUnitUpdatedContextDetails } from './sellingUnitContexts';

/**
 * A Map, since a plain object would also find inherited keys for a type such as 'constructor'.
 */
const signs = new Map<string, 1 | -1>([
  [CartOperationType.Add, 1],
  [CartOperationType.Remove, -1],
]);

/**
 * `Number.isFinite` does not convert its argument, so the string '1' is rejected along with NaN
 * and Infinity. Zero is allowed: differences use it as their price.
 */
const isAmount = (value: number) => Number.isFinite(value) && value >= 0;

/** Operations come from server markup; invalid ones are skipped. */
const isApplicable = (operation: CartOperation, unit?: CartSellingUnit) =>
  isAmount(operation.quantity) &&
  isAmount(operation.sellingUnitPrice) &&
  (operation.type === CartOperationType.Add || unit !== undefined);

const withQuantityChange = (
  { quantity, availabilityStatus, contexts }: CartSellingUnit,
  change: number,
  details: CartOperation['contexts'],
): CartSellingUnit => {
  // An empty or missing list leaves out the `contexts` field altogether, instead of setting it to
  // undefined.
  const changedContexts = getSellingUnitUpdatedContextDetails(change, details, { contexts });
  return {
    quantity: quantity + change,
    availabilityStatus,
    ...(changedContexts?.length && { contexts: changedContexts }),
  };
};

/**
 * Predicts the server's cart after the operations. Removing more units than the cart holds still
 * subtracts the price of all of them.
 */
export const applyOperations = (cart: Cart, operations: readonly CartOperation[]): Cart => {
  // A shallow copy: untouched units keep their reference, which lets `deepMergeObservable` skip
  // them.
  const sellingUnits = { ...cart.sellingUnits };
  let { checkoutTotalPrice, sellingUnitsTotalPrice } = cart;

  for (const operation of operations) {
    const { sellingUnitId: id, sellingUnitPrice, deposit = 0, contexts } = operation;
    // An id such as 'constructor' would otherwise find a member of Object.prototype.
    const current = Object.hasOwn(sellingUnits, id) ? sellingUnits[id] : undefined;
    const sign = signs.get(operation.type);
    if (!sign || !isApplicable(operation, current)) continue;

    const change = sign * operation.quantity;
    const unit = withQuantityChange(
      current ?? { quantity: 0, availabilityStatus: { type: AvailabilityStatusType.Available } },
      change,
      contexts,
    );
    if (unit.quantity > 0) sellingUnits[id] = unit;
    else delete sellingUnits[id];

    // Clamped after each operation, not at the end: from 100, removing 2 at 100 and then adding 1
    // gives 0, then 100.
    sellingUnitsTotalPrice = Math.max(sellingUnitsTotalPrice + change * sellingUnitPrice, 0);
    if (typeof checkoutTotalPrice === 'number') {
      const checkoutChange = change * (sellingUnitPrice + deposit);
      checkoutTotalPrice = Math.max(checkoutTotalPrice + checkoutChange, 0);
    }
  }

  return { ...cart, sellingUnits, sellingUnitsTotalPrice, checkoutTotalPrice };
};

export interface CartDifference {
  /** All priced at 0; the two fields below carry the change in totals. */
  operations: CartOperation[];
  /**
   * Next minus previous, so negative when the total falls.
   */
  sellingUnitsTotalPriceDifference: number;
  checkoutTotalPriceDifference: number;
}

/** The difference between two consecutive carts from the host. */
export const calculateCartDifference = (previous: Cart, next: Cart): CartDifference => {
  // The ids of both carts, so that units which vanished or are new count too, with 0 on the side
  // that lacks them.
  const ids = Object.keys({ ...previous.sellingUnits, ...next.sellingUnits });
  const operations = ids.flatMap((sellingUnitId): CartOperation[] => {
    const change =
      (next.sellingUnits[sellingUnitId]?.quantity ?? 0) -
      (previous.sellingUnits[sellingUnitId]?.quantity ?? 0);
    if (change === 0) return [];
    const type = change > 0 ? CartOperationType.Add : CartOperationType.Remove;
    // The sign moves into `type`, because `applyOperations` skips negative quantities.
    return [{ type, sellingUnitId, quantity: Math.abs(change), sellingUnitPrice: 0, deposit: 0 }];
  });
  return {
    operations,
    sellingUnitsTotalPriceDifference: next.sellingUnitsTotalPrice - previous.sellingUnitsTotalPrice,
    checkoutTotalPriceDifference:
      (next.checkoutTotalPrice ?? 0) - (previous.checkoutTotalPrice ?? 0),
  };
};

/** Changes only quantities and totals; availability and contexts are kept. */
export const updateCartBasedOnDifference = (cart: Cart, difference: CartDifference): Cart => ({
  ...applyOperations(cart, difference.operations),
  sellingUnitsTotalPrice: cart.sellingUnitsTotalPrice + difference.sellingUnitsTotalPriceDifference,
  checkoutTotalPrice:
    typeof cart.checkoutTotalPrice === 'number'
      ? cart.checkoutTotalPrice + difference.checkoutTotalPriceDifference
      : undefined,
});
