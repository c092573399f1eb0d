/*
 * Runs the cart reducers through timed scenarios and checks the milk quantity that is shown after
 * each step. `press`, `response` and `host` build steps for a change by the customer, a server
 * cart and a host cart. The time is passed in, so expiry needs no fake clock.
 */
import type { Cart, CartOperation } from '../markup';
import {
  type CartState,
  handleNativeCart,
  initialCartState,
  modifyCart,
  publishedCart,
  setCart,
} from './cartState';

/**
 * A quantity of 0 leaves the unit out, as `applyOperations` does.
 */
const cartWith = (quantity: number, generatedAt?: number): Cart => ({
  sellingUnits:
    quantity > 0 ? { milk: { quantity, availabilityStatus: { type: 'AVAILABLE' } } } : {},
  sellingUnitsTotalPrice: quantity * 100,
  checkoutTotalPrice: quantity * 100,
  generatedAt,
});

const plus: CartOperation[] = [
  { type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 100 },
];

type Step = (state: CartState, now: number) => CartState;
const press =
  (id: string): Step =>
  (state, now) =>
    modifyCart(state, plus, id, now);
/**
 * Without `generatedAt` the cart is never stale, and without an id it confirms nothing.
 */
const response =
  (quantity: number, id?: string, generatedAt?: number): Step =>
  (state, now) =>
    setCart(state, cartWith(quantity, generatedAt), id, now);
const host =
  (quantity: number, kind: 'optimistic' | 'confirmed'): Step =>
  (state, now) =>
    handleNativeCart(state, cartWith(quantity), kind === 'optimistic', now);

/** Each step with its time in ms and the expected quantity afterwards. */
type Scenario = [now: number, step: Step, shown: number][];

// While anything is pending, the optimistic cart stays as it is: after 'a' is confirmed with 1,
// the 2 remains visible because of 'b'. An operation recorded at 0 still counts at 4999 and is
// gone at 5000. Optimistic host carts move the shown cart by their change since the host's last
// cart: 1 to 3 turns 7 into 9, and 3 to 0 turns 8 into 5.
it.each<[string, Scenario]>([
  [
    'an operation applies optimistically until the server confirms it',
    [
      [0, press('a'), 1],
      [100, response(7, 'a'), 7],
    ],
  ],
  [
    'confirming one operation leaves a later one pending',
    [
      [0, press('a'), 1],
      [100, press('b'), 2],
      [200, response(1, 'a'), 2],
      [300, response(2, 'b'), 2],
      [400, response(3), 3],
    ],
  ],
  [
    'a response without an operation id confirms nothing',
    [
      [0, press('a'), 1],
      [100, response(5), 1],
      [200, response(6, 'a'), 6],
    ],
  ],
  [
    'repeating an operation id cancels the operation',
    [
      [0, press('a'), 1],
      [100, press('a'), 0],
    ],
  ],
  [
    'an unconfirmed operation expires at the first update after five seconds',
    [
      [0, response(3), 3],
      [0, press('lost'), 4],
      [4999, response(3), 4],
      [5000, response(3), 3],
    ],
  ],
  [
    'operations expire individually',
    [
      [0, press('lost'), 1],
      [3000, press('b'), 2],
      [6000, response(0), 2],
      [8000, response(0), 0],
    ],
  ],
  [
    'a stale server cart is ignored but still confirms its operation',
    [
      [0, response(5, undefined, 20), 5],
      [0, press('a'), 6],
      [100, response(4, 'a', 19), 5],
      [200, response(6, undefined, 20), 6],
    ],
  ],
  [
    'a host cart always replaces, and is always replaced',
    [
      [0, response(5, undefined, 20), 5],
      [100, host(2, 'confirmed'), 2],
      [200, response(3, undefined, 10), 3],
    ],
  ],
  [
    'an optimistic host cart is applied as a difference',
    [
      [0, response(5), 5],
      [100, host(1, 'optimistic'), 6],
      [200, host(1, 'optimistic'), 6],
      [300, press('a'), 7],
      [400, host(3, 'optimistic'), 9],
      [500, response(8, 'a'), 8],
      [600, host(0, 'optimistic'), 5],
      [700, host(4, 'confirmed'), 4],
    ],
  ],
  [
    'expired operations are dropped before an optimistic host cart is applied',
    [
      [0, press('lost'), 1],
      [5000, host(3, 'optimistic'), 3],
    ],
  ],
])('%s', (_, scenario) => {
  let state = initialCartState();
  // Each step continues from the state that the previous one left, so the order of a scenario
  // matters.
  const shown = scenario.map(([now, step]) => {
    state = step(state, now);
    return publishedCart(state).sellingUnits.milk?.quantity ?? 0;
  });
  expect(shown).toEqual(scenario.map(([, , quantity]) => quantity));
});
