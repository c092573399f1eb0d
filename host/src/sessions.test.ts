/*
 * Plays the app's side of the bridge against connectSessions. The handlers below record in one
 * shared list what the host sends, and the tests compare that list after a handshake, an update or
 * a sign-out. The order of the entries matters, because the app relies on having the sessions
 * before onNativeReady and before the response to its own update.
 */
import { bridge, hostBridge } from 'lumtor-store-platform';
import { connectSessions, parseLocale, type Sessions } from './sessions';
import { createStore } from './store';

const request = (name: string) => `rov.evovovodore.coreapi.ern.api.request.${name}`;

const received: [name: string, payload: unknown][] = [];
for (const name of ['NetworkSession', 'UserSession', 'Locale']) {
  bridge.handle(request(`update${name}Dudero`), async (payload) => {
    received.push([name, payload]);
  });
}
// Records only the names, since these two messages matter here just for their place in the order.
for (const name of ['setDeviceSession', 'setEnvironmentSession']) {
  bridge.handle(request(name), async () => {
    received.push([name, undefined]);
  });
}

const sessions: Sessions = {
  device: {
    apiVersion: '15',
    appBuild: '1',
    appVersion: '1.0.0',
    clientId: '2000',
    deviceId: 'a',
    deviceModel: 'b',
  },
  network: { baseUrl: 'http://shop', token: 'old', lumtorMetaInfo: 'blue' },
  user: { userId: '', featureFlags: ['PARCELS'] },
  environment: { environment: 'test' },
  locale: 'en',
};

/**
 * Empties the list in place, because the handlers hold on to this very array. The new store starts
 * from the same sessions, so no test sees the updates of another.
 */
const connect = () => {
  received.length = 0;
  return connectSessions(hostBridge, createStore(sessions));
};

it('sends every session before onNativeReady', async () => {
  // Notes what had arrived at the moment of the event. A look at the list afterwards could not
  // tell whether a session came too late.
  const ready = jest.fn(() => received.map(([name]) => name));
  bridge.listen('rov.evovovodore.coreapi.ern.api.event.onNativeReady', ready);
  await connect().sendInitialSessions();
  expect(ready).toHaveReturnedWith([
    'setDeviceSession',
    'NetworkSession',
    'UserSession',
    'setEnvironmentSession',
    'Locale',
  ]);
});

// Fields that an update leaves out keep their value: { userId: 'noor' } keeps PARCELS, while an
// explicit empty list of flags replaces it. 'ES' is not a supported language, so nothing is sent
// back.
describe('session updates from the app', () => {
  // The response comes last, so the caller sees the new session when its request resolves.
  it.each<[message: string, update: unknown, result: [string, unknown][]]>([
    [
      'updateNetworkSessionNative',
      { token: 'new', openConsentTopic: '' },
      [['NetworkSession', { ...sessions.network, token: 'new', openConsentTopic: '' }]],
    ],
    ['updateNetworkSessionNative', {}, [['NetworkSession', sessions.network]]],
    [
      'updateUserSessionNative',
      { userId: 'noor' },
      [['UserSession', { userId: 'noor', featureFlags: ['PARCELS'] }]],
    ],
    [
      'updateUserSessionNative',
      { userId: 'noor', featureFlags: [] },
      [['UserSession', { userId: 'noor', featureFlags: [] }]],
    ],
    ['updateLocaleNative', 'DE', [['Locale', 'de']]],
    ['updateLocaleNative', 'ES', []],
  ])('%s %j is sent back before the response', async (message, update, result) => {
    connect();
    await bridge.send(request(message), { data: update });
    // Checked as soon as the request resolves, with no further wait, so a session sent after the
    // response could be missed and fail the test.
    expect(received).toEqual(result);
  });
});

// Signing out rebuilds the network session from its baseUrl alone, so lumtorMetaInfo goes along
// with the token.
it('drops the token on sign-out and keeps the feature flags', async () => {
  await connect().signOut();
  expect(received).toEqual([
    ['NetworkSession', { baseUrl: 'http://shop' }],
    ['UserSession', { userId: '', featureFlags: ['PARCELS'] }],
  ]);
});

// The part before the first hyphen or underscore counts, in lower case: 'nl_NL' gives 'nl'. A
// missing code becomes the text 'undefined', which matches no locale.
it.each([
  ['nl_NL', 'nl'],
  ['fr-BE', 'fr'],
  ['EN', 'en'],
  ['', undefined],
  [undefined, undefined],
])('parses the locale %s as %s', (code, locale) => {
  expect(parseLocale(code)).toBe(locale);
});
