/*
 * Drives the host's cart with the bridge events that the app sends, and checks the carts that come
 * back. Two listeners record what the host emits, and `after` clears the recorded carts, emits
 * events and waits until the request queue is empty. A change should give an OPTIMISTIC_UPDATE at
 * once and a BACKEND_UPDATE after the last pending response. `control` makes the service fail or
 * respond late, which sets up the rollback, retry and sign-out cases. Amounts are in cents.
 */
import { bridge } from 'lumtor-store-platform';
import { selectTab } from '../navigation';
import { setUpTestHost } from '../testing/setUpTestHost';
import type { HostCart } from './cart';
import { readyForCheckout } from './seeds';

const { host, control } = setUpTestHost();

const eventName = (api: string, event: string) => `rov.evovovodore.${api}.ern.api.event.${event}`;
const carts: HostCart[] = [];
const messages: unknown[] = [];
// `onCartUpdate` carries the cart as a JSON string, so it has to be parsed before it is recorded.
bridge.listen(eventName('coreapi', 'onCartUpdate'), (text) => carts.push(JSON.parse(String(text))));
bridge.listen(eventName('basketapi', 'onMinimumOrderValueError'), (text) => messages.push(text));

const nextTurn = () => new Promise((resolve) => setImmediate(resolve));
/**
 * The first turn lets work that is already due queue its requests, or `whenSaved` could find an
 * empty queue and return too early. The last turn lets the resulting messages arrive.
 */
const settle = async () => {
  await nextTurn();
  await host.cart.whenSaved();
  await nextTurn();
};

/** Emits the events, and returns the carts that the host sends in response. */
const after = async (...events: [event: string, data: unknown][]) => {
  // Carts from earlier work must be in before the array is cleared, or they would count as
  // responses to these events. The returned array is the shared one, so the next call of `after`
  // empties it; read a result before calling again.
  await settle();
  carts.length = 0;
  for (const [event, data] of events) bridge.emit(eventName('shoppingapi', event), { data });
  await settle();
  return carts;
};

const add = (sellingUnitId: string, more = {}): [string, unknown] => [
  'addArticle',
  { sellingUnitId, count: 1, ...more },
];
const totals = (sent: HostCart[]) => sent.map((cart) => [cart.updateType, cart.checkoutTotalPrice]);
const lineIds = (cart?: HostCart) => cart?.items.map(({ id }) => id);

beforeEach(() => host.signIn('noor@example.com'));

it('sends each change at once, and the confirmed cart after the last', async () => {
  await host.cart.seed({ quantities: { avocado: 1, water: 1 } });
  // Three changes are queued, but a confirmed cart is published when the queue is empty, hence one
  // BACKEND_UPDATE. The estimates charge all three avocados, 3 × 119 = 357; the service then takes
  // 119 off for the promotion, which leaves 238.
  const sent = await after(add('water'), add('avocado'), add('avocado'));
  expect(totals(sent)).toEqual([
    ['OPTIMISTIC_UPDATE', 119 + 208],
    ['OPTIMISTIC_UPDATE', 238 + 208],
    ['OPTIMISTIC_UPDATE', 357 + 208],
    ['BACKEND_UPDATE', 238 + 208],
  ]);
  expect(sent[2]?.decoratorOverrides.avocado).toEqual([{ type: 'QUANTITY', quantity: 3 }]);
  expect(sent[3]?.promoProgress).toMatchObject({ completedSavings: 119 });
});

it.each<[name: string, event: [string, unknown]]>([
  ['a reduced article', add('cheese')],
  ['a cached article', add('milk')],
  ['the last bottle', ['removeArticle', { sellingUnitId: 'water', count: 1 }]],
  ['a merged row', ['removeGroup', { orderLineId: 'line-asparagus-asparagus_line-asparagus' }]],
  [
    'an alternative',
    [
      'addAlternativeArticle',
      { sellingUnitId: 'milk', quantity: 2, unavailableSellingUnitId: 'asparagus' },
    ],
  ],
])('estimates the change of %s as the service confirms it', async (_, event) => {
  // Asparagus stands in two lines, one from the recipe and one on its own. The merged row's id
  // splits at "_" into exactly these two line ids.
  const quantities = { cheese: 1, water: 1, asparagus: 1 };
  await host.cart.seed({ quantities, recipes: ['asparagus'], slot_id: 'slot-1-18' });
  const summary = (cart?: HostCart) => [
    lineIds(cart)?.sort(),
    cart?.checkoutTotalPrice,
    cart?.totalSavings,
    cart?.depositBreakdown,
  ];
  // Comparing with the state before the event keeps the test from passing when the event does
  // nothing.
  const before = summary(host.cart.get());
  // The malformed second item is dropped while milk is still cached. Milk is not in the seeded
  // cart, so its estimated price can come from this cache alone.
  const cached = JSON.stringify([{ id: 'milk', display_price: 119 }, 'broken']);
  const [optimistic, confirmed] = await after(['cacheArticles', cached], event);
  expect(summary(optimistic)).toEqual(summary(confirmed));
  expect(summary(confirmed)).not.toEqual(before);
});

