/*
 * Times an optimistic cart change among 100 lines and counts how many line observers it re-runs.
 * Each round times one `press`, then `settle` puts the starting cart back untimed, so that every
 * measured change starts from the same quantities. 500 unmeasured rounds warm up the code first,
 * and `rows` holds the formatted results.
 */
import { autorun } from 'mobx';
import { NEVER } from 'rxjs';
import { AvailabilityStatusType, type Cart, CartOperationType } from '../markup';
import { CartRepository } from './CartRepository';

const lines = 100;
const rounds = 5000;

const cart: Cart = {
  sellingUnits: Object.fromEntries(
    Array.from({ length: lines }, (_, index) => [
      `s${index}`,
      {
        quantity: 2,
        availabilityStatus:
          index % 10 === 0
            ? {
                type: AvailabilityStatusType.Unavailable,
                label: 'Back on Friday',
                deeplink: `app://alternatives?id=s${index}`,
                reason: 'OUT_OF_STOCK',
                replacements: [{ sellingUnitId: 's1', imageId: 'i1' }],
              }
            : { type: AvailabilityStatusType.Available },
        contexts: [{ quantity: 2, details: [{ type: 'SEARCH', term: 'milk', rank: index }] }],
      },
    ]),
  ),
  sellingUnitsTotalPrice: 20_000,
  checkoutTotalPrice: 21_000,
  generatedAt: 1,
};

/**
 * `NEVER` emits nothing, so the store runs without a session or feature flags.
 */
const store = new CartRepository(NEVER);
store.setCart(cart);

// Simulates one stepper per line, each observing its quantity and availability.
let renders = 0;
// An autorun also runs once on creation, so `renders` is 100 after this loop; the rounds below
// count differences.
for (const id of Object.keys(cart.sellingUnits)) {
  autorun(() => {
    store.getSellingUnitQuantity(id);
    store.isUnavailable(id);
    renders += 1;
  });
}

const operation = { sellingUnitPrice: 199, deposit: 25, quantity: 1 };
/**
 * As `lines` is even, even lines are only added to (2 to 3) and odd ones only reduced (2 to 1).
 * The autoruns finish before `modifyCart` returns, so their time is included.
 */
const press = (round: number): number => {
  const type = round % 2 === 0 ? CartOperationType.Add : CartOperationType.Remove;
  const operations = [{ ...operation, type, sellingUnitId: `s${round % lines}` }];
  const start = performance.now();
  store.modifyCart(operations, `press-${round}`);
  return performance.now() - start;
};
/**
 * Confirms the press by its id, so that pending operations do not pile up over the rounds.
 */
const settle = (round: number) => store.setCart(cart, `press-${round}`);

for (let round = 0; round < 500; round += 1) {
  press(round);
  settle(round);
}

const durations: number[] = [];
let rerenders = 0;
for (let round = 0; round < rounds; round += 1) {
  const before = renders;
  durations.push(press(round));
  rerenders += renders - before;
  settle(round);
}
// Without a comparator, numbers would sort as strings.
durations.sort((a, b) => a - b);

const microseconds = (quantile: number) =>
  `${((durations[Math.floor(rounds * quantile)] ?? 0) * 1000).toFixed(0)} µs`;

export const rows = [
  {
    figure: `an optimistic change among ${lines} lines: median / 99th percentile`,
    measured: `${microseconds(0.5)} / ${microseconds(0.99)}`,
  },
  { figure: '  steppers re-rendered per change', measured: (rerenders / rounds).toFixed(2) },
];
