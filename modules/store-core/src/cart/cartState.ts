import type { Cart, CartOperation } from '../markup';
import {
  applyOperations,
  type CartDifference,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartOperations';

export const emptyCart = (): Cart => ({
  sellingUnits: {},
  sellingUnitsTotalPrice: 0,
  checkoutTotalPrice: 0,
  generatedAt: 0,
});

interface PendingOperation {
  /** Takes the operation back, if the server refuses it. */
  reversal: CartDifference;
  /** A `Date.now()` timestamp. */
  recordedAt: number;
}

/** By operation id. */
type PendingOperations = ReadonlyMap<string, PendingOperation>;

/** In ms. A response can get lost, so a pending operation expires at this age. */
const pendingOperationExpirationDuration = 5000;

const withoutOperations = (
  pending: PendingOperations,
  ids: readonly (string | undefined)[],
): PendingOperations => new Map([...pending].filter(([id]) => !ids.includes(id)));

/** Adding an id that is already pending removes it. */
const toggleOperation = (
  pending: PendingOperations,
  id: string,
  operation: PendingOperation,
): PendingOperations =>
  pending.has(id) ? withoutOperations(pending, [id]) : new Map([...pending, [id, operation]]);

const withoutExpiredOperations = (pending: PendingOperations, now: number): PendingOperations =>
  new Map(
    [...pending].filter(
      ([, { recordedAt }]) => now - recordedAt < pendingOperationExpirationDuration,
    ),
  );

/** The immutable state behind `CartRepository`. The functions below are its reducers. */
export interface CartState {
  /** The last confirmed cart, from the server or the host. */
  serverCart: Cart;
  /** The host's last cart: the baseline for diffing its next optimistic update. */
  nativeCart: Cart;
  /** The cart with the pending operations applied; undefined when there are none. */
  optimisticCart?: Cart;
  pendingOperations: PendingOperations;
}

export const initialCartState = (): CartState => ({
  serverCart: emptyCart(),
  nativeCart: emptyCart(),
  pendingOperations: new Map(),
});

export const publishedCart = ({ optimisticCart, serverCart }: CartState): Cart =>
  optimisticCart ?? serverCart;

const withPendingOperations = (
  state: CartState,
  pendingOperations: PendingOperations,
): CartState => ({
  ...state,
  optimisticCart: pendingOperations.size > 0 ? state.optimisticCart : undefined,
  pendingOperations,
});

/** There is no timer: expiry is checked on each update. */
const dropExpiredOperations = (state: CartState, now: number): CartState =>
  withPendingOperations(state, withoutExpiredOperations(state.pendingOperations, now));

/** For operations that a server cart already includes. */
export const confirmOperations = (state: CartState, ids: readonly string[]): CartState =>
  withPendingOperations(state, withoutOperations(state.pendingOperations, ids));

/**
 * Takes back the refused operations, and keeps the other pending ones. These cannot be applied to the
 * server's cart anew, because that one may already include them.
 */
export const discardOperations = (state: CartState, ids: readonly string[]): CartState => {
  const reversals = ids.flatMap((id) => state.pendingOperations.get(id)?.reversal ?? []);
  const { optimisticCart, ...others } = confirmOperations(state, ids);
  return {
    ...others,
    optimisticCart: optimisticCart && reversals.reduce(updateCartBasedOnDifference, optimisticCart),
  };
};

export const modifyCart = (
  state: CartState,
  operations: readonly CartOperation[],
  operationId: string,
  now: number,
): CartState => {
  const cart = publishedCart(state);
  const optimisticCart = applyOperations(cart, operations);
  const pendingOperations = toggleOperation(state.pendingOperations, operationId, {
    reversal: calculateCartDifference(optimisticCart, cart),
    recordedAt: now,
  });
  return dropExpiredOperations({ ...state, optimisticCart, pendingOperations }, now);
};

/** The host's carts have no `generatedAt`: they replace every cart, and are replaced by every cart. */
const isStale = ({ generatedAt }: Cart, serverCart: Cart) =>
  generatedAt !== undefined &&
  serverCart.generatedAt !== undefined &&
  generatedAt < serverCart.generatedAt;

export const setCart = (
  state: CartState,
  cart: Cart,
  operationId: string | undefined,
  now: number,
): CartState =>
  dropExpiredOperations(
    {
      ...state,
      serverCart: isStale(cart, state.serverCart) ? state.serverCart : cart,
      pendingOperations: withoutOperations(state.pendingOperations, [operationId]),
    },
    now,
  );

export const handleNativeCart = (
  state: CartState,
  nativeCart: Cart,
  isOptimistic: boolean,
  now: number,
): CartState => {
  if (!isOptimistic) return { ...setCart(state, nativeCart, undefined, now), nativeCart };

  const current = dropExpiredOperations(state, now);
  const difference = calculateCartDifference(state.nativeCart, nativeCart);
  const updated = updateCartBasedOnDifference(publishedCart(current), difference);
  return current.optimisticCart
    ? { ...current, nativeCart, optimisticCart: updated }
    : { ...current, nativeCart, serverCart: updated };
};
