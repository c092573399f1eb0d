/*
 * Runs stepper presses and host carts against one shared `CartRepository` and a test service, and
 * compares the quantities and totals seen at each stage. A press changes the cart through the
 * handler's `onModifyCart` and leads to a debounced request; a host cart arrives through the
 * stores set up by `syncCartState`. State survives from test to test, so `beforeEach` advances the
 * clock, sends an empty cart and resets the counters. Some tests use fixed pauses, which are tied
 * to the 30 ms debounce in `plus`.
 */
import { configureStore } from '@reduxjs/toolkit';
import {
  CartRepository,
  cartSlice,
  type LegacyCart,
  LegacyCartRepositoryImpl,
  type ZMLAction,
} from 'lumtor-store-core';
import { createZMLActionHandler, type PerformZMLAction } from 'lumtor-store-design-system';
import { startTestService, type TestService } from 'lumtor-store-testing';
import { autorun } from 'mobx';
import { finalize } from 'rxjs';
import { syncCartState } from '.';

/** A tile may show an older price than the service's. */
const shownPrice = 100;
/**
 * The gap between 100 and 119 shows whose price a total uses: two units make 200 as pressed and
 * 238 as answered.
 */
const price = 119;

const carts = CartRepository.getInstance();
const followingStore = () =>
  syncCartState(configureStore({ reducer: { cartState: cartSlice.reducer } }));
/**
 * Created once for the whole run. Each store has its own subscription, so a host cart reaches the
 * repository once per store.
 */
const stores = [followingStore(), followingStore()];

let service: TestService;
let press: PerformZMLAction;
let failures: unknown[];
let presses = 0;
/** By which the clock is ahead, in milliseconds. */
let ahead = 0;
let settled = 0;

/** Until so many requests of the test have their answers, or have failed. */
const requestsSettled = async (count: number) => {
  while (settled < count) await new Promise((resolve) => setTimeout(resolve, 5));
};

/**
 * The repository takes the cart as JSON text, so fields that are undefined do not arrive.
 */
const hostSends = (cart: LegacyCart) =>
  LegacyCartRepositoryImpl.getInstance().setCart(JSON.stringify(cart));

const milk = () => carts.getSellingUnitQuantity('milk');
const total = () => carts.cartObservable.sellingUnitsTotalPrice;

/** What a document gives a stepper: the cart changes now, the service hears the last of a burst. */
const plus = (quantity: number): ZMLAction => {
  // Numbered across all tests, so an id is never used twice. The same id goes into the local
  // operation and into the request.
  const operationId = `press-${++presses}`;
  const unit = { sellingUnitId: 'milk', sellingUnitPrice: shownPrice };
  return {
    actionType: 'MODIFY_CART',
    operations: [{ type: 'ADD', quantity: 1, ...unit }],
    operationId,
    onNext: {
      actionType: 'URL',
      path: 'cart/modify',
      payload: { operationId, sellingUnitId: 'milk', quantity },
      debounce: { key: 'milk', delay: 30 },
    },
  };
};

beforeAll(async () => {
  // Keeps the real clock. Reading `Date.now` inside the mock would call the mock again.
  const now = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + ahead);
  service = await startTestService();
});
beforeEach(() => {
  service.reset();
  service.signInAs('noor@example.com');
  // Added to the earlier advances and not set, so time moves only forwards from one test to the
  // next.
  ahead += 5000;
  hostSends({});
  failures = [];
  settled = 0;
  const host = { onModifyCart: carts.modifyCart, onSetCart: carts.setCart };
  press = createZMLActionHandler(
    'shop',
    host as never,
    () => undefined,
    (error) => failures.push(error),
    finalize(() => {
      // Counts a request that fails as well as one that completes, which the test of the refused
      // press relies on.
      settled += 1;
    }),
  );
});
afterAll(() => service.close());

