/*
 * Exercises the path of a host cart from JSON text to subscribers, then the helpers that read
 * order lines, and last the Redux slice. The repository tests send text through `setCart` and
 * compare what the streams emit, so they cover parsing and publishing together. Malformed parts
 * must vanish without taking the rest of the cart along, while text that is no JSON object must
 * leave the last cart in place.
 */
import { firstValueFrom } from 'rxjs';
import {
  cartSlice,
  getOrderArticleQuantity,
  isOrderArticleAvailable,
  isOrderlineAvailable,
  type LegacyCart,
  LegacyCartRepositoryImpl,
  type LegacyOrderArticle,
} from '.';

const unavailable = { type: 'UNAVAILABLE', reason: 'OUT_OF_STOCK' } as const;
/**
 * Without an argument this gives an article whose `decorators` is undefined, which counts as
 * available with quantity 0.
 */
const article = (decorators?: LegacyOrderArticle['decorators']) => ({ id: 'milk', decorators });

describe('LegacyCartRepositoryImpl', () => {
  it('replays the last cart to a late subscriber, then emits updates', () => {
    // Built with `new` and not `getInstance`, because the shared instance would replay a cart from
    // an earlier test.
    const carts = new LegacyCartRepositoryImpl();
    const send = (cart: LegacyCart) => carts.setCart(JSON.stringify(cart));
    const promo = { type: 'PROMO', text: '1 + 1' } as const;
    const received = {
      carts: [] as unknown[],
      decorators: [] as unknown[],
      slots: [] as unknown[],
    };

    // Sent before anyone subscribes and then overtaken by the second cart, so its price of 1 must
    // not show up in the results.
    send({ checkoutTotalPrice: 1 });
    send({ checkoutTotalPrice: 2, decorators: { milk: [promo] }, selectedDeliverySlot: 'today' });
    carts.cart().subscribe((cart) => received.carts.push(cart.checkoutTotalPrice));
    carts.decorators('milk').subscribe((decorators) => received.decorators.push(decorators));
    carts.deliverySlot().subscribe((slot) => received.slots.push(slot));
    // Has neither decorators nor a slot, so those streams must emit an empty list and undefined
    // instead of keeping the promo and 'today'.
    send({ checkoutTotalPrice: 3 });

    expect(received).toEqual({
      carts: [2, 3],
      decorators: [[promo], []],
      slots: ['today', undefined],
    });
  });

  it('drops malformed parts of a cart and keeps the rest', async () => {
    const carts = new LegacyCartRepositoryImpl();
    const milk = { id: 'milk', name: 'Milk' };
    carts.setCart(
      JSON.stringify({
        items: [null, { id: '1', displayPrice: 119, items: [7, { ...milk, decorators: [null] }] }],
        decoratorOverrides: { milk: [{ type: 'NEW_KIND' }], oats: null },
        fees: [{ amount: '199' }],
        // Rendering an object as text would throw.
        basketSections: [{ title: {}, groups: [{ id: 'a', title: 'Soup', button: { text: [] } }] }],
        checkoutTotalPrice: null,
      }),
    );
    // The entries null and 7, the `oats` override and the fee with a text amount are dropped,
    // while the section and the group only lose their bad `title` and `button`. `toEqual` ignores
    // undefined properties, so the null price may come out as undefined or be absent.
    await expect(firstValueFrom(carts.cart())).resolves.toEqual({
      items: [{ id: '1', displayPrice: 119, items: [{ ...milk, decorators: [] }] }],
      decoratorOverrides: { milk: [{ type: 'NEW_KIND' }] },
      fees: [],
      basketSections: [{ groups: [{ id: 'a', title: 'Soup' }] }],
    });
  });

  // The first text fails in `JSON.parse`; the other three are valid JSON but not objects, so the
  // schema has to refuse them.
  it.each(['{"items":', 'null', '[]', '12'])(
    'reports the invalid cart %s and keeps the last one',
    (text) => {
      // Silences the expected report and counts it.
      const report = jest.spyOn(console, 'error').mockImplementation();
      const carts = new LegacyCartRepositoryImpl();
      const received: unknown[] = [];
      carts.cart().subscribe((cart) => received.push(cart));
      carts.setCart('{"mts":1}');
      carts.setCart(text);
      expect(received).toEqual([{ mts: 1 }]);
      expect(report).toHaveBeenCalledTimes(1);
      report.mockRestore();
    },
  );
});

it.each([
  ['no decorators', undefined, 0, true],
  ['a quantity among others', [{ type: 'IMMUTABLE' }, { type: 'QUANTITY', quantity: 3 }], 3, true],
  ['a quantity without a number', [{ type: 'QUANTITY' }], 0, true],
  ['an unavailable article', [{ type: 'QUANTITY', quantity: 1 }, unavailable], 1, false],
] as const)('reads quantity and availability for %s', (_, decorators, quantity, isAvailable) => {
  // The table is `as const`, so its lists are readonly; the spread makes a mutable copy, and
  // undefined stays undefined.
  const subject = article(decorators && [...decorators]);
  expect(getOrderArticleQuantity(subject)).toBe(quantity);
  expect(isOrderArticleAvailable(subject)).toBe(isAvailable);
  // The other article has no decorators and is available, so `subject` alone decides the outcome
  // for the line.
  expect(isOrderlineAvailable({ id: '1', displayPrice: 0, items: [article(), subject] })).toBe(
    isAvailable,
  );
});

it('treats an order line without articles as available', () => {
  expect(isOrderlineAvailable({ id: '1', displayPrice: 0 })).toBe(true);
});

it('replaces the whole cart in the slice', () => {
  const { onNewLegacyCart } = cartSlice.actions;
  // The price of 5 must be gone after the second cart: a reducer that merged the two would keep
  // it.
  const first = cartSlice.reducer(undefined, onNewLegacyCart({ mts: 1, checkoutTotalPrice: 5 }));
  expect(cartSlice.reducer(first, onNewLegacyCart({ mts: 2 }))).toEqual({ legacyCart: { mts: 2 } });
});
