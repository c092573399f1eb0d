/*
 * Checks which rows a cart produces, in what order and under which keys, and the rules for slots,
 * the minimum order value and its message. Most tests call the builder directly, and the last goes
 * through the memoized selector. Removal counts live in a shared `IdMapper` that is not reset
 * between tests, so the article that gets deleted is used in no other test.
 */
import type { LegacyCart } from 'lumtor-store-core';
import type { RootState } from '../store';
import { article, line, selectedSlot, unavailable } from '../testing/carts';
import { buildBasketViewModel, selectBasketViewModel } from './basketSelectors';
import { IdMapper } from './IdMapper';

const idsOf = (...inputs: Parameters<typeof buildBasketViewModel>) =>
  buildBasketViewModel(...inputs).items.map(({ id }) => id);
/**
 * `repeated` numbers the order lines of one article from 0, so the second milk line in a cart gets
 * 1.
 */
const rowId = (key: string, repeated = 0, removed = 0) =>
  `${key}_repeatedTimes_${repeated}_removedTimes_${removed}`;

test('lists ungrouped lines, sections, merged unavailable lines, totals and the footer', () => {
  const { items } = buildBasketViewModel({
    checkoutTotalPrice: 1000,
    fees: [{ name: 'Evening', amount: 199 }],
    depositBreakdown: [{ type: 'BAG', value: 25, count: 2 }],
    basketSections: [
      {
        title: 'Recipes',
        groups: [
          { id: 'soup', title: 'Soup' },
          { id: 'empty', title: 'Empty' },
        ],
      },
      { title: 'Nothing', groups: [{ id: 'none' }] },
    ],
    items: [
      line('1', [article('leek', 2, unavailable)], 'soup'),
      line('2', [article('milk')], 'unknown'),
      line('3', [article('leek', 3, unavailable)]),
      line('4', [article('milk')], 'soup'),
    ],
  });
  expect(items).toMatchObject([
    { id: rowId('milk') },
    { id: 'section_soup|empty|', title: 'Recipes' },
    { id: 'group_soup' },
    { id: `${rowId('leek')}_group_soup` },
    { id: `${rowId('milk', 1)}_group_soup` },
    { id: 'unavailability-section-header' },
    { id: rowId('leek') + rowId('leek', 1), data: { orderLineId: '1_3', quantity: 5 } },
    { id: 'total-section', data: { toPay: 1000, total: 751 } },
    { id: 'basket-footer', basketTotal: 1000 },
  ]);
});

test('a bundle with an unavailable article keeps its row', () => {
  // Two articles in one order line make a bundle. The unavailable one stays in the bundle's row
  // with its quantity locked.
  const items = [line('b', [article('pasta'), article('sauce', 1, unavailable)])];
  expect(buildBasketViewModel({ items }).items[0]).toMatchObject({
    data: {
      orderLineViewModels: [
        { isUnavailable: false, isQuantityMutable: true },
        { isUnavailable: true, isQuantityMutable: false, price: 100 },
      ],
    },
  });
});

test('a deleted line comes back under a new key', () => {
  const cart = { items: [line('tea-line', [article('tea')])] };
  expect(idsOf(cart)[0]).toBe(rowId('tea'));
  // Has to follow a first build, because the mapper ignores a line that is not yet linked to an
  // article.
  IdMapper.getInstance().onRemoveOrderline('tea-line');
  expect(idsOf(cart)[0]).toBe(rowId('tea', 0, 1));
});

test.each([
  [
    1,
    [
      'add-to-delivery-header',
      'header-section',
      rowId('egg'),
      'basket-footer',
      'add-to-delivery-footer',
    ],
  ],
  [-1, [rowId('egg'), 'basket-footer']],
])('an ongoing delivery whose cut-off is in %d h', (hours, ids) => {
  // Without a `checkoutTotalPrice` neither list has a total section. The empty overrides still
  // count as present, which the delivery header needs.
  const cart = {
    ...selectedSlot(hours),
    decoratorOverrides: {},
    items: [line('e', [article('egg')])],
  };
  // One flag adds the delivery header and the other the delivery footer. The header section
  // depends on neither.
  const initData = {
    viewId: 'basket',
    featureFlags: [
      { name: 'EXPERIMENTAL_ADD_PRODUCT_TO_DELIVERY' },
      { name: 'ADD_PRODUCT_TO_DELIVERY_CARD' },
    ],
    ongoingDeliveries: [{ slotId: 'slot', deliveryId: 'd1' }],
  };
  expect(idsOf(cart, initData)).toEqual(ids);
});

test.each<[LegacyCart, boolean | undefined]>([
  [{ updateType: 'OPTIMISTIC_UPDATE', checkoutTotalPrice: 2500 }, true],
  [
    { updateType: 'OPTIMISTIC_UPDATE', checkoutTotalPrice: 2500, fees: [{ name: '', amount: 1 }] },
    false,
  ],
  [{ updateType: 'BACKEND_UPDATE', checkoutTotalPrice: 0 }, undefined],
])('whether %j reaches a minimum of 25 euros', (cart, isReached) => {
  // The slot asks for 2500. A fee of 1 within the 2500 to pay leaves 2499, one cent short.
  const viewModel = buildBasketViewModel({ ...selectedSlot(), ...cart, items: [] });
  expect(viewModel.isMinimumOrderValueReached).toBe(isReached);
});

test.each([
  ['Nog €12,50 te gaan', '#(RED1)Nog €12#(RED1),50 te gaan'],
  ['35€ minimum', '#(RED1)35€#(RED1) minimum'],
  ['', undefined],
])('styles the message "%s"', (message, styled) => {
  expect(buildBasketViewModel({ items: [] }, undefined, message).minimumOrderValueError).toBe(
    styled,
  );
});

test('an equal cart keeps the view model object', () => {
  // Each call creates a new cart object, so only the comparison of results can make the second
  // call return the first object.
  const select = () =>
    selectBasketViewModel({
      cartState: { legacyCart: { items: [line('1', [article('milk')])] } },
      initDataState: {},
    } as RootState);
  expect(select()).toBe(select());
});
