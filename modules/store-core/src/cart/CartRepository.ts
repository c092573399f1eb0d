import { computed, observable, runInAction } from 'mobx';
import {
  type AvailabilityStatus,
  AvailabilityStatusType,
  type Cart,
  type CartOperation,
} from '../markup';
import { customerChanges, isFeatureEnabled, SessionManager, type UserSession } from '../session';
import {
  applyOperations,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartOperations';
import {
  type CartState,
  confirmOperations,
  discardOperations,
  emptyCart,
  handleNativeCart,
  initialCartState,
  modifyCart,
  publishedCart,
  setCart,
} from './cartState';
import { deepMergeObservable, toObservableObject } from './deepMergeObservable';
import { parseCart } from './parseCart';

/** In cents; undefined if the cart lacks the selected total. */
const badgeTotal = (cart: Cart, featureFlags: readonly string[]): number | undefined => {
  const flags = featureFlags.map((name) => ({ name }));
  const total = isFeatureEnabled(flags, 'CART_BADGE_SUBTOTAL')
    ? cart.sellingUnitsTotalPrice
    : cart.checkoutTotalPrice;
  return typeof total === 'number' ? Math.max(total, 0) : undefined;
};

/**
 * The cart store, read by views, page expressions and the host's badge. `cartObservable` is one
 * MobX object updated in place, so observers re-render only for the fields they read. It is emptied
 * when the customer changes.
 */
export class CartRepository {
  private static instance?: CartRepository;

  static getInstance(): CartRepository {
    CartRepository.instance ??= new CartRepository();
    return CartRepository.instance;
  }

  static readonly applyOperations = applyOperations;
  static readonly calculateCartDifference = calculateCartDifference;
  static readonly updateCartBasedOnDifference = updateCartBasedOnDifference;
  static get emptyCart(): Cart {
    return emptyCart();
  }

  private state = initialCartState();
  readonly cartObservable: Cart = toObservableObject(publishedCart(this.state));

  private readonly userSession = observable.box<UserSession | undefined>(undefined, {
    deep: false,
  });
  private readonly badgeTotal = computed(() =>
    badgeTotal(this.cartObservable, this.userSession.get()?.featureFlags ?? []),
  );

  constructor(userSessions = SessionManager.getInstance().getUserSessionObservable()) {
    // Subscribed first, so that the next customer's flags are never applied to the previous cart.
    customerChanges(userSessions).subscribe(() => this.publish(initialCartState()));
    userSessions.subscribe((session) => runInAction(() => this.userSession.set(session)));
  }

  /** In cents; undefined if the cart lacks the selected total. */
  get cartBadgeTotalObservable(): number | undefined {
    return this.badgeTotal.get();
  }

  getSellingUnitQuantity = (id: string): number =>
    this.cartObservable.sellingUnits[id]?.quantity ?? 0;

  isUnavailable = (id: string): boolean =>
    this.cartObservable.sellingUnits[id]?.availabilityStatus?.type ===
    AvailabilityStatusType.Unavailable;

  /** The status of the last unavailable unit among `ids`. */
  getUnavailabilityStatus = (ids: readonly string[]): AvailabilityStatus | undefined => {
    const id = ids.findLast(this.isUnavailable);
    return id === undefined ? undefined : this.cartObservable.sellingUnits[id]?.availabilityStatus;
  };

  /** Applies the operations optimistically, until `setCart` confirms `operationId`. */
  modifyCart = (operations: readonly CartOperation[], operationId: string): void =>
    this.publish(modifyCart(this.state, operations, operationId, Date.now()));

  setCart = (cart: Cart, operationId?: string): void =>
    this.publish(setCart(this.state, parseCart(cart), operationId, Date.now()));

  /** The server's cart already includes the operations of these `modifyCart` calls. */
  confirmOperations = (operationIds: readonly string[]): void =>
    this.publish(confirmOperations(this.state, operationIds));

  /**
   * Takes back the operations of a `modifyCart` whose request has failed. Returns false if there was
   * nothing to take back, because a newer cart has replaced them.
   */
  discardOperations = (operationIds: readonly string[]): boolean => {
    const { pendingOperations } = this.state;
    this.publish(discardOperations(this.state, operationIds));
    return operationIds.some((id) => pendingOperations.has(id));
  };

  /** Applies a cart from the host. An optimistic one has changes the server has not confirmed. */
  handleNativeCart = (cart: Cart, isOptimistic: boolean): void =>
    this.publish(handleNativeCart(this.state, cart, isOptimistic, Date.now()));

  private publish(state: CartState): void {
    const previous = publishedCart(this.state);
    // Set the state before notifying: a reaction may re-enter and modify the cart.
    this.state = state;
    deepMergeObservable(this.cartObservable, publishedCart(state), previous);
  }
}
