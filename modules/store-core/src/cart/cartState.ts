import type { Cart, CartOperation } from '../markup';
import {
  applyOperations,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartOperations';

/** A new record each time: the published cart is changed in place. */
export const emptyCart = (): Cart => ({
  sellingUnits: {},
  sellingUnitsTotalPrice: 0,
  checkoutTotalPrice: 0,
  generatedAt: 0,
});

/** When each operation that waits for the server was recorded, in ms since the epoch. */
type PendingOperations = ReadonlyMap<string, number>;

/** The server's answer can be lost; an operation this old counts as settled. */
const pendingOperationExpirationDuration = 5000;

const withoutOperation = (pending: PendingOperations, id?: string): PendingOperations =>
  new Map([...pending].filter(([pendingId]) => pendingId !== id));

/** An operation that comes a second time takes itself back. */
const withOperation = (pending: PendingOperations, id: string, now: number): PendingOperations =>
  pending.has(id) ? withoutOperation(pending, id) : new Map([...pending, [id, now]]);

const withoutExpiredOperations = (pending: PendingOperations, now: number): PendingOperations =>
  new Map([...pending].filter(([, since]) => now - since < pendingOperationExpirationDuration));

/** What the store knows; its functions are the rules by which each change leads to the next. */
export interface CartState {
  /** The last cart that the server confirmed, or that the host sent as confirmed. */
  serverCart: Cart;
  /** The host's last cart: the next optimistic one is compared with it. */
  nativeCart: Cart;
  /** Has the pending operations applied, and exists only while there are any. */
  optimisticCart?: Cart;
  pendingOperations: PendingOperations;
}

export const initialCartState = (): CartState => ({
  serverCart: emptyCart(),
  nativeCart: emptyCart(),
  pendingOperations: new Map(),
});

export const shownCart = ({ optimisticCart, serverCart }: CartState): Cart =>
  optimisticCart ?? serverCart;

/** Time alone changes nothing: operations expire when the next change comes. */
const expire = (state: CartState, now: number): CartState => {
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
  expire(
    {
      ...state,
      optimisticCart: applyOperations(shownCart(state), operations),
      pendingOperations: withOperation(state.pendingOperations, operationId, now),
    },
    now,
  );

/** Only stamps can tell; a cart without one always replaces, and is always replaced. */
const isOutdated = (cart: Cart, held: Cart) =>
  (cart.generatedAt ?? Number.POSITIVE_INFINITY) < (held.generatedAt ?? Number.NEGATIVE_INFINITY);

/** Every view reads the units, so a server that leaves out an empty map must not take them away. */
const withUnits = (cart: Cart): Cart => (cart.sellingUnits ? cart : { ...cart, sellingUnits: {} });

export const setCart = (
  state: CartState,
  cart: Cart,
  operationId: string | undefined,
  now: number,
): CartState =>
  expire(
    {
      ...state,
      serverCart: isOutdated(cart, state.serverCart) ? state.serverCart : withUnits(cart),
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

  const settled = expire(state, now);
  const difference = calculateCartDifference(state.nativeCart, nativeCart);
  const moved = updateCartBasedOnDifference(shownCart(settled), difference);
  return settled.optimisticCart
    ? { ...settled, nativeCart, optimisticCart: moved }
    : { ...settled, nativeCart, serverCart: moved };
};
