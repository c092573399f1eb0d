/*
 * Checks the cart arithmetic with small literal carts. The builders fill in defaults, so that a
 * case spells out just what matters to it: a cart starts at totals of 500 and 700, and an
 * operation concerns one price-100 unit of milk without a deposit. Differences are tested in two
 * steps on shared carts: first what is calculated from two carts, then what the result does to a
 * third one.
 */
import type {
  AvailabilityStatus,
  Cart,
  CartOperation,
  CartSellingUnit,
  SellingUnitContextEntry,
} from '../markup';
import {
  applyOperations,
  calculateCartDifference,
  updateCartBasedOnDifference,
} from './cartOperations';
import { getSellingUnitUpdatedContextDetails } from './sellingUnitContexts';

const unit = (quantity: number, rest: Partial<CartSellingUnit> = {}): CartSellingUnit => ({
  quantity,
  availabilityStatus: { type: 'AVAILABLE' },
  ...rest,
});

const cartOf = (sellingUnits: Cart['sellingUnits'], totals: Partial<Cart> = {}): Cart => ({
  sellingUnits,
  sellingUnitsTotalPrice: 500,
  checkoutTotalPrice: 700,
  generatedAt: 3,
  ...totals,
});

/**
 * The cast lets cases pass types and quantities that `CartOperation` forbids, such as 'SWAP'.
 */
const operation = (type: string, quantity: number, rest: Partial<CartOperation> = {}) =>
  ({ type, sellingUnitId: 'milk', quantity, sellingUnitPrice: 100, ...rest }) as CartOperation;

const soldOut: AvailabilityStatus = {
  type: 'UNAVAILABLE',
  label: 'Sold out',
  deeplink: '',
  reason: 'OUT_OF_STOCK',
  replacements: [],
};

describe('applyOperations', () => {
  const add = (quantity: number, rest?: Partial<CartOperation>) => operation('ADD', quantity, rest);
  const remove = (quantity: number, rest?: Partial<CartOperation>) =>
    operation('REMOVE', quantity, rest);

  // The columns are the units before, the operations, the units after and the two totals after.
  // With a deposit, adding 2 at 199 gives 500 + 2 * 199 = 898, and 700 + 2 * (199 + 25) = 1148 at
  // checkout. Removing 5 of 2 units still counts 5: 500 - 500 = 0, and 700 - 5 * 110 = 150. Among
  // the invalid operations just the last `add(1)` counts, so milk goes from 2 to 3 and each total
  // rises by 100.
  it.each<[string, Cart['sellingUnits'], CartOperation[], Cart['sellingUnits'], number, number]>([
    [
      'adds a new unit as available, with its deposit',
      {},
      [add(2, { sellingUnitPrice: 199, deposit: 25 })],
      { milk: unit(2) },
      898,
      1148,
    ],
    [
      'keeps the availability of a unit that it adds to',
      { milk: unit(1, { availabilityStatus: soldOut }) },
      [add(1)],
      { milk: unit(2, { availabilityStatus: soldOut }) },
      600,
      800,
    ],
    [
      'subtracts the whole price when it removes more than there is',
      { milk: unit(2), bread: unit(1) },
      [remove(5, { deposit: 10 })],
      { bread: unit(1) },
      0,
      150,
    ],
    [
      'skips invalid operations and applies the rest',
      { milk: unit(2) },
      [
        remove(1, { sellingUnitId: 'bread' }),
        add(-1),
        add(1, { sellingUnitPrice: -100 }),
        remove(1, { sellingUnitPrice: -100 }),
        add(Number.NaN),
        operation('ADD', '1' as unknown as number),
        operation('SWAP', 1),
        operation('constructor', 1),
        add(1),
      ],
      { milk: unit(3) },
      600,
      800,
    ],
    [
      'handles an id that is also an Object.prototype key',
      {},
      [add(1, { sellingUnitId: 'constructor' })],
      { constructor: unit(1) } as unknown as Cart['sellingUnits'],
      600,
      800,
    ],
  ])('%s', (_, current, operations, sellingUnits, sellingUnitsTotalPrice, checkoutTotalPrice) => {
    const cart = cartOf(current);
    // The copy proves that `applyOperations` leaves its input alone, which the state relies on
    // when it keeps the earlier cart.
    const before = structuredClone(cart);
    expect(applyOperations(cart, operations)).toEqual(
      cartOf(sellingUnits, { sellingUnitsTotalPrice, checkoutTotalPrice }),
    );
    expect(cart).toEqual(before);
  });

  // Adding a price to an undefined total would give NaN, so the total has to stay undefined.
  it('does not add a checkout total to a cart without one', () => {
    const cart = cartOf({}, { checkoutTotalPrice: undefined });
    expect(applyOperations(cart, [add(1)]).checkoutTotalPrice).toBeUndefined();
  });

  // Compares the keys, because `toEqual` treats a field that is undefined like one that is absent.
  it('removes the contexts field of a unit when it becomes empty', () => {
    const details = [{ type: 'SEARCH' }];
    const cart = cartOf({ milk: unit(3, { contexts: [{ quantity: 2, details }] }) });
    const { milk } = applyOperations(cart, [remove(2, { contexts: details })]).sellingUnits;
    expect(Object.keys(milk ?? {})).toEqual(['quantity', 'availabilityStatus']);
  });
});

