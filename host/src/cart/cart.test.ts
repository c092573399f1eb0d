import { bridge, hostBridge } from 'lumtor-store-platform';
import { createHost } from '../host';
import { readSettings } from '../settings';

interface CartPayload {
  items: { id: string; displayPrice: number; items: Record<string, unknown>[] }[];
  decoratorOverrides: Record<string, { quantity: number }[]>;
  checkoutTotalPrice: number;
  updateType: string;
}

const settled = () => new Promise((resolve) => setImmediate(resolve));
const carts: CartPayload[] = [];
bridge.listen('rov.evovovodore.coreapi.ern.api.event.onCartUpdate', (text) =>
  carts.push(JSON.parse(String(text))),
);
const host = createHost(hostBridge, readSettings(new URL('http://shop')));

/** Emits a shopping event and returns a summary of the cart that the host sends back. */
const after = async (event: string, data: unknown) => {
  carts.length = 0;
  bridge.emit(`rov.evovovodore.shoppingapi.ern.api.event.${event}`, { data });
  await settled();
  const [cart] = carts;
  return (
    cart && {
      lines: cart.items.map(({ id }) => id),
      quantities: Object.fromEntries(
        Object.entries(cart.decoratorOverrides).map(([id, [decorator]]) => [
          id,
          decorator?.quantity,
        ]),
      ),
      total: cart.checkoutTotalPrice,
    }
  );
};

it('adds, removes and swaps articles', async () => {
  const articles = [
    { id: 'milk', name: 'Milk', display_price: 129, image_id: 'milk-1' },
    { id: 'oats', display_price: 200 },
    'broken',
  ];
  expect(await after('cacheArticles', JSON.stringify(articles))).toBeUndefined();

  const contexts = JSON.stringify([{ context_type: 'SEARCH' }]);
  expect(await after('addArticle', { sellingUnitId: 'milk', count: 2, contexts })).toEqual({
    lines: ['line-milk'],
    quantities: { milk: 2 },
    total: 258,
  });
  expect(carts[0]?.updateType).toBe('OPTIMISTIC_UPDATE');
  expect(carts[0]?.items[0]?.items[0]).toMatchObject({
    name: 'Milk',
    imageIds: ['milk-1'],
    sellingUnitContextsForMutations: [{ context_type: 'SEARCH' }],
  });

  await after('addArticle', { sellingUnitId: 'unheard-of', count: 1 });
  expect(await after('removeArticle', { sellingUnitId: 'milk', count: 1 })).toEqual({
    lines: ['line-milk', 'line-unheard-of'],
    quantities: { milk: 1, 'unheard-of': 1 },
    total: 129,
  });
  expect(
    await after('addAlternativeArticle', {
      sellingUnitId: 'oats',
      quantity: 3,
      unavailableSellingUnitId: 'milk',
    }),
  ).toMatchObject({ quantities: { 'unheard-of': 1, oats: 3 }, total: 600 });
  expect(await after('removeGroup', { orderLineId: 'line-oats' })).toMatchObject({ total: 0 });
  expect(await after('removeArticle', { sellingUnitId: 'unheard-of', count: 5 })).toEqual({
    lines: [],
    quantities: {},
    total: 0,
  });
});

it('ignores malformed events', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  expect(await after('addArticle', { sellingUnitId: 'milk', count: -1 })).toBeUndefined();
  expect(await after('addArticle', undefined)).toBeUndefined();
  expect(warn).toHaveBeenCalledWith('The host ignored shoppingapi addArticle: invalid count');
  warn.mockRestore();
});

describe("loading the service's cart", () => {
  const loadWith = (token?: string) => {
    host.sessions.update((state) => ({ ...state, network: { ...state.network, token } }));
    return host.cart.reload();
  };
  const replacements = [{ sellingUnitId: 'ale', imageId: 'ale-1' }];
  const responses: Record<string, unknown> = {
    'http://shop/api/15/cart': {
      sellingUnits: {
        beer: {
          quantity: 2,
          availabilityStatus: { type: 'UNAVAILABLE', label: 'Sold out', replacements },
        },
      },
    },
    'http://shop/api/15/products': [{ id: 'beer', name: 'Beer', price: 100, deposit: 15 }],
  };
  const { fetch } = globalThis;
  beforeEach(() => {
    carts.length = 0;
    globalThis.fetch = async (url) => Response.json(responses[String(url)]);
  });
  afterAll(() => {
    globalThis.fetch = fetch;
  });

  it('maps deposits and unavailable articles', async () => {
    await loadWith('noor');
    await settled();
    expect(carts).toMatchObject([
      {
        checkoutTotalPrice: 230,
        depositBreakdown: [{ value: 15, count: 2 }],
        updateType: 'BACKEND_UPDATE',
      },
    ]);
    expect(carts[0]?.items[0]?.items[0]).toMatchObject({
      name: 'Beer',
      decorators: [
        { type: 'QUANTITY', quantity: 2 },
        {
          type: 'UNAVAILABLE',
          explanation: { shortExplanation: 'Sold out' },
          replacements: [{ id: 'ale', imageId: 'ale-1' }],
        },
      ],
    });
  });

  it('drops a cart that arrives after sign-out', async () => {
    await Promise.all([loadWith('noor'), loadWith()]);
    await settled();
    expect(carts.map(({ items }) => items)).toEqual([[]]);
  });
});