it("adds a recipe's section to that recipe's group", async () => {
  const articlesInfo = JSON.stringify([
    { sellingUnitId: 'tomatoes', quantity: 2 },
    { sellingUnitId: 'pepper' },
  ]);
  // The pepper has no quantity and falls back to 1. The ids contain the recipe, which shows that
  // its context reached the service with each article.
  const sent = await after(['addRecipeSection', { recipeId: 'salad', articlesInfo }]);
  expect(lineIds(sent.at(-1))).toEqual(['line-salad-tomatoes', 'line-salad-pepper']);
  expect(sent.at(-1)?.decoratorOverrides.tomatoes).toEqual([{ type: 'QUANTITY', quantity: 2 }]);
});

it('rolls a refused change back, with a toast', async () => {
  await host.cart.seed({ quantities: { milk: 1 } });
  // The failed request queues a reload before it counts itself as done. The queue is therefore not
  // empty in between, and the app gets one corrected cart: 238 as the estimate, then 119 again.
  control.misbehave({ method: 'POST', path: 'cart/modify', outcome: 'error' });
  expect(totals(await after(add('milk')))).toEqual([
    ['OPTIMISTIC_UPDATE', 238],
    ['BACKEND_UPDATE', 119],
  ]);
  expect(host.shown.get().toast?.message).toMatch(/could not be updated/);
});

it("follows a page's change on refresh, and answers every refresh with the cart", async () => {
  // This goes straight to the service and bypasses the host's cart, as a page's own request does.
  // The host learns of it through the refresh.
  await host.service.request('POST', 'zml-actions/cart/modify', {
    selling_unit_id: 'pasta',
    quantity: 1,
  });
  const refresh: [string, unknown] = ['onRefresh', { source: 'CART' }];
  expect(await after(refresh)).toMatchObject([
    { checkoutTotalPrice: 129, promoProgress: { productIds: ['pasta'] } },
  ]);
  // Without an update type, the promotion cloud stays as it is.
  expect(totals(await after(refresh))).toEqual([[undefined, 129]]);

  // After a failed reload the host sends nothing, because its cart could be older than the one the
  // app holds.
  control.misbehave({ method: 'GET', path: 'cart/details', outcome: 'error' });
  expect(await after(refresh)).toEqual([]);
});

it('answers all refreshes during a reload with one more', async () => {
  const refresh = () =>
    bridge.emit(eventName('shoppingapi', 'onRefresh'), { data: { source: 'CART' } });
  const reloads = () => control.received().filter(({ path }) => path === 'cart/details');
  const modify = (quantity: number) =>
    host.service.request('POST', 'zml-actions/cart/modify', {
      selling_unit_id: 'milk',
      quantity,
    });
  await host.cart.seed({ quantities: { milk: 1 } });
  await settle();
  carts.length = 0;
  const before = reloads().length;
  // The delay keeps the first reload in flight while the second change and the 30 refreshes come
  // in.
  control.misbehave({ method: 'GET', path: 'cart/details', delay: 50 });
  await modify(2);
  refresh();
  while (reloads().length === before) await nextTurn();
  // Too late for the request that has just been sent.
  await modify(3);
  // The first of these queues a new reload, and the other 29 return early because that one has not
  // been sent yet. With the reload in flight, that makes two requests. The cart is published after
  // the second, so the app sees 3 × 119 and no cart in between.
  for (let count = 0; count < 30; count += 1) refresh();
  await settle();
  expect(reloads()).toHaveLength(before + 2);
  expect(totals(carts)).toEqual([['BACKEND_UPDATE', 3 * 119]]);
});

