/*
 * Tests the cart from a stepper press to the observed quantity and total, with a test service
 * answering the requests and `hostSends` playing the host. Presses go through the action handler
 * into the `CartRepository` singleton, while host carts reach it through the stores made by
 * `syncCartState`. The repository outlives each test, so `beforeEach` moves the clock on and sends
 * an empty cart before it builds a new handler. Tests wait on the `settled` counter or on received
 * requests rather than for fixed times.
 */
import { configureStore } from '@reduxjs/toolkit';
import {
  CartRepository,
  cartSlice,
  type LegacyCart,
  LegacyCartRepositoryImpl,
  SessionManager,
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
 * Differs from `shownPrice` so that a total reveals its source: three units cost 300 while
 * optimistic and 357 once the service has answered.
 */
const price = 119;

const carts = CartRepository.getInstance();
const createSyncedStore = () =>
  syncCartState(configureStore({ reducer: { cartState: cartSlice.reducer } }));
/**
 * Both stores forward each host cart to the same repository, so every cart is handled at least
 * twice. The expected totals also check that this does not count anything double.
 */
const stores = [createSyncedStore(), createSyncedStore()];

let service: TestService;
let press: PerformZMLAction;
let failures: unknown[];
let presses = 0;
/** Added to `Date.now()`, to expire pending operations without waiting. */
let clockOffset = 0;
let settled = 0;

/** Waits until `count` requests have completed or failed. */
const requestsSettled = async (count: number) => {
  // A count that is never reached keeps this polling until Jest's timeout fails the test.
  while (settled < count) await new Promise((resolve) => setTimeout(resolve, 5));
};

const requestReceived = async () => {
  while (service.received().length === 0) await new Promise((resolve) => setTimeout(resolve, 5));
};

const hostSends = (cart: LegacyCart) =>
  LegacyCartRepositoryImpl.getInstance().setCart(JSON.stringify(cart));

const milk = () => carts.getSellingUnitQuantity('milk');
const total = () => carts.cartObservable.sellingUnitsTotalPrice;

/** A stepper's action: an optimistic update, followed by a debounced request. */
const plus = (quantity: number): ZMLAction => {
  // `presses` is not reset between tests, so no two presses share an id. The request's `quantity`
  // is the new total while the operation adds 1, which is why a burst can drop all requests but
  // the last.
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
  const now = Date.now;
  // `now` must be taken before the spy is installed, or the mock would call itself without end.
  jest.spyOn(Date, 'now').mockImplementation(() => now() + clockOffset);
  service = await startTestService();
});
beforeEach(() => {
  service.reset();
  service.signInAs('noor@example.com');
  // The offset only grows, so the clock never runs backwards between tests. It moves before the
  // empty cart is sent, so that presses left over from the previous test have expired by then.
  clockOffset += 5000;
  hostSends({});
  failures = [];
  settled = 0;
  const host = { onModifyCart: carts.modifyCart, onSetCart: carts.setCart, onRefresh: jest.fn() };
  press = createZMLActionHandler(
    'shop',
    host as never,
    () => undefined,
    (error) => failures.push(error),
    {
      watchRequest: finalize(() => {
        // `finalize` runs on completion and on error alike, so failed requests count too.
        settled += 1;
      }),
    },
  );
});
afterAll(() => service.close());

it('applies every press optimistically and sends only the last of a burst', async () => {
  const shown: number[] = [];
  // Counts its own runs: it must run once at the start and not again when only the milk changes.
  const others = jest.fn(() => carts.getSellingUnitQuantity('oats'));
  const stop = [autorun(() => shown.push(milk())), autorun(others)];
  for (const quantity of [1, 2, 3]) press(plus(quantity));
  // The leading 0 comes from `autorun` running at once on creation.
  expect(shown).toEqual([0, 1, 2, 3]);

  await requestsSettled(1);
  const sent = service.received().filter(({ path }) => path.startsWith('zml-actions'));
  expect(sent.map(({ body }) => body)).toEqual([
    { operation_id: `press-${presses}`, selling_unit_id: 'milk', quantity: 3 },
  ]);
  // The response confirms the whole burst.
  expect(total()).toBe(3 * price);

  press(plus(4));
  await requestsSettled(2);
  expect(total()).toBe(4 * price);
  // A response that made the quantity jump, even briefly, would leave an extra entry here.
  expect(shown).toEqual([0, 1, 2, 3, 4]);
  expect(others).toHaveBeenCalledTimes(1);
  for (const dispose of stop) dispose();
});

