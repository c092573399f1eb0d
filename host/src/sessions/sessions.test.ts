/*
 * Tests 'serveSessions' through both ends of the bridge: 'bridge' plays the app and 'hostBridge'
 * the host. The handlers below are registered once and note each message in 'told', which
 * 'startedHost' empties, so a test sees the messages of its own host alone. The last test calls
 * 'localeFor' directly.
 */
import { bridge, hostBridge } from 'lumtor-store-platform';
import { createStore } from '../state';
import { localeFor } from './localeFor';
import { serveSessions } from './serveSessions';
import type { Sessions } from './sessions';

/**
 * The tests speak to the bridge itself and need the full name; 'serveSessions' gives 'connectApi'
 * the short one.
 */
const request = (name: string) => `rov.evovovodore.coreapi.ern.api.request.${name}`;

const told: [name: string, payload: unknown][] = [];
for (const name of ['NetworkSession', 'UserSession', 'Locale']) {
  bridge.handle(request(`update${name}Dudero`), async (payload) => {
    told.push([name, payload]);
  });
}
// Only the order of these two matters here, so their payload isn't noted.
for (const name of ['setDeviceSession', 'setEnvironmentSession']) {
  bridge.handle(request(name), async () => {
    told.push([name, undefined]);
  });
}

/**
 * Token, meta info and flags are filled in, so that a test can tell what was kept from what was
 * dropped.
 */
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
 * Empties the array in place, because the handlers hold on to this very one. The shared 'sessions'
 * can serve again, as updates build new objects and leave it as it is.
 */
const startedHost = () => {
  told.length = 0;
  return serveSessions(hostBridge, createStore(sessions));
};

it('hands everything over before it says that it is ready', async () => {
  // Returns the names told up to the moment of the event. Looking at 'told' afterwards would show
  // that everything arrived, but not that it arrived before the event.
  const ready = jest.fn(() => told.map(([name]) => name));
  bridge.listen('rov.evovovodore.coreapi.ern.api.event.onNativeReady', ready);
  await startedHost().handOver();
  expect(ready).toHaveReturnedWith([
    'setDeviceSession',
    'NetworkSession',
    'UserSession',
    'setEnvironmentSession',
    'Locale',
  ]);
});

describe('what the system learned', () => {
  // The answer comes last: whoever waits for it reads the new session.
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
  ])('%s %j is back before the answer', async (message, update, result) => {
    startedHost();
    await bridge.send(request(message), { data: update });
    // The empty list for 'ES' means that an unknown language sends the app nothing, while an empty
    // network update still sends the unchanged session.
    expect(told).toEqual(result);
  });
});

// The meta info goes along with the token: of the network session only 'baseUrl' is left.
it('takes the token from who signs out, and leaves the flags', async () => {
  await startedHost().signOut();
  expect(told).toEqual([
    ['NetworkSession', { baseUrl: 'http://shop' }],
    ['UserSession', { userId: '', featureFlags: ['PARCELS'] }],
  ]);
});

// An empty code splits into one empty string, and undefined is read as the word "undefined";
// neither is in the list of locales.
it.each([
  ['nl_NL', 'nl'],
  ['fr-BE', 'fr'],
  ['EN', 'en'],
  ['', undefined],
  [undefined, undefined],
])('reads the locale %s as %s', (code, locale) => {
  expect(localeFor(code)).toBe(locale);
});
