import { hostBridge } from 'lumtor-store-platform';
import { FirebaseAnalyticsHelper } from '.';

it('hands named events to the host, with the keys of their payload in snake case', async () => {
  const heard: unknown[] = [];
  hostBridge.listen('rov.evovovodore.coreapi.ern.api.event.logFirebaseAnalytics', (event) =>
    heard.push(event),
  );
  const { logFirebaseEvent } = FirebaseAnalyticsHelper.getInstance();
  logFirebaseEvent({ eventName: '', payload: { orderId: 1 } });
  logFirebaseEvent({ payload: { orderId: 1 } });
  logFirebaseEvent({ eventName: 'purchase', isFirst: true });
  logFirebaseEvent({ eventName: 'purchase', payload: { items: [{ itemId: 2 }] } });
  await new Promise((resolve) => setImmediate(resolve));
  expect(heard).toEqual([
    { eventName: 'purchase', isFirst: true, payload: {} },
    { eventName: 'purchase', payload: { items: [{ item_id: 2 }] } },
  ]);
});