it('shows every press at once, and sends the last one', async () => {
  const shown: number[] = [];
  const others = jest.fn(() => carts.getSellingUnitQuantity('oats'));
  const stop = [autorun(() => shown.push(milk())), autorun(others)];
  for (const quantity of [1, 2, 3]) press(plus(quantity));
  // `autorun` runs immediately, which gives the 0 before the three presses.
  expect(shown).toEqual([0, 1, 2, 3]);

  await requestsSettled(1);
  const sent = service.received().filter(({ path }) => path.startsWith('zml-actions'));
  expect(sent.map(({ body }) => body)).toEqual([
    { operation_id: `press-${presses}`, selling_unit_id: 'milk', quantity: 3 },
  ]);
  // The first two presses have no answer of their own and wait for their age.
  expect(total()).toBe(3 * shownPrice);

  // Makes the waiting presses old enough to be dropped. After the next answer all four units have
  // the service's price: 4 * 119 = 476.
  ahead += 5000;
  press(plus(4));
  await requestsSettled(2);
  expect(total()).toBe(4 * price);
  expect(shown).toEqual([0, 1, 2, 3, 4]);
  // The observer of the oats must not run again when the milk changes.
  expect(others).toHaveBeenCalledTimes(1);
  for (const end of stop) end();
});

it('keeps a press in sight while the answer to the one before comes late', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', delay: 150 });
  const shown: number[] = [];
  const stop = autorun(() => shown.push(milk()));
  press(plus(1));
  // Longer than the debounce of 30 ms, so the first press gets its own request, and shorter than
  // the delay of 150 ms, so its answer is still on the way.
  await new Promise((resolve) => setTimeout(resolve, 60));
  press(plus(2));
  // The second answer comes first: the first one is older and changes nothing.
  await requestsSettled(2);
  expect(shown).toEqual([0, 1, 2]);
  expect(total()).toBe(2 * price);
  stop();
});

it('leaves a refused press in sight until the cart changes next', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
  press(plus(1));
  await requestsSettled(1);
  expect(failures).toHaveLength(1);
  expect(milk()).toBe(1);

  // The clock alone is expected to change nothing on screen; the host's cart in the next step
  // brings the quantity to 0.
  ahead += 5000;
  expect(milk()).toBe(1);
  hostSends({ updateType: 'BACKEND_UPDATE' });
  expect([milk(), total()]).toEqual([0, 0]);
});

it('finds its way back after a service that kept silent', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'silence' });
  press(plus(1));
  // Leaves time for the debounced request to go out, so that the press is checked while its answer
  // is outstanding.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([milk(), total()]).toEqual([1, shownPrice]);

  ahead += 5000;
  press(plus(2));
  await requestsSettled(1);
  expect([milk(), total()]).toEqual([2, 2 * price]);
  expect(failures).toEqual([]);
});

it("lets the host's changes and the customer's presses stand side by side", async () => {
  // There are no fees or deposits, so the subtotal equals the checkout total: two oats make 500.
  // The quantity is read from the overrides and not from the line.
  const oats = (quantity: number): LegacyCart => ({
    items: [{ id: 'line', displayPrice: 250, items: [{ id: 'oats' }] }],
    decoratorOverrides: { oats: [{ type: 'QUANTITY', quantity }] },
    checkoutTotalPrice: quantity * 250,
  });
  const both = () => [milk(), carts.getSellingUnitQuantity('oats'), total()];

  press(plus(1));
  hostSends({ ...oats(1), updateType: 'OPTIMISTIC_UPDATE' });
  // The optimistic host cart leaves the pending press in place: 100 + 250 = 350.
  expect(both()).toEqual([1, 1, shownPrice + 250]);
  hostSends({ ...oats(2), updateType: 'OPTIMISTIC_UPDATE' });
  expect(both()).toEqual([1, 2, shownPrice + 500]);
  for (const store of stores) {
    expect(store.getState().cartState.legacyCart).toMatchObject(oats(2));
  }

  // The service knows nothing of the oats yet; its cart is the newest until the host's next one.
  await requestsSettled(1);
  expect(both()).toEqual([1, 0, price]);
  hostSends({ ...oats(2), updateType: 'BACKEND_UPDATE' });
  // This cart is not optimistic and has no milk, so it replaces the service's cart and the milk
  // drops to 0.
  expect(both()).toEqual([0, 2, 500]);
});

it('hands a cart that came before it to a store that starts to follow', () => {
  hostSends({ mts: 7 });
  // Nothing is awaited here, so the store must have the cart as soon as it has subscribed.
  expect(followingStore().getState().cartState.legacyCart).toEqual({ mts: 7 });
});