describe('getSellingUnitUpdatedContextDetails', () => {
  const search = { type: 'SEARCH', term: 'milk' };
  const recipe = { type: 'RECIPE', id: 'pancakes' };
  // Shares its type with `recipe`, so a sort on `type` alone would not line up the two orders in
  // the matching case.
  const tile = { type: 'RECIPE', id: 'waffles' };
  const entry = (quantity: number, ...details: object[]) =>
    ({ quantity, details }) as SellingUnitContextEntry;

  // The columns are the quantity change, the details of the change, the entries before and the
  // entries after. An entry matches when all its details do: the one with just `tile` stays at 1
  // while the one with all three contexts goes from 2 to 3.
  it.each([
    ['starts a list', 1, [search], undefined, [entry(1, search)]],
    ['keeps the list when the change is 0', 0, [search], [entry(2, recipe)], [entry(2, recipe)]],
    ['keeps the list when there are no details', 1, [], [entry(2, recipe)], [entry(2, recipe)]],
    [
      'matches contexts in any order',
      1,
      [tile, search, recipe],
      [entry(1, tile), entry(2, recipe, tile, search)],
      [entry(1, tile), entry(3, recipe, tile, search)],
    ],
    ['drops an entry whose quantity reaches 0', -2, [search], [entry(2, search)], []],
    [
      'adds a negative entry for an unmatched removal',
      -1,
      [recipe],
      [entry(2, search)],
      [entry(2, search), entry(-1, recipe)],
    ],
  ])('%s', (_, change, details, contexts, expected) => {
    expect(getSellingUnitUpdatedContextDetails(change, details, { contexts })).toEqual(expected);
  });
});

describe('cart differences', () => {
  // Between these carts milk gains 1, bread disappears, jam arrives with 2 and eggs stay, so eggs
  // must yield no operation.
  const previous = cartOf({ milk: unit(2), bread: unit(1), eggs: unit(1) });
  const next = cartOf(
    { milk: unit(3), eggs: unit(1), jam: unit(2, { availabilityStatus: soldOut }) },
    { sellingUnitsTotalPrice: 300, checkoutTotalPrice: undefined },
  );
  const difference = calculateCartDifference(previous, next);

  // The missing checkout total of `next` counts as 0, hence 0 - 700 = -700. Operations follow the
  // key order of `previous`, then the new ids.
  it('consist of zero-price operations and the deltas of both totals', () => {
    expect(difference).toEqual({
      operations: [
        operation('ADD', 1, { sellingUnitPrice: 0, deposit: 0 }),
        operation('REMOVE', 1, { sellingUnitId: 'bread', sellingUnitPrice: 0, deposit: 0 }),
        operation('ADD', 2, { sellingUnitId: 'jam', sellingUnitPrice: 0, deposit: 0 }),
      ],
      sellingUnitsTotalPriceDifference: -200,
      checkoutTotalPriceDifference: -700,
    });
  });

  // Jam arrives as available although it is sold out in `next`, as a difference carries no
  // availability. The totals may go below 0 here: 100 - 200 = -100 and 200 - 700 = -500.
  it('change only the quantities and totals of the target cart', () => {
    const cart = cartOf(
      { milk: unit(5, { availabilityStatus: soldOut }), bread: unit(1) },
      { sellingUnitsTotalPrice: 100, checkoutTotalPrice: 200 },
    );
    expect(updateCartBasedOnDifference(cart, difference)).toEqual(
      cartOf(
        { milk: unit(6, { availabilityStatus: soldOut }), jam: unit(2) },
        { sellingUnitsTotalPrice: -100, checkoutTotalPrice: -500 },
      ),
    );
  });
});
