import { map, type Observable, ReplaySubject } from 'rxjs';
import { isRecord } from '../models';
import type { Decorator, LegacyCart } from './LegacyCart';

const parseCart = (json: string): LegacyCart | undefined => {
  try {
    const cart: unknown = JSON.parse(json);
    return isRecord(cart) ? cart : undefined;
  } catch {
    return undefined;
  }
};

/** The customer's basket as the host last sent it. */
export class LegacyCartRepositoryImpl {
  private static instance?: LegacyCartRepositoryImpl;

  static getInstance(): LegacyCartRepositoryImpl {
    LegacyCartRepositoryImpl.instance ??= new LegacyCartRepositoryImpl();
    return LegacyCartRepositoryImpl.instance;
  }

  private readonly cartSubject = new ReplaySubject<LegacyCart>(1);
  private readonly decoratorsSubject = new ReplaySubject<LegacyCart['decorators']>(1);
  private readonly deliverySlotSubject = new ReplaySubject<unknown>(1);

  /** A text that holds no cart changes nothing. */
  setCart = (json: string): void => {
    const cart = parseCart(json);
    if (!cart) {
      console.error('The host sent a cart that cannot be read');
      return;
    }
    this.cartSubject.next(cart);
    this.decoratorsSubject.next(cart.decorators);
    this.deliverySlotSubject.next(cart.selectedDeliverySlot);
  };

  cart = (): Observable<LegacyCart> => this.cartSubject.asObservable();

  decorators = (id: string): Observable<Decorator[]> =>
    this.decoratorsSubject.pipe(map((decorators) => decorators?.[id] ?? []));

  deliverySlot = (): Observable<unknown> => this.deliverySlotSubject.asObservable();
}
