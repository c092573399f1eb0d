import type { Cart, CartOperation } from '../markup';
import {
  applyOperations,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartOperations';

export const emptyCart = (): Cart => ({
  sellingUnits: {},
  sellingUnitsTotalPrice: 0,
  checkoutTotalPrice: 0,
  generatedAt: 0,
});

/** Maps each unconfirmed operation id to its `Date.now()` timestamp. */
type PendingOperations = ReadonlyMap<string, number>;

/** In ms. A response can get lost, so a pending operation expires at this age. */
const pendingOperationExpirationDuration = 5000;

const withoutOperation = (pending: PendingOperations, id?: string): PendingOperations =>
  new Map([...pending].filter(([pendingId]) => pendingId !== id));

/** Adding an id that is already pending removes it. */
const toggleOperation = (pending: PendingOperations, id: string, now: number): PendingOperations =>
  pending.has(id) ? withoutOperation(pending, id) : new Map([...pending, [id, now]]);

const withoutExpiredOperations = (pending: PendingOperations, now: number): PendingOperations =>
  new Map(
    [...pending].filter(([, recordedAt]) => now - recordedAt < pendingOperationExpirationDuration),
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

/** There is no timer: expiry is checked on each update. */
const dropExpiredOperations = (state: CartState, now: number): CartState => {
  const pendingOperations = withoutExpiredOperations(state.pendingOperations, now);
  const optimisticCart = pendingOperations.size > 0 ? state.optimisticCart : undefined;
  return { ...state, pendingOperations, optimisticCart };
};

export const discardPendingOperations = (state: CartState): CartState => ({
  ...state,
  optimisticCart: undefined,
  pendingOperations: new Map(),
});

export const modifyCart = (
  state: CartState,
  operations: readonly CartOperation[],
  operationId: string,
  now: number,
): CartState =>
  dropExpiredOperations(
    {
      ...state,
      optimisticCart: applyOperations(publishedCart(state), operations),
      pendingOperations: toggleOperation(state.pendingOperations, operationId, now),
    },
    now,
  );

/** Only carts that both have `generatedAt` can be compared; otherwise the incoming one wins. */
const isStale = (cart: Cart, current: Cart) =>
  (cart.generatedAt ?? Number.POSITIVE_INFINITY) <
  (current.generatedAt ?? Number.NEGATIVE_INFINITY);

/** The server may omit an empty `sellingUnits`, which views read unconditionally. */
const withSellingUnits = (cart: Cart): Cart =>
  cart.sellingUnits ? cart : { ...cart, sellingUnits: {} };

export const setCart = (
  state: CartState,
  cart: Cart,
  operationId: string | undefined,
  now: number,
): CartState =>
  dropExpiredOperations(
    {
      ...state,
      serverCart: isStale(cart, state.serverCart) ? state.serverCart : withSellingUnits(cart),
      pendingOperations: withoutOperation(state.pendingOperations, operationId),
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
