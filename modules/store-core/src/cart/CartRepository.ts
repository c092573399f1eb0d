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
  discardPendingOperations,
  emptyCart,
  handleNativeCart,
  initialCartState,
  modifyCart,
  setCart,
  shownCart,
} from './cartState';
import { deepMergeObservable, observableRecord } from './deepMergeObservable';

/** What the host shows on its basket, in cents; nothing while the cart has no such total. */
const badgeTotal = (cart: Cart, featureFlags: readonly string[]): number | undefined => {
  const flags = featureFlags.map((name) => ({ name }));
  const total = isFeatureEnabled(flags, 'CART_BADGE_SUBTOTAL')
    ? cart.sellingUnitsTotalPrice
    : cart.checkoutTotalPrice;
  return typeof total === 'number' ? Math.max(total, 0) : undefined;
};

/**
 * The one cart that views, page expressions and the host's badge read. It is a single record,
 * changed in place: whoever read some of its fields hears of exactly those.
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
  readonly cartObservable: Cart = observableRecord(shownCart(this.state));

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

  /** In cents; nothing when the cart has no such total. */
  get cartBadgeTotalObservable(): number | undefined {
    return this.badgeTotal.get();
  }

  getSellingUnitQuantity = (id: string): number =>
    this.cartObservable.sellingUnits[id]?.quantity ?? 0;

  isUnavailable = (id: string): boolean =>
    this.cartObservable.sellingUnits[id]?.availabilityStatus?.type ===
    AvailabilityStatusType.Unavailable;

  /** Of the last unit in the list that is unavailable. */
  getUnavailabilityStatus = (ids: readonly string[]): AvailabilityStatus | undefined => {
    const id = ids.findLast(this.isUnavailable);
    return id === undefined ? undefined : this.cartObservable.sellingUnits[id]?.availabilityStatus;
  };

  /** Shows the operations at once, until the server's cart comes with the same id. */
  modifyCart = (operations: readonly CartOperation[], operationId: string): void =>
    this.publish(modifyCart(this.state, operations, operationId, Date.now()));

  setCart = (cart: Cart, operationId?: string): void =>
    this.publish(setCart(this.state, cart, operationId, Date.now()));

  /** Rolls back to the server's cart. Call it when the request after a `modifyCart` fails. */
  discardPendingOperations = (): void => this.publish(discardPendingOperations(this.state));

  /** Takes the host's cart; an optimistic one holds changes that the server has not confirmed. */
  handleNativeCart = (cart: Cart, isOptimistic: boolean): void =>
    this.publish(handleNativeCart(this.state, cart, isOptimistic, Date.now()));

  private publish(state: CartState): void {
    const previous = shownCart(this.state);
    // First: what reacts to the new cart may change it again.
    this.state = state;
    deepMergeObservable(this.cartObservable, shownCart(state), previous);
  }
}
