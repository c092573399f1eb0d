/*
 * Tests the cart that the customer sees: the last server cart combined with operations still on
 * their way. `modifyCart` adds operations under an id, which `setCart`, `confirmOperations` or
 * `discardOperations` later settles. MobX autoruns record which changes reach an observer, and
 * session subjects drive account switches and feature flags.
 */
import { autorun } from 'mobx';
import { BehaviorSubject, NEVER } from 'rxjs';
import type { AvailabilityStatus, Cart, CartOperation } from '../markup';
import type { UserSession } from '../session';
import { CartRepository } from './CartRepository';

const available: AvailabilityStatus = { type: 'AVAILABLE' };
const soldOut = (label: string): AvailabilityStatus => ({
  type: 'UNAVAILABLE',
  label,
  deeplink: '',
  reason: 'OUT_OF_STOCK',
  replacements: [],
});

/**
 * The totals are fixed and do not follow from the units, so an expected 1000 or 1200 points to the
 * server cart and not to a calculation.
 */
const cartOf = (units: Record<string, [number, AvailabilityStatus?]>): Cart => ({
  sellingUnits: Object.fromEntries(
    Object.entries(units).map(([id, [quantity, availabilityStatus = available]]) => [
      id,
      { quantity, availabilityStatus },
    ]),
  ),
  sellingUnitsTotalPrice: 1000,
  checkoutTotalPrice: 1200,
});

const add = (sellingUnitId: string): CartOperation => ({
  type: 'ADD',
  sellingUnitId,
  quantity: 1,
  sellingUnitPrice: 100,
  deposit: 25,
});

/** Records the value of `read` on every run of a MobX autorun. */
const observeValues = <Value>(read: () => Value): Value[] => {
  const values: Value[] = [];
  // An autorun runs once right away, so the first recorded value is the one from before any
  // change.
  autorun(() => {
    values.push(read());
  });
  return values;
};

