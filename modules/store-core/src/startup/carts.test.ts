/*
 * Drives the start-up wiring as the host would: bridge events fill the carts, and the badge total
 * comes back as a message. The handlers are registered once and the tests share the same carts and
 * sessions, so their order matters. The badge test, for one, needs a bridge on which
 * `onNativeReady` has not fired yet.
 */
import { hostBridge, watchMessages } from 'lumtor-store-platform';
import { firstValueFrom } from 'rxjs';
import { CartRepository } from '../cart';
import { LegacyCartRepositoryImpl } from '../hostCart';
import type { CartOperation } from '../markup';
import { SessionManager } from '../session';
import { startSynchronization } from './startSynchronization';

const name = (event: string) => `rov.evovovodore.coreapi.ern.api.event.${event}`;
/**
 * A timer runs after the promise callbacks already queued, which lets emitted events reach their
 * listeners.
 */
const flushBridge = () => new Promise((resolve) => setTimeout(resolve));
const plus: CartOperation[] = [
  { type: 'ADD', sellingUnitId: 'milk', quantity: 1, sellingUnitPrice: 100 },
];

beforeAll(startSynchronization);

it("publishes the host's cart to subscribers", async () => {
  const carts: unknown[] = [];
  LegacyCartRepositoryImpl.getInstance()
    .cart()
    .subscribe((cart) => carts.push(cart));
  hostBridge.emit(name('onCartUpdate'), { data: '{"checkoutTotalPrice":5}' });
  await flushBridge();
  expect(carts).toEqual([{ checkoutTotalPrice: 5 }]);
});

it('sends the badge total synchronously, once per change', async () => {
  const sent: unknown[] = [];
  watchMessages((from, message) => {
    if (from === 'system') sent.push(message);
  });
  // Empties the list as it reads it, so each call returns only what was sent since the previous
  // one.
  const totals = () => sent.splice(0).map((message) => JSON.stringify(message));
  const carts = CartRepository.getInstance();

  // No reaction runs before `onNativeReady`, so this change to 100 sends nothing.
  carts.modifyCart(plus, 'before anybody asked');
  expect(totals()).toEqual([]);

  hostBridge.emit(name('onNativeReady'));
  await flushBridge();
  expect(totals()).toEqual([expect.stringMatching(/cartTotalPrice.*100/)]);

  // The new reaction sends 100 again at once. Were the old one still alive, the change below would
  // send 200 twice.
  hostBridge.emit(name('onNativeReady'));
  await flushBridge();
  expect(totals()).toEqual([expect.stringMatching(/cartTotalPrice.*100/)]);

  // There is no flush here: the total must have been sent by the time `modifyCart` returns.
  carts.modifyCart(plus, 'a');
  expect(totals()).toEqual([expect.stringMatching(/cartTotalPrice.*200/)]);
});

it("zeroes the badge on sign-out and does not replay the previous customer's cart", async () => {
  const sessions = SessionManager.getInstance();
  sessions.setUserSession({ userId: 'noor', featureFlags: [] });
  hostBridge.emit(name('onNativeReady'));
  hostBridge.emit(name('onCartUpdate'), { data: '{"checkoutTotalPrice":498}' });
  CartRepository.getInstance().modifyCart(plus, 'before sign-out');
  await flushBridge();
  const totals: unknown[] = [];
  // Listening starts after the flush, so the totals of the signed-in customer are not recorded.
  hostBridge.listen(name('cartTotalPrice'), (total) => totals.push(total));

  sessions.setUserSession({ userId: '', featureFlags: [] });
  await flushBridge();
  expect(totals).toEqual([0]);
  const replayed = await firstValueFrom(LegacyCartRepositoryImpl.getInstance().cart());
  expect(replayed).toEqual({ items: [], checkoutTotalPrice: 0 });
});
