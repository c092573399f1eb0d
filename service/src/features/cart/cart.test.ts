/*
 * Tests the cart's routes from the outside, through a client for one service that is started once
 * and reset before each test. The tests share the client, the signed-in headers and a replaceable
 * clock. The first ones change the cart with modify and inspect the SET_CART action. Those under
 * pricing seed a whole cart through a control route, then check the details computed from it.
 */
import { type Client, errorBody, startWithClient } from '../../testClient';
import type { cartDetails } from '.';

type Details = ReturnType<typeof cartDetails>;

/**
 * Names just the fields that the tests read by name. The response is cast to it, so toEqual still
 * sees the others.
 */
interface SetCart {
  actionType: string;
  operationId?: string;
  cart: {
    sellingUnits: Record<string, { quantity: number; contexts?: unknown[] }>;
    generatedAt: number;
  };
}

let client: Client;
let headers: Record<string, string>;
/**
 * The service gets a function that reads this variable on each call, so a test can change the time
 * of the running service by assigning to it.
 */
let now = Date.now;

beforeAll(async () => {
  client = await startWithClient({ now: () => now() });
});
// Signing in again also drops the accept-language header that some tests add.
beforeEach(() => {
  client.service.reset();
  headers = client.as('noor@example.com');
});
afterAll(() => client.service.close());

/**
 * For changes that must succeed. Tests of a refusal call the client directly, because the status
 * check here would fail first.
 */
async function modify(body: object): Promise<SetCart> {
  const response = await client.send('POST api/zml-actions/cart/modify', { body, headers });
  expect(response.status).toBe(200);
  return response.body as SetCart;
}

/**
 * The price of 1 matches no product. It shows that the service ignores what the client claims to
 * pay.
 */
const change = (type: string, selling_unit_id: string, quantity: number, more: object = {}) => ({
  type,
  selling_unit_id,
  quantity,
  selling_unit_price: 1,
  ...more,
});

it('applies operations at its own prices and echoes the operation id', async () => {
  const operations = [
    change('ADD', 'water', 3),
    change('ADD', 'milk', 1),
    change('REMOVE', 'water', 1),
  ];
  // Water ends at 3 - 1 = 2. The units cost 2 * 79 + 119 = 277, and the checkout total adds 25 for
  // each water: 327.
  expect(await modify({ operation_id: 'press-1', operations })).toEqual({
    actionType: 'SET_CART',
    operationId: 'press-1',
    onNext: { actionType: 'EVENT', action: { type: 'REFRESH', source: 'CART' } },
    cart: {
      sellingUnits: {
        water: { quantity: 2, availabilityStatus: { type: 'AVAILABLE' } },
        milk: { quantity: 1, availabilityStatus: { type: 'AVAILABLE' } },
      },
      sellingUnitsTotalPrice: 2 * 79 + 119,
      checkoutTotalPrice: 2 * (79 + 25) + 119,
      generatedAt: expect.any(Number),
    },
  });
});

// The second request is a change of 4 - 4 = 0. Quantity 0 then becomes a change of -4, which
// removes the unit from the cart instead of keeping it at zero.
it('sets an absolute quantity idempotently', async () => {
  await modify({ selling_unit_id: 'milk', quantity: 4 });
  const again = await modify({ selling_unit_id: 'milk', quantity: 4 });
  expect(again.cart.sellingUnits).toMatchObject({ milk: { quantity: 4 } });
  expect((await modify({ selling_unit_id: 'milk', quantity: 0 })).cart.sellingUnits).toEqual({});
});

// A reset starts the cart's revision at zero again, so the revision alone could not keep
// generatedAt increasing.
it('increases generatedAt with every cart, also across a reset', async () => {
  const before = Date.now();
  const timestamps: number[] = [];
  for (let round = 0; round < 5; round += 1) {
    timestamps.push((await modify({ selling_unit_id: 'milk', quantity: round })).cart.generatedAt);
    if (round === 2) {
      client.service.reset();
      headers = client.as('noor@example.com');
    }
  }
  expect(timestamps[0]).toBeGreaterThanOrEqual(before);
  // The Set drops duplicates, so two equal timestamps fail this as surely as a decreasing pair.
  expect(timestamps).toEqual([...new Set(timestamps)].sort((a, b) => a - b));
});

