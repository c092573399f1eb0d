import { Locale, LocaleManager } from 'lumtor-store-core';
import { delivery, line, order } from '../testing/deliveries';
import {
  confirmDrafts,
  draftAll,
  decreaseDraftQuantity as minus,
  increaseDraftQuantity as plus,
  removeSellingUnitFromDeliverySlice,
} from './removalSlice';
import { SellingUnitSelectionSorter } from './SellingUnitSelectionSorter';

const next = () => confirmDrafts();

const rowAfter = (
  orderLine: object,
  steps: (typeof minus | typeof plus | typeof draftAll | typeof next)[],
) => {
  const { getInitialState, reducer } = removeSellingUnitFromDeliverySlice;
  const data = delivery([order('IN_TRANSIT', line('X', { tea: 1 })), order('CURRENT', orderLine)]);
  let state = getInitialState();
  const currentRow = () => {
    const [row] = new SellingUnitSelectionSorter(data, state.drafts, state.confirmed).sort();
    if (!row) throw new Error('No row');
    return row;
  };
  for (const step of steps) state = reducer(state, step(currentRow()));
  return currentRow();
};

beforeAll(() => LocaleManager.getInstance().setLocale(Locale.en_US));

test.each([
  ['nothing', [], 'L_0', 3, 300],
  ['plus without a draft', [plus], 'L_0', 3, 300],
  ['minus', [minus], 'L_0', 2, 200],
  ['minus, plus', [minus, plus], 'L_0', 3, 300],
  ['minus twice, swipe', [minus, minus, draftAll], 'L_0_0', 0, 0],
  ['minus with nothing left', [draftAll, minus], 'L_0_0', 0, 0],
  ['plus after confirming', [minus, next, plus], 'L_1', 2, 200],
  ['two confirmations', [minus, next, minus, next], 'L_2', 1, 100],
])('three units after %s', (_name, steps, id, quantity, price) => {
  expect(rowAfter(line('L', { milk: 3 }), steps)).toMatchObject({
    id,
    viewModel: {
      allowSwipe: quantity > 0,
      price,
      quantity,
      subtitle: quantity === 3 ? '' : `#(GREEN1)${3 - quantity} of 3 removed#(GREEN1)`,
    },
  });
});

test("the line's own quantity wins, and a promotion fixes the counter", () => {
  const decorators = [
    { type: 'QUANTITY', quantity: 2 },
    { type: 'PROMO', text: '1 + 1' },
  ];
  expect(rowAfter(line('L', { milk: 5 }, { decorators }), []).viewModel).toMatchObject({
    isQuantityMutable: false,
    quantity: 2,
  });
});

test('a bundle is removed whole', () => {
  expect(rowAfter(line('L', { pasta: 1, sauce: 2 }), [draftAll]).viewModel).toMatchObject({
    allowSwipe: false,
    orderLineViewModels: [{ quantity: 0 }, { quantity: 0 }],
  });
});