it('keeps a press applied while the response to the previous one is late', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', delay: 150 });
  const shown: number[] = [];
  const stop = autorun(() => shown.push(milk()));
  press(plus(1));
  // The first request must be out before the second press. Within the 30 ms debounce the two would
  // merge into one request, and waiting for two would never end.
  await requestReceived();
  press(plus(2));
  // The second response arrives first; the first is then stale and ignored.
  await requestsSettled(2);
  expect(shown).toEqual([0, 1, 2]);
  expect(total()).toBe(2 * price);
  stop();
});

it('rolls back a press that the server refuses', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'error', status: 500 });
  press(plus(1));
  await requestsSettled(1);
  expect(failures).toHaveLength(1);
  expect([milk(), total()]).toEqual([0, 0]);
});

it('recovers after a request that never gets a response', async () => {
  service.misbehave({ method: 'POST', path: 'zml-actions/*', outcome: 'silence' });
  press(plus(1));
  await requestReceived();
  expect([milk(), total()]).toEqual([1, shownPrice]);

  // Lets the unanswered press expire. The next request carries the full quantity 2, so the
  // service's cart covers both presses: 2 * 119 = 238.
  clockOffset += 5000;
  press(plus(2));
  await requestsSettled(1);
  expect([milk(), total()]).toEqual([2, 2 * price]);
  expect(failures).toEqual([]);
});

it("combines the host's updates with the customer's presses", async () => {
  const oats = (quantity: number): LegacyCart => ({
    items: [{ id: 'line', displayPrice: 250, items: [{ id: 'oats' }] }],
    decoratorOverrides: { oats: [{ type: 'QUANTITY', quantity }] },
    checkoutTotalPrice: quantity * 250,
  });
  const both = () => [milk(), carts.getSellingUnitQuantity('oats'), total()];

  press(plus(1));
  hostSends({ ...oats(1), updateType: 'OPTIMISTIC_UPDATE' });
  expect(both()).toEqual([1, 1, shownPrice + 250]);
  hostSends({ ...oats(2), updateType: 'OPTIMISTIC_UPDATE' });
  // The second optimistic host cart replaces the first instead of adding to it: 100 + 500 = 600,
  // not 850.
  expect(both()).toEqual([1, 2, shownPrice + 500]);
  for (const store of stores) {
    // `toMatchObject` because the stored cart also carries `updateType`.
    expect(store.getState().cartState.legacyCart).toMatchObject(oats(2));
  }

  // The service does not know about the oats yet; its cart wins until the host's next update.
  await requestsSettled(1);
  expect(both()).toEqual([1, 0, price]);
  hostSends({ ...oats(2), updateType: 'BACKEND_UPDATE' });
  expect(both()).toEqual([0, 2, 500]);
});

it('replays the last host cart to a store that subscribes later', () => {
  hostSends({ mts: 7 });
  // The state is read without waiting, so the replay must happen during the subscription itself.
  expect(createSyncedStore().getState().cartState.legacyCart).toEqual({ mts: 7 });
});

it('empties the cart on sign-out and ignores the late response to an earlier press', async () => {
  const sessions = SessionManager.getInstance();
  // Starts a session so that the `undefined` below really ends one.
  sessions.setUserSession({ userId: 'noor', featureFlags: [] });
  service.misbehave({ method: 'POST', path: 'zml-actions/*', delay: 300 });
  press(plus(1));
  // Falls into the same burst as the press before it, so only one request has to settle.
  press(plus(2));
  await requestReceived();

  sessions.setUserSession(undefined);
  expect([milk(), carts.cartBadgeTotalObservable]).toEqual([0, 0]);
  await requestsSettled(1);
  expect([milk(), carts.cartBadgeTotalObservable]).toEqual([0, 0]);
  // `beforeEach` sent a cart without `items`, so the empty array shows that signing out replaced
  // the cart that new stores receive.
  expect(createSyncedStore().getState().cartState.legacyCart?.items).toEqual([]);
});
