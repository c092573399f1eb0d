/*
 * Tests the generated bridge methods and the observable proxies against the real message bridge. A
 * watcher records what this side sends in `sent`, while `hostBridge` plays the other side by
 * emitting events and answering requests. The recording starts afresh for each test, so the
 * assertions can compare the complete list.
 */
import { type BridgeMessage, hostBridge, watchMessages } from 'lumtor-store-platform';
import { lastValueFrom, toArray } from 'rxjs';
import { CoreApi, LocaleApiRequestsProxyImpl, SessionApi, SessionApiRequestsProxyImpl } from '.';
import { messageName } from './message';

const nameOf = (kind: 'event' | 'request', message: string) =>
  messageName('coreapi', kind, message);

let sent: BridgeMessage[];
let stopWatching: () => void;

beforeEach(() => {
  sent = [];
  stopWatching = watchMessages((from, message) => {
    // Skips traffic that does not originate on this side, such as the events that `hostBridge`
    // emits.
    if (from === 'system') sent.push(message);
  });
});
afterEach(() => stopWatching());

it('emits an event without a payload with no data field', () => {
  CoreApi.events().emitOnTwoFactorAuthenticationRequired();
  // 0 is a real payload and must not be mistaken for a missing one.
  CoreApi.events().emitCartTotalPrice(0);
  expect(sent).toEqual([
    { kind: 'event', name: nameOf('event', 'onTwoFactorAuthenticationRequired') },
    { kind: 'event', name: nameOf('event', 'cartTotalPrice'), data: 0 },
  ]);
});

it('reports a listener that fails, and calls the others', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const other = jest.fn();
  const events = CoreApi.events();
  const handles = [
    events.addOnCartUpdateEventListener(() => {
      throw new Error('broken');
    }),
    events.addOnCartUpdateEventListener(other),
  ];
  hostBridge.emit(nameOf('event', 'onCartUpdate'), { data: '{}' });
  // Lets pending deliveries run before the results are checked.
  await new Promise((resolve) => setImmediate(resolve));
  // `forEach` also passes an index and the array; the remover takes the handle and ignores the
  // rest.
  handles.forEach(events.removeOnCartUpdateEventListener);
  expect(other).toHaveBeenCalledWith('{}');
  expect(consoleError.mock.calls).toEqual([
    [expect.objectContaining({ message: 'A listener of CoreApi#onCartUpdate failed: broken' })],
  ]);
  consoleError.mockRestore();
});

it('throws for the first missing required field and sends nothing', () => {
  const { setDeviceSession } = SessionApi.requests();
  const missing = null as unknown as string;
  // The sender throws a plain string, not an Error, so the thrown value itself is returned and
  // compared.
  const catchError = (call: () => unknown) => {
    try {
      return call();
    } catch (reason) {
      return reason;
    }
  };
  // The second call lacks both the first and the last field. Fields are checked in declared order,
  // so `apiVersion` is the one named.
  expect([
    catchError(() => setDeviceSession('15', '200', '1.15', '1000', 'id', missing)),
    catchError(() => setDeviceSession(missing, '200', '1.15', '1000', 'id', missing)),
  ]).toEqual([
    "Missing the required parameter 'deviceModel' when calling 'SessionApi#setDeviceSession'",
    "Missing the required parameter 'apiVersion' when calling 'SessionApi#setDeviceSession'",
  ]);
  expect(sent).toEqual([]);
});

describe('request proxies', () => {
  // Yields false for a message without a `data` field, which keeps it distinct from one whose data
  // is undefined.
  const requests = () => sent.map((message) => 'data' in message && message.data);

  it('send a session request once per subscription', async () => {
    hostBridge.handle(nameOf('request', 'updateUserSessionNative'), async () => 'ignored');
    const update = new SessionApiRequestsProxyImpl().updateUserSessionNative('7');
    expect(requests()).toEqual([]);
    // `toArray` shows that exactly one value is emitted, and that it is undefined instead of the
    // host's 'ignored'.
    await expect(lastValueFrom(update.pipe(toArray()))).resolves.toStrictEqual([undefined]);
    await lastValueFrom(update);
    // `featureFlags` is present as undefined in both payloads, which `toEqual` disregards.
    expect(requests()).toEqual([{ userId: '7' }, { userId: '7' }]);
  });

  it('send a locale request immediately, and only once', async () => {
    hostBridge.handle(nameOf('request', 'updateLocaleNative'), async () => 'ignored');
    const update = new LocaleApiRequestsProxyImpl().updateLocaleNative('DE');
    expect(requests()).toEqual(['DE']);
    await expect(lastValueFrom(update.pipe(toArray()))).resolves.toStrictEqual([undefined]);
    // A second subscription reads the promise of the request already sent, so `sent` does not
    // grow.
    await lastValueFrom(update);
    expect(requests()).toEqual(['DE']);
  });

  it('error when the host fails, without an unhandled rejection if nobody subscribes', async () => {
    hostBridge.handle(nameOf('request', 'updateLocaleNative'), async () => {
      throw new Error('busy');
    });
    const proxy = new LocaleApiRequestsProxyImpl();
    // Nobody subscribes to this result, although its request is sent and fails as well.
    proxy.updateLocaleNative('FR');
    await expect(lastValueFrom(proxy.updateLocaleNative('DE'))).rejects.toThrow('busy');
  });
});
