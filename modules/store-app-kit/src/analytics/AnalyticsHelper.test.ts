import { waitFor } from '@testing-library/react-native';
import { SessionManager } from 'lumtor-store-core';
import {
  reportedEvents,
  sendEventsFromNode,
  startTestService,
  type TestService,
} from 'lumtor-store-testing';
import {
  AnalyticsHelper,
  SchemaUrl,
  StructuredEventAction,
  StructuredEventCategory,
  TabContext,
} from '.';

const sessions = SessionManager.getInstance();
let service: TestService;
let analytics: AnalyticsHelper;

beforeAll(async () => {
  sendEventsFromNode();
  analytics = AnalyticsHelper.getInstance();
  analytics.trackScreen('before the start');
  service = await startTestService();
});
afterAll(() => service.close());

/** Waits for the next events to reach the collector. */
const reported = async (count = 1) => {
  await waitFor(() => expect(service.tracked()).toHaveLength(count));
  const events = reportedEvents(service);
  service.reset();
  return events;
};

it('queues events until the host has sent the sessions', async () => {
  expect(await reported()).toEqual([
    { event: 'before the start', appId: 'ios-1.15.0-200', contexts: [] },
  ]);
});

it('converts context keys to snake_case and leaves event data unchanged', async () => {
  const delivery = { schema: SchemaUrl.Delivery, data: { orderIds: ['1'], deliveryId: '2' } };
  const sentDelivery = { ...delivery, data: { order_ids: ['1'], delivery_id: '2' } };
  const openProduct = { schema: SchemaUrl.OpenProduct, data: { productId: '3' } };
  const ownAction = { schema: SchemaUrl.GenericAction, data: { action: 'swipe', target: 'row' } };
  const tap = { schema: SchemaUrl.GenericAction, data: { action: 'tap', target: 'button' } };

  analytics.trackScreen('delivery', [delivery]);
  analytics.trackAction(openProduct, [delivery]);
  analytics.trackGenericAction('tap', 'button', [delivery]);
  analytics.trackGenericAction('tap', 'button', [delivery, ownAction]);
  analytics.trackStructuredEvent(
    StructuredEventCategory,
    StructuredEventAction.ViewComponent,
    undefined,
    'banner',
    2,
    [delivery],
  );
  const events = await reported(5);
  expect(events.map(({ event, contexts }) => [event, ...contexts])).toEqual([
    ['delivery', sentDelivery],
    [openProduct, sentDelivery],
    [tap, sentDelivery],
    [ownAction, sentDelivery, ownAction],
    [['GENERIC', 'VIEW_COMPONENT', undefined, 'banner', '2'], sentDelivery],
  ]);
});

it('attaches the user and global contexts, and keeps the last backend context', async () => {
  const signIn = (userId?: string) =>
    sessions.setUserSession(userId ? { userId, featureFlags: [] } : undefined);
  const respond = (lumtorMetaInfo?: string) =>
    sessions.setNetworkSession({ baseUrl: service.url, lumtorMetaInfo });

  signIn('7');
  respond('profile-a');
  analytics.trackScreen('first');
  respond('');
  signIn('8');
  analytics.trackScreen('second');
  signIn();
  analytics.trackScreen('nobody');
  respond('profile-b');
  analytics.trackScreen('last');

  const events = await reported(4);
  const profile = (name: string) => [
    { schema: SchemaUrl.Backend, data: { configuration_profile: name } },
  ];
  expect(events.map(({ event, userId, contexts }) => [event, userId, contexts])).toEqual([
    ['first', '7', profile('profile-a')],
    ['second', '8', profile('profile-a')],
    ['nobody', undefined, profile('profile-a')],
    ['last', undefined, profile('profile-b')],
  ]);
});

it('keeps the user and global contexts when the tracker is recreated', async () => {
  analytics.setTabContext(TabContext.Page);
  sessions.setUserSession({ userId: '9', featureFlags: [] });
  const device = sessions.getDeviceSession();
  if (device) sessions.setDeviceSession({ ...device, appVersion: '2.0.0' });
  await waitFor(async () => {
    analytics.trackScreen('updated');
    const { appId, contexts, userId } = (await reported())[0] ?? {};
    expect(appId).toBe('ios-2.0.0-200');
    expect(userId).toBe('9');
    expect(contexts?.map(({ data }) => data)).toEqual([
      { configuration_profile: 'profile-b' },
      { name: 'page' },
    ]);
  });
});

it('times a topic from its latest start to its first finish', async () => {
  const now = jest.spyOn(Date, 'now');
  const at = (time: number) => now.mockReturnValue(time);
  const checkout = { topic: 'checkout_start', target: 'direct_debit' };
  at(1000);
  analytics.startPerformanceTracking(checkout);
  analytics.startPerformanceTracking({ topic: 'search', target: 'page' });
  at(3000);
  analytics.startPerformanceTracking({ ...checkout, target: 'prepayment' });
  analytics.resetPerformanceTracking({ topic: 'search', target: 'page' });
  at(3250);
  analytics.finishPerformanceTracking({ topic: 'search', target: 'page' });
  analytics.finishPerformanceTracking(checkout);
  analytics.finishPerformanceTracking(checkout);
  now.mockRestore();

  analytics.trackScreen('afterwards');
  const [event, next] = await reported(2);
  expect(event?.event).toEqual({
    schema: SchemaUrl.Performance,
    data: { action: 'track_performance', target: 'direct_debit', subject: 'checkout_start' },
  });
  expect(event?.contexts).toContainEqual({
    schema: SchemaUrl.Performance,
    data: { subject: 'checkout_start', loading_time: 250 },
  });
  expect(next?.event).toBe('afterwards');
});
