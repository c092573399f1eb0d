/*
 * Listens on the host side of the bridge to check which analytics events arrive there and in what
 * shape.
 */
import { hostBridge } from 'lumtor-store-platform';
import { FirebaseAnalyticsHelper } from '.';

it('forwards named events to the host with snake_case payload keys', async () => {
  const received: unknown[] = [];
  hostBridge.listen('rov.evovovodore.coreapi.ern.api.event.logFirebaseAnalytics', (event) =>
    received.push(event),
  );
  // Works detached from the instance because the method is an arrow function property.
  const { logFirebaseEvent } = FirebaseAnalyticsHelper.getInstance();
  // An empty name is dropped just like a missing one, so two of the four calls arrive.
  logFirebaseEvent({ eventName: '', payload: { orderId: 1 } });
  logFirebaseEvent({ payload: { orderId: 1 } });
  logFirebaseEvent({ eventName: 'purchase', isFirst: true });
  logFirebaseEvent({ eventName: 'purchase', payload: { items: [{ itemId: 2 }] } });
  await new Promise((resolve) => setImmediate(resolve));
  expect(received).toEqual([
    { eventName: 'purchase', isFirst: true, payload: {} },
    { eventName: 'purchase', payload: { items: [{ item_id: 2 }] } },
  ]);
});