// The search context grows to 2 + 1 = 3, while the page context drops from 1 to 0 and disappears.
// The keys inside a context come back in camel case.
it('counts the units of each context', async () => {
  const search = { contexts: [{ type: 'SEARCH', search_term: 'melk' }] };
  const page = { contexts: [{ type: 'PAGE', page_id: 'home' }] };
  const { cart } = await modify({
    operations: [
      change('ADD', 'milk', 2, search),
      change('ADD', 'milk', 1, page),
      change('ADD', 'milk', 1, search),
      change('REMOVE', 'milk', 1, page),
    ],
  });
  expect(cart.sellingUnits.milk).toMatchObject({
    quantity: 3,
    contexts: [{ quantity: 3, details: [{ type: 'SEARCH', searchTerm: 'melk' }] }],
  });
});

it('includes the localized reason why a unit is unavailable', async () => {
  headers = { ...headers, 'accept-language': 'de' };
  const { cart } = await modify({ selling_unit_id: 'ice-cream', quantity: 1 });
  expect(cart.sellingUnits['ice-cream']).toMatchObject({
    availabilityStatus: {
      type: 'UNAVAILABLE',
      label: 'Nicht verfügbar',
      reason: 'OUT_OF_STOCK',
      replacements: [{ sellingUnitId: 'yoghurt', imageId: 'yoghurt' }],
    },
  });
});

it('links every unavailable unit to alternatives, also without replacements', async () => {
  await modify({ selling_unit_id: 'cherries', quantity: 1 });
  const { items } = (await client.send('GET api/cart/details', { headers })).body as Details;
  expect(items[0]?.items[0]?.decorators).toContainEqual(
    expect.objectContaining({ deeplink: 'alternatives/cherries', replacements: [] }),
  );
});

// Amsterdam is one hour ahead of UTC in winter and two in summer, so 23:59 there is 22:59 or 21:59
// UTC. On the day before the clocks change, the deadline still falls in winter time. The last row
// asks at exactly 23:59 local time: the next day is closed by then, and the first window is on the
// 12th.
it.each([
  ['in winter', '2026-01-10T12:00Z', '2026-01-10T22:59', '2026-01-11'],
  ['in summer', '2026-07-10T12:00Z', '2026-07-10T21:59', '2026-07-11'],
  ['when summer time begins', '2026-03-28T12:00Z', '2026-03-28T22:59', '2026-03-29'],
  ['after that time', '2026-07-10T21:59Z', '2026-07-11T21:59', '2026-07-12'],
])('takes orders until 23:59 on the day before, %s', async (_, time, deadline, day) => {
  now = () => Date.parse(time);
  const { body } = await client.send('GET api/delivery-slots', { headers });
  // Restored before the assertion, so that a failing one does not leave the clock fixed for later
  // tests.
  now = Date.now;
  expect(body).toMatchObject({
    0: { cutOffTime: `${deadline}:00.000Z`, windowStart: `${day}T09:00:00.000Z` },
  });
});

// The valid milk comes first on purpose: applying operations while checking them would leave it in
// the cart.
it('applies no operation if one has an unknown product', async () => {
  const operations = [change('ADD', 'milk', 1), change('ADD', 'unicorn', 1)];
  const response = await client.send('POST api/zml-actions/cart/modify', {
    body: { operations },
    headers,
  });
  expect(response.body).toEqual(errorBody('INVALID_DATA', { field: 'selling_unit_id' }));
  expect((await client.send('GET api/cart', { headers })).body).toMatchObject({ sellingUnits: {} });
});

