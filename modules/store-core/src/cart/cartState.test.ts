import type { Cart, CartOperation } from '../markup';
import {
  type CartState,
  handleNativeCart,
  initialCartState,
  modifyCart,
  setCart,
  shownCart,
} from './cartState';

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
const answer =
  (quantity: number, id?: string, generatedAt?: number): Step =>
  (state, now) =>
    setCart(state, cartWith(quantity, generatedAt), id, now);
const host =
  (quantity: number, kind: 'optimistic' | 'confirmed'): Step =>
  (state, now) =>
    handleNativeCart(state, cartWith(quantity), kind === 'optimistic', now);

/** Each step with its time in ms and the quantity that shows after it. */
type Course = [now: number, step: Step, shown: number][];

it.each<[string, Course]>([
  [
    'a press shows at once, then the server settles it',
    [
      [0, press('a'), 1],
      [100, answer(7, 'a'), 7],
    ],
  ],
  [
    'a confirmed press does not settle the one after it',
    [
      [0, press('a'), 1],
      [100, press('b'), 2],
      [200, answer(1, 'a'), 2],
      [300, answer(2, 'b'), 2],
      [400, answer(3), 3],
    ],
  ],
  [
    'an answer without an id settles nothing',
    [
      [0, press('a'), 1],
      [100, answer(5), 1],
      [200, answer(6, 'a'), 6],
    ],
  ],
  [
    'the same operation a second time takes itself back',
    [
      [0, press('a'), 1],
      [100, press('a'), 0],
    ],
  ],
  [
    'a press whose answer is lost counts until a change comes that finds it five seconds old',
    [
      [0, answer(3), 3],
      [0, press('lost'), 4],
      [4999, answer(3), 4],
      [5000, answer(3), 3],
    ],
  ],
  [
    'each operation has its own age',
    [
      [0, press('lost'), 1],
      [3000, press('b'), 2],
      [6000, answer(0), 2],
      [8000, answer(0), 0],
    ],
  ],
  [
    'an older cart of the server is dropped, but settles its operation',
    [
      [0, answer(5, undefined, 20), 5],
      [0, press('a'), 6],
      [100, answer(4, 'a', 19), 5],
      [200, answer(6, undefined, 20), 6],
    ],
  ],
  [
    'a cart without a stamp replaces, and is replaced',
    [
      [0, answer(5, undefined, 20), 5],
      [100, host(2, 'confirmed'), 2],
      [200, answer(3, undefined, 10), 3],
    ],
  ],
  [
    'a cart that lists no units is an empty one',
    [
      [0, answer(5), 5],
      [100, (state, now) => setCart(state, JSON.parse('{"checkoutTotalPrice":0}'), 'a', now), 0],
      [200, press('b'), 1],
    ],
  ],
  [
    'an optimistic cart of the host moves the shown cart by what it changed',
    [
      [0, answer(5), 5],
      [100, host(1, 'optimistic'), 6],
      [200, host(1, 'optimistic'), 6],
      [300, press('a'), 7],
      [400, host(3, 'optimistic'), 9],
      [500, answer(8, 'a'), 8],
      [600, host(0, 'optimistic'), 5],
      [700, host(4, 'confirmed'), 4],
    ],
  ],
  [
    'an optimistic cart of the host lets expired operations go first',
    [
      [0, press('lost'), 1],
      [5000, host(3, 'optimistic'), 3],
    ],
  ],
])('%s', (_, course) => {
  let state = initialCartState();
  const shown = course.map(([now, step]) => {
    state = step(state, now);
    return shownCart(state).sellingUnits.milk?.quantity ?? 0;
  });
  expect(shown).toEqual(course.map(([, , quantity]) => quantity));
});
