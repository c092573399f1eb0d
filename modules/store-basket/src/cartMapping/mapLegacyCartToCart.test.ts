/*
 * Checks how `mapLegacyCartToCart` builds selling units and totals from small host carts. Most
 * cases go through `cartOf`, which makes an order line of each argument, and `unitsOf`, which
 * keeps only the mapped units. The expected objects show which source wins when overrides, own
 * decorators and several lines disagree.
 */
import type { LegacyCart, LegacyOrderArticle } from 'lumtor-store-core';
import { mapLegacyCartToCart, totalBeforeFees } from '.';

const cartOf = (...lines: LegacyOrderArticle[][]): LegacyCart => ({
  items: lines.map((items, index) => ({ id: `line-${index}`, displayPrice: 0, items })),
});
const quantity = (count: number) => ({ type: 'QUANTITY', quantity: count }) as const;
const available = { type: 'AVAILABLE' };
/**
 * `isAndroid` is passed on as `hasCamelCaseContexts`.
 */
const unitsOf = (cart: LegacyCart, isAndroid = false) =>
  mapLegacyCartToCart(cart, isAndroid).sellingUnits;

// The override 3 beats the milk's own 1, and the rice's own 7 counts for nothing without an
// override. Tea has an override but no line, so it is left out. The id `constructor` would find an
// inherited property if the lookup did not check for own ones.
it('takes quantities from the overrides, only for articles in an order line', () => {
  expect(
    unitsOf({
      ...cartOf(
        [{ id: 'milk', decorators: [quantity(1)] }, { id: 'oats' }],
        [{ id: 'rice', decorators: [quantity(7)] }, { id: 'constructor' }],
      ),
      decoratorOverrides: {
        milk: [quantity(3)],
        oats: [{ type: 'IMMUTABLE' }],
        tea: [quantity(2)],
      },
    }),
  ).toEqual({
    milk: { quantity: 3, availabilityStatus: available },
    oats: { quantity: 0, availabilityStatus: available },
    rice: { quantity: 0, availabilityStatus: available },
    constructor: { quantity: 0, availabilityStatus: available },
  });
});

it('maps the UNAVAILABLE decorator, with defaults for missing fields', () => {
  const reason = 'OUT_OF_STOCK';
  const status = (decorator: object) => {
    const decorators = [{ type: 'UNAVAILABLE', reason, ...decorator } as never];
    return unitsOf(cartOf([{ id: 'milk', decorators }])).milk?.availabilityStatus;
  };
  // Only entries with a string id and a string image survive, so the numeric id and the rice
  // without an image are dropped.
  const replacements = [
    { id: 'oats', imageId: 'a' },
    { id: 5, imageId: 'b' },
    { id: 'rice' },
    { id: 'tea', imageId: 'c' },
  ];
  expect(
    status({ explanation: { shortExplanation: 'Sold out' }, deeplink: 'others', replacements }),
  ).toEqual({
    type: 'UNAVAILABLE',
    label: 'Sold out',
    deeplink: 'others',
    reason,
    replacements: [
      { sellingUnitId: 'oats', imageId: 'a' },
      { sellingUnitId: 'tea', imageId: 'c' },
    ],
  });
  expect(status({})).toEqual({
    type: 'UNAVAILABLE',
    label: '',
    deeplink: '',
    reason,
    replacements: [],
  });
});

// Milk is unavailable in its first line, but its last line has no decorators, so it counts as
// available. Its own quantity 2 shows up only in the context entry of that line; the unit's
// quantity is 0 because there are no overrides.
it('uses the decorators of the last line and the contexts of all lines', () => {
  const [search, page] = [
    { context_type: 'SEARCH', list: [{ page_id: 1 }] },
    { context_type: 'PAGE' },
  ];
  const cart = cartOf(
    [
      {
        id: 'milk',
        decorators: [quantity(2), { type: 'UNAVAILABLE', reason: 'UNKNOWN' }],
        sellingUnitContextsForMutations: [search],
      },
    ],
    [{ id: 'oats', sellingUnitContextsForMutations: [] }],
    [{ id: 'milk', sellingUnitContextsForMutations: [page] }],
  );
  expect(unitsOf(cart)).toEqual({
    milk: {
      quantity: 0,
      availabilityStatus: available,
      contexts: [
        { quantity: 2, details: [search] },
        { quantity: 0, details: [page] },
      ],
    },
    oats: { quantity: 0, availabilityStatus: available },
  });
  // `toEqual` treats an undefined property like a missing one, so the absence needs its own check.
  expect(unitsOf(cart).oats).not.toHaveProperty('contexts');
  // Nested keys are converted too, while values such as `SEARCH` stay unchanged.
  expect(unitsOf(cart, true).milk?.contexts?.[0]?.details).toEqual([
    { contextType: 'SEARCH', list: [{ pageId: 1 }] },
  ]);
});

// The first case is 1000 - (199 + 100) - 3 * 25 = 626.
it.each<[string, LegacyCart, number]>([
  [
    'fees and deposits',
    {
      checkoutTotalPrice: 1000,
      fees: [
        { name: '', amount: 199 },
        { name: '', amount: 100 },
      ],
      depositBreakdown: [{ type: 'BAG', value: 25, count: 3 }],
    },
    626,
  ],
  ['no total', { fees: [{ name: '', amount: 199 }] }, -199],
  ['nothing', {}, 0],
])('calculates the subtotal of a cart with %s', (_, cart, total) => {
  expect(totalBeforeFees(cart)).toBe(total);
  expect(mapLegacyCartToCart(cart, false)).toEqual({
    sellingUnits: {},
    sellingUnitsTotalPrice: total,
    checkoutTotalPrice: cart.checkoutTotalPrice,
  });
});

it('accepts a line without articles', () => {
  const cart = {
    items: [{ id: 'odd', displayPrice: 0 }, ...(cartOf([{ id: 'milk' }]).items ?? [])],
  };
  // The cast is needed because the first line has no `items`. It adds no unit and does not disturb
  // the line after it.
  expect(Object.keys(unitsOf(cart as LegacyCart))).toEqual(['milk']);
});
