/*
 * Turns cart JSON from the host into three streams: the whole cart, its decorators and its
 * selected delivery slot. `setCart` parses the text and passes the result to `publish`, which
 * feeds one subject per stream. Nothing is emitted before a first cart or customer change, and
 * from then on a new subscriber at once gets the latest value.
 */
import { map, type Observable, ReplaySubject } from 'rxjs';
import { reportError } from '../monitoring';
import { SessionManager } from '../session';
import type { Decorator, LegacyCart } from './LegacyCart';
import { parseLegacyCart } from './parseLegacyCart';

/** The latest cart from the host, replayed to new subscribers. */
export class LegacyCartRepositoryImpl {
  private static instance?: LegacyCartRepositoryImpl;

  static getInstance(): LegacyCartRepositoryImpl {
    LegacyCartRepositoryImpl.instance ??= new LegacyCartRepositoryImpl();
    return LegacyCartRepositoryImpl.instance;
  }

  private readonly cartSubject = new ReplaySubject<LegacyCart>(1);
  private readonly decoratorsSubject = new ReplaySubject<LegacyCart['decorators']>(1);
  private readonly deliverySlotSubject = new ReplaySubject<unknown>(1);

  constructor(customerChanges = SessionManager.getInstance().getCustomerChangeObservable()) {
    // Otherwise the previous customer's cart would be replayed to the next subscriber.
    customerChanges.subscribe(() => this.publish({ items: [], checkoutTotalPrice: 0 }));
  }

  /** Invalid JSON is reported, and the last cart is kept. */
  setCart = (json: string): void => {
    try {
      this.publish(parseLegacyCart(json));
    } catch (error) {
      reportError(error, 'Could not read the cart from the host');
    }
  };

  cart = (): Observable<LegacyCart> => this.cartSubject.asObservable();

  /**
   * A cart without an entry for `id` emits an empty list, which clears annotations left from the
   * cart before it.
   */
  decorators = (id: string): Observable<Decorator[]> =>
    this.decoratorsSubject.pipe(map((decorators) => decorators?.[id] ?? []));

  deliverySlot = (): Observable<unknown> => this.deliverySlotSubject.asObservable();

  /**
   * The cart goes out first, so a `cart` subscriber that synchronously reads another stream still
   * gets the previous cart's value there.
   */
  private publish(cart: LegacyCart): void {
    this.cartSubject.next(cart);
    this.decoratorsSubject.next(cart.decorators);
    this.deliverySlotSubject.next(cart.selectedDeliverySlot);
  }
}