describe('a cart that could not be loaded', () => {
  const failNextLoad = () =>
    control.misbehave({ method: 'GET', path: 'cart/details', outcome: 'error' });

  beforeEach(async () => {
    await settle();
    // `settle` is built on `setImmediate`, so faking that too would make it wait forever. The
    // faked `setTimeout` is what schedules the retries.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
    failNextLoad();
    await host.cart.seed({ quantities: { milk: 1 } });
  });

  it('is requested again until it arrives', async () => {
    // The load during the seed has used up the first failure; this one is for the first retry. The
    // cart must still be empty after it, and the second retry brings the milk.
    failNextLoad();
    jest.advanceTimersByTime(1000);
    await settle();
    expect(lineIds(host.cart.get())).toEqual([]);

    jest.advanceTimersByTime(2000);
    await settle();
    expect(totals(carts).at(-1)).toEqual(['BACKEND_UPDATE', 119]);
  });

  it('is not requested again once a change has brought it', async () => {
    // A successful response to any request in the queue carries the whole cart and clears the
    // retry timer, so even a minute later no request may follow.
    await after(add('milk'));
    const request = jest.spyOn(host.service, 'request');
    jest.advanceTimersByTime(60_000);
    await settle();
    expect(request).not.toHaveBeenCalled();
    request.mockRestore();
  });
});

it('does not reopen the promotion cloud at sign-in', async () => {
  await after(add('pasta'));
  await host.signOut();
  await host.signIn('noor@example.com');
  expect(lineIds(host.cart.get())).toEqual(['line-pasta']);
  // A new customer's queue has no published cart to compare with, so its first cart does not count
  // as a change and goes out without `promoProgress`.
  expect(host.cart.get().promoProgress).toBeUndefined();
});

it('drops a cart that arrives after sign-out', async () => {
  await host.cart.seed({ quantities: { milk: 1 } });
  control.misbehave({ method: 'POST', path: 'cart/modify', delay: 30 });
  host.cart.changeArticles({ articleId: 'milk', count: 1 });
  const saved = host.cart.whenSaved();
  // Lets the request leave before the sign-out. A request still waiting in a replaced queue is
  // skipped, and then no late response would arrive to be dropped.
  await nextTurn();
  await host.signOut();
  await saved;
  await settle();
  expect(lineIds(carts.at(-1))).toEqual([]);
});

it('ignores malformed events', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // A count of -1 fails the schema's rule of greater than 0, and the second event has no payload
  // at all. Neither may change the cart or send one.
  expect(await after(add('milk', { count: -1 }), ['addArticle', undefined])).toEqual([]);
  expect(warn).toHaveBeenCalledWith('The host ignored shoppingapi addArticle: invalid count');
  warn.mockRestore();
});

it('starts the checkout only from the minimum order value', async () => {
  const onCheckout = jest.fn();
  host.cart.onCheckout(onCheckout);
  host.shown.update((state) => selectTab(state, 'basket'));
  const press = () => {
    bridge.emit(eventName('basketapi', 'startCheckout'));
    return settle();
  };

  await host.cart.seed({ quantities: { milk: 1 }, slot_id: 'slot-1-18' });
  await press();
  // One milk costs €1.19, and €35 − €1.19 = €33.81.
  expect(messages).toEqual(['The minimum order is €35. Add €33.81 more.']);
  expect(onCheckout).not.toHaveBeenCalled();

  await host.cart.seed(readyForCheckout);
  await press();
  expect(onCheckout).toHaveBeenCalledTimes(1);
});

it.each(['windowStart', 'windowEnd'])(
  'ignores a cart whose slot has an invalid %s',
  async (key) => {
    const cart = host.cart.get();
    // An empty string is still a string, but `Date.parse` gives NaN for it. The schema then
    // rejects the whole response, not just the slot, and the host keeps its last confirmed cart.
    const spoiled = { ...cart, deliverySlots: [{ ...cart.deliverySlots[0], [key]: '' }] };
    jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(JSON.stringify(spoiled)));
    await host.cart.reload();
    expect(host.cart.get().deliverySlots).toEqual(cart.deliverySlots);
  },
);