describe('pricing', () => {
  // Does not check the status, so an error body is returned as well. The test of the full slot
  // depends on that.
  const send = async (endpoint: `${'GET' | 'POST'} api/${string}`, body?: object) =>
    (await client.send(endpoint, { body, headers })).body as Details;
  // Takes no headers, so the customer id has to be that of the customer who is signed in above.
  const seed = (cart: object) =>
    client.send('POST /_control/cart', { body: { customer_id: 'customer-noor', ...cart } });
  const add = (id: string, quantity = 1) =>
    send('POST api/cart/modify', { operations: [change('ADD', id, quantity)] });

  // Each row names one decorator and every line that should carry it. Three avocados already
  // complete their multi-buy, so only the single chocolate gets the red price.
  it.each([
    ['a bundle', { recipes: ['penne'] }, { type: 'IMMUTABLE' }, ['line-penne-pasta-night']],
    [
      'an article on two lines',
      { quantities: { cucumber: 1 }, recipes: ['salad'] },
      { type: 'SPLIT_COUNT_LABEL', label: '1 of 2' },
      ['line-salad-cucumber', 'line-cucumber'],
    ],
    [
      'a multi-buy that saves nothing yet',
      { quantities: { avocado: 3, chocolate: 1, milk: 1 } },
      { type: 'PRICE_STYLE', priceColor: 'RED1' },
      ['line-chocolate'],
    ],
  ])('decorates %s, and no other line', async (_, cart, decorator, lineIds) => {
    headers = { ...headers, 'accept-language': 'en' };
    await seed(cart);
    const { items } = await send('GET api/cart/details');
    // Matches by type alone and compares the whole decorator afterwards, so a wrong label fails
    // the test instead of going unnoticed. It looks at the line and at its first item.
    const found = items.flatMap((line) => {
      const match = [...line.decorators, ...(line.items[0]?.decorators ?? [])].find(
        ({ type }) => type === decorator.type,
      );
      return match ? [[line.id, match]] : [];
    });
    expect(found).toEqual(lineIds.map((id) => [id, decorator]));
  });

  // Seven avocados hold two sets of three, each saving 119: 7 * 119 - 238 = 595. The second pasta
  // completes no further bundle, so 100 comes off once. Unavailable cherries keep their lines but
  // add nothing to the total. Thirteen waters cost 1352, plus 78 for bags and 199 for the slot.
  // The same slot costs nothing while the cart is empty.
  it.each<[name: string, cart: object, total: number, savings: number, lines: string[]]>([
    ['a reduced price', { quantities: { cheese: 2 } }, 1098, 280, ['line-cheese']],
    ['two multi-buys and one more', { quantities: { avocado: 7 } }, 595, 238, ['line-avocado']],
    [
      'a bundle, discounted once per complete set',
      { quantities: { pasta: 2, milk: 1, 'tomato-sauce': 1, mozzarella: 1 } },
      258 + 119 + 199 + 109 - 100,
      100,
      ['line-pasta-night', 'line-milk'],
    ],
    [
      'a recipe with unavailable articles',
      { quantities: { cherries: 1 }, recipes: ['sundae'] },
      229,
      0,
      ['line-sundae-cherries', 'line-sundae-dessert', 'line-cherries'],
    ],
    [
      'bottles, two bags and the evening fee',
      { quantities: { water: 13 }, slot_id: 'slot-1-18' },
      13 * (79 + 25) + 2 * 39 + 199,
      0,
      ['line-water'],
    ],
    ['an empty cart with a slot', { slot_id: 'slot-1-18' }, 0, 0, []],
  ])('%s', async (_, cart, total, savings, lines) => {
    await seed(cart);
    const details = await send('GET api/cart/details');
    expect(details).toMatchObject({ checkoutTotalPrice: total, totalSavings: savings });
    expect(details.items.map(({ id }) => id)).toEqual(lines);
    // The plain cart and the details have to agree on the total.
    expect(await send('GET api/cart')).toMatchObject({ checkoutTotalPrice: total });
  });

  // The steps build on one cart. The third avocado completes a set and reports its saving, and the
  // fourth starts a new set with itself as the only member. Milk has no promotion, so the progress
  // disappears.
  it("reports the progress of the last changed product's promotion", async () => {
    expect((await add('pasta')).promoProgress).toMatchObject({
      type: 'BUNDLE',
      productIds: ['pasta'],
      completedSavings: 0,
    });
    expect((await add('avocado', 3)).promoProgress).toMatchObject({
      total: 3,
      productIds: ['avocado', 'avocado', 'avocado'],
      completedSavings: 119,
    });
    expect((await add('avocado')).promoProgress).toMatchObject({ productIds: ['avocado'] });
    expect((await add('milk')).promoProgress).toBeUndefined();
  });

  // Removing the salad's cucumber leaves the loose ones, 178 together. Setting pepper to 1 takes
  // the loose units first, so the one that remains is still on the salad's line.
  it("removes one line of an article, and a recipe's units last", async () => {
    await seed({ quantities: { cucumber: 2, pepper: 2 }, recipes: ['salad'] });
    await send('POST api/cart/remove-lines', { line_ids: ['line-salad-cucumber'] });
    const { items } = await send('POST api/cart/modify', {
      selling_unit_id: 'pepper',
      quantity: 1,
    });
    expect(items.map(({ id, displayPrice }) => [id, displayPrice])).toEqual([
      ['line-cucumber', 178],
      ['line-salad-pepper', 99],
      ['line-salad-tomatoes', 199],
    ]);
  });

  it('offers only the ingredients that were taken out of a recipe', async () => {
    await seed({ recipes: ['salad'] });
    await send('POST api/cart/remove-lines', { line_ids: ['line-salad-pepper'] });
    const page = await send('GET api/pages/basket-footer-section-root');
    // Each piece after a split begins with a recipe's id, which makes the salad's card easy to
    // find. If it is missing, the set below is empty and the comparison fails.
    const cards = JSON.stringify(page).split('"id":"recipe-');
    const salad = cards.find((card) => card.startsWith('salad'));
    expect(new Set(salad?.match(/"sellingUnitId":"\w+"/g))).toEqual(
      new Set(['"sellingUnitId":"pepper"']),
    );
  });

  // The slot at 18 normally costs 199. With an order already placed for it, both the fee and the
  // minimum fall away.
  it('adds to an ongoing delivery without a minimum or a second fee', async () => {
    await seed({ ordered: { milk: 2 }, quantities: { milk: 1 }, slot_id: 'slot-1-18' });
    const details = await send('GET api/cart/details');
    expect(details).toMatchObject({
      fees: [],
      selectedSlot: { slotId: 'slot-1-18', state: 'ACTIVE' },
      ongoingDeliveries: [{ slotId: 'slot-1-18' }],
    });
    expect(details.decoratorOverrides.milk).toContainEqual({
      type: 'ORDERED_QUANTITY',
      quantity: 2,
    });
    expect(details.deliverySlots.find(({ reserved }) => reserved)?.minimumOrderValue).toBe(0);
  });

  // Of the three milks, the seeded and the added one are paid for, and the replacement accounts
  // for the saving of 119.
  it('charges nothing for the replacement of a missing article, and only for that', async () => {
    await seed({ quantities: { milk: 1 } });
    await send('POST api/deliveries/yesterday/feedback', {
      articles: [
        {
          article_id: 'milk',
          quantity: 1,
          issue_type: 'NOT_PRESENT',
          reason: 'NOT_PRESENT',
          article_feedback_classification_ids: [],
          feedback_comment: null,
        },
      ],
      desired_resolution: 'FREE_IN_BASKET',
      reason: null,
    });
    const details = await add('milk');
    expect(details).toMatchObject({ checkoutTotalPrice: 2 * 119, totalSavings: 119 });
    expect(details.items[0]?.decorators).toContainEqual({
      type: 'PROMO',
      text: expect.any(String),
    });

    // Seeding again also discards the free unit, so the single milk has its full price.
    await seed({ quantities: { milk: 1 } });
    expect(await send('GET api/cart/details')).toMatchObject({ checkoutTotalPrice: 119 });
  });

  // The refusal names the key that resolves it, and sending that key back lets the same cart
  // through.
  it('starts a checkout with alcohol only once the age is confirmed', async () => {
    await seed({ quantities: { wine: 6 }, slot_id: 'slot-1-14' });
    const start = (body: object) => client.send('POST api/cart/checkout/start', { body, headers });
    expect((await start({})).body).toEqual(
      errorBody('CART_HAS_ISSUES', {
        type: 'LEGACY_ALCOHOL_AGE_VERIFICATION_REQUIRED',
        resolve_key: 'age-confirmed',
      }),
    );
    expect((await start({ resolve_key: 'age-confirmed' })).status).toBe(200);
  });

  it('says that the cart is empty when there is nothing to check out', async () => {
    await seed({ quantities: {} });
    const { body } = await client.send('POST api/cart/checkout/start', { body: {}, headers });
    expect(body).toEqual(
      errorBody('CART_HAS_ISSUES', { localized_message: 'Your basket is empty.' }),
    );
  });

  // Windows that start at 9 are listed, but none of them can be chosen.
  it('refuses a full slot', async () => {
    expect(await send('POST api/cart/slot', { slot_id: 'slot-1-9' })).toEqual(
      errorBody('INVALID_DATA', { field: 'slot_id' }),
    );
  });
});
