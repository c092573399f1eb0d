/*
 * Measures what a change of one quantity costs in the mounted basket. It starts the host and
 * checks that somebody is signed in, stores a first cart, mounts the root, and then counts renders
 * in separate parts of the page. Only after that does it time the updates, and it reports the
 * median. Each measurement stores a new cart, which differs from the last in the quantity of one
 * line.
 */
import 'lumtor-store-basket-miniapp';
import { createHost, readSettings } from 'lumtor-host/launches';
import {
  type LegacyCart,
  LegacyCartRepositoryImpl,
  SessionManager,
  startSynchronization,
} from 'lumtor-store-core';
import { hostBridge } from 'lumtor-store-platform';
import { type Benchmark, countRenders, mountRoot, timeUpdate, wait } from './measure';
import { formatTime, median, zeroRow } from './rows';

const LINES = 100;
/**
 * The last line, because the list scrolls to its end and has that row mounted.
 */
const CHANGED_LINE = LINES - 1;
const PRICE = 129;

/**
 * The other lines hold one article each, so a changed quantity of 2 makes the total 129 × (99 + 2)
 * = 13029.
 */
const createCart = (changedQuantity: number): LegacyCart => ({
  checkoutTotalPrice: PRICE * (LINES - 1 + changedQuantity),
  mts: changedQuantity,
  items: Array.from({ length: LINES }, (_, index) => {
    const quantity = index === CHANGED_LINE ? changedQuantity : 1;
    return {
      id: `line-${index}`,
      displayPrice: PRICE * quantity,
      items: [
        {
          id: `article-${index}`,
          name: `Article ${index}`,
          imageIds: ['milk'],
          decorators: [{ type: 'QUANTITY', quantity }],
          sellingUnitContextsForMutations: [],
          analyticsContexts: [{ schema: 'source', data: { index } }],
        },
      ],
    };
  }),
});

const findAll = (testID: string) => [...document.querySelectorAll(`[data-testid="${testID}"]`)];

/** Changes one quantity in the real basket root, and counts what re-renders. */
export const basketBenchmark: Benchmark = async ({ rounds }) => {
  // The footer page needs a customer. The carts come from here, not from the host.
  startSynchronization();
  const host = createHost(hostBridge, readSettings(new URL(window.location.origin)));
  await host.start();
  await wait(500);
  if (!SessionManager.getInstance().getUserSession()?.userId)
    throw new Error('Nobody is signed in');

  let quantity = 1;
  // Raises the quantity first, so no two carts are equal and each call is a real change. The JSON
  // is made before the clock starts.
  const changeQuantity = () => {
    const json = JSON.stringify(createCart(++quantity));
    return timeUpdate(() => LegacyCartRepositoryImpl.getInstance().setCart(json));
  };
  // The root needs a cart to show when it mounts.
  changeQuantity();

  mountRoot('VezoveZezudBasketMiniApp', { viewId: 'bench' });
  // The list scrolls to its end and renders its rows in batches.
  await wait(5000);

  // `countRenders` watches one element at a time, so each gets a change of its own.
  const countIn = async (element?: Element) => {
    if (!element) throw new Error('The basket did not render');
    const { mounted, rerendered } = await countRenders(element, async () => changeQuantity());
    return mounted + rerendered;
  };
  // `pop` takes the last row, that of the changed line, out of the array, which leaves the rows
  // that should not render.
  const otherRows = findAll('Orderline');
  const changedRow = await countIn(otherRows.pop());
  const totals = await countIn(findAll('Generic.TotalsSection.ToPaySection')[0]);
  const button = await countIn(findAll('Basket.CheckoutButton')[0]);
  const footer = await countIn(findAll('Basket.Footer')[0]);
  let others = 0;
  for (const row of otherRows) others += await countIn(row);

  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    // Lets work left over from the previous update finish outside the timed part.
    await wait(50);
    times.push(changeQuantity());
  }
  return [
    { figure: `one quantity changes among ${LINES} lines`, measured: formatTime(median(times)) },
    {
      figure: 're-renders in its line / amount to pay / button / footer',
      measured: [changedRow, totals, button, footer].join(' / '),
    },
    zeroRow(`re-renders in the ${otherRows.length} other mounted lines`, others),
  ];
};