describe('CartRepository', () => {
  it('starts with an empty cart', () => {
    const carts = new CartRepository(NEVER);
    expect(carts.cartObservable).toEqual({
      sellingUnits: {},
      sellingUnitsTotalPrice: 0,
      checkoutTotalPrice: 0,
      generatedAt: 0,
    });
    expect(carts.getSellingUnitQuantity('milk')).toBe(0);
    expect(carts.isUnavailable('milk')).toBe(false);
    expect(carts.getUnavailabilityStatus(['milk'])).toBeUndefined();
  });

  it('keeps the identity of the observable cart across updates', () => {
    const carts = new CartRepository(NEVER);
    const { cartObservable } = carts;
    const cart = cartOf({ milk: [2], bread: [1] });
    carts.setCart(cart);
    expect(cartObservable).toEqual(cart);
    carts.setCart({ sellingUnits: {}, sellingUnitsTotalPrice: 0 });
    // Fields that the new cart lacks are removed from the observable object, not left at their old
    // values.
    expect(Object.keys(cartObservable)).toEqual(['sellingUnits', 'sellingUnitsTotalPrice']);
    expect(Object.keys(cartObservable.sellingUnits)).toEqual([]);
    expect(carts.cartObservable).toBe(cartObservable);
  });

  it('notifies observers only of the fields they read', () => {
    const carts = new CartRepository(NEVER);
    const milk = observeValues(() => carts.getSellingUnitQuantity('milk'));
    const milkUnavailable = observeValues(() => carts.isUnavailable('milk'));
    const bread = observeValues(() => carts.getSellingUnitQuantity('bread'));
    const both = observeValues(() => [
      carts.getSellingUnitQuantity('milk'),
      carts.cartObservable.sellingUnitsTotalPrice,
    ]);

    carts.modifyCart([add('milk')], 'a');
    carts.modifyCart([add('milk')], 'b');
    // Operation 'b' is still pending here, but the server cart already holds both units. Milk
    // therefore stays at 2 and the total becomes 1000, not 1100.
    carts.setCart(cartOf({ milk: [2], bread: [1] }), 'a');
    carts.setCart(cartOf({ milk: [2], bread: [1] }), 'b');
    carts.setCart(cartOf({ milk: [2, soldOut('Back soon')], bread: [1] }));
    carts.setCart(cartOf({ bread: [1] }));

    // Later carts with the same quantity add no entry, nor does the change to sold out.
    expect(milk).toEqual([0, 1, 2, 0]);
    // The second `false` is the re-run when the unit is added.
    expect(milkUnavailable).toEqual([false, false, true, false]);
    expect(bread).toEqual([0, 1]);
    // Quantity and total change together: a mixed state such as [1, 0] would show up as an extra
    // entry.
    expect(both).toEqual([
      [0, 0],
      [1, 100],
      [2, 200],
      [2, 1000],
      [0, 1000],
    ]);
  });

  it('returns the status of the last unavailable unit, and notifies only when it changes', () => {
    const carts = new CartRepository(NEVER);
    const status = observeValues(() => carts.getUnavailabilityStatus(['milk', 'bread', 'jam']));
    carts.setCart(cartOf({ milk: [1, soldOut('a')], bread: [1, soldOut('b')], jam: [1] }));
    // Bread's quantity changes and its status is a new but equal object, so observers are not
    // notified. The status must be compared by content.
    carts.setCart(cartOf({ milk: [1, soldOut('a')], bread: [2, soldOut('b')], jam: [1] }));
    carts.setCart(cartOf({ milk: [1, soldOut('a')], bread: [1, soldOut('c')], jam: [1] }));
    expect(status).toEqual([undefined, soldOut('b'), soldOut('c')]);
  });

  it('allows a reaction to modify the cart', () => {
    const carts = new CartRepository(NEVER);
    autorun(() => {
      // The reaction stops by itself: its own change makes the quantity 2, and the condition no
      // longer holds.
      if (carts.getSellingUnitQuantity('milk') === 1) carts.modifyCart([add('milk')], 'b');
    });
    carts.modifyCart([add('milk')], 'a');
    expect(carts.getSellingUnitQuantity('milk')).toBe(2);
    expect(carts.cartObservable.sellingUnitsTotalPrice).toBe(200);
  });

  // The 3 is made up of 2 units from the server cart and 1 pending unit, so a 0 shows that both
  // parts were dropped.
  it.each([
    ['empties on an account switch', 'noor', 'jonas', 0],
    ['empties on sign-out', 'noor', '', 0],
    ['keeps the cart on sign-in', '', 'noor', 3],
    ['keeps the cart when the same session is sent again', 'noor', 'noor', 3],
  ])('%s', (_, previousId, userId, quantity) => {
    // A BehaviorSubject replays its current value, so the repository knows the previous user
    // before the switch.
    const sessions = new BehaviorSubject<UserSession>({ userId: previousId, featureFlags: [] });
    const carts = new CartRepository(sessions);
    carts.setCart(cartOf({ milk: [2] }));
    carts.modifyCart([add('milk')], 'a');
    sessions.next({ userId, featureFlags: [] });
    expect(carts.getSellingUnitQuantity('milk')).toBe(quantity);
  });

  it("does not compare the next customer's carts with the previous customer's", () => {
    const sessions = new BehaviorSubject<UserSession>({ userId: 'noor', featureFlags: [] });
    const carts = new CartRepository(sessions);
    carts.handleNativeCart(cartOf({ milk: [2] }), false);
    carts.setCart({ ...cartOf({ milk: [2] }), generatedAt: 9 });
    sessions.next({ userId: 'jonas', featureFlags: [] });
    // This cart's `generatedAt` of 1 is lower than the previous customer's 9, yet it must not be
    // refused as outdated.
    carts.setCart({ ...cartOf({ bread: [1] }), generatedAt: 1 });
    // Against the previous customer's 2 milk this would look like one fewer. With that cart
    // forgotten, it counts as one milk added to the bread.
    carts.handleNativeCart(cartOf({ milk: [1] }), true);
    expect(['bread', 'milk'].map(carts.getSellingUnitQuantity)).toEqual([1, 1]);
  });

  it('takes back a refused operation, and keeps the others', () => {
    const carts = new CartRepository(NEVER);
    carts.setCart(cartOf({ milk: [2] }));
    carts.modifyCart([add('milk')], 'a');
    carts.modifyCart([add('bread')], 'b');
    carts.discardOperations(['a']);
    expect(['bread', 'milk'].map(carts.getSellingUnitQuantity)).toEqual([1, 2]);
    // The server's 1000 plus 100 for the bread that is still pending.
    expect(carts.cartObservable.sellingUnitsTotalPrice).toBe(1100);
    // 'a' is already gone; discarding it again has no effect.
    carts.discardOperations(['a', 'b']);
    expect(carts.cartObservable).toEqual(cartOf({ milk: [2] }));
  });

  it('counts a pending operation once that the server already knows, also after a refusal', () => {
    const carts = new CartRepository(NEVER);
    for (const id of ['milk', 'bread', 'eggs']) carts.modifyCart([add(id)], id);
    // Settles 'bread' alone, while the cart also contains the milk whose operation is still
    // pending.
    carts.setCart(cartOf({ milk: [1], bread: [1] }), 'bread');
    carts.discardOperations(['eggs']);
    // Milk must be 1, not 2, even after the refusal of the eggs causes the cart to be worked out
    // again.
    expect(['milk', 'bread', 'eggs'].map(carts.getSellingUnitQuantity)).toEqual([1, 1, 0]);
  });

  it('keeps confirmed operations while others are pending', () => {
    const carts = new CartRepository(NEVER);
    for (const id of ['milk', 'bread', 'eggs']) carts.modifyCart([add(id)], id);
    // No server cart has arrived to take over the confirmed units, so dropping their operations
    // would make them vanish from the cart.
    carts.confirmOperations(['milk', 'bread']);
    expect(['milk', 'bread', 'eggs'].map(carts.getSellingUnitQuantity)).toEqual([1, 1, 1]);
  });

  it('reads a server cart without totals', () => {
    const carts = new CartRepository(
      new BehaviorSubject<UserSession>({ userId: '1', featureFlags: ['CART_BADGE_SUBTOTAL'] }),
    );
    const { sellingUnits } = cartOf({ milk: [2] });
    carts.setCart({ sellingUnits, checkoutTotalPrice: 300 } as Cart);
    carts.modifyCart([add('milk')], 'a');
    // Without a subtotal the badge builds on the 300, and the pending unit adds its price of 100
    // but not its deposit of 25.
    expect(carts.cartBadgeTotalObservable).toBe(400);
    // Null units and totals read as an empty cart with a total of 0. Parsing JSON gets these
    // values past the `Cart` type.
    carts.setCart(JSON.parse('{"sellingUnits":null,"checkoutTotalPrice":null}'), 'a');
    expect(carts.cartBadgeTotalObservable).toBe(0);
  });

  it('picks the badge total by feature flag and clamps it at 0', () => {
    const sessions = new BehaviorSubject<UserSession | undefined>(undefined);
    const carts = new CartRepository(sessions);
    const totals = observeValues(() => carts.cartBadgeTotalObservable);
    carts.setCart(cartOf({}));
    sessions.next({ userId: '1', featureFlags: ['CART_BADGE_SUBTOTAL'] });
    sessions.next({ userId: '1', featureFlags: [] });
    carts.setCart({ ...cartOf({}), checkoutTotalPrice: -5 });
    carts.setCart({ ...cartOf({}), checkoutTotalPrice: undefined });
    // Without the flag the badge shows the checkout total of 1200, with it the subtotal of 1000.
    // The -5 becomes 0, whereas a missing checkout total stays undefined.
    expect(totals).toEqual([0, 1200, 1000, 1200, 0, undefined]);
  });
});
