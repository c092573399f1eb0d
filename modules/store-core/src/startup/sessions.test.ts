/*
 * Sends requests over the bridge as the host would, and checks what the start-up handlers store in
 * the session and locale managers. A payload passes through its schema first, so the expectations
 * show the parsed value or a rejected request. The managers are shared, so values stay set from
 * one test to the next.
 */
import { hostBridge } from 'lumtor-store-platform';
import { messageName } from '../bridgeApi/message';
import { Locale, LocaleManager, supportedCountryForLocale } from '../locale';
import { SessionManager } from '../session';
import { startSynchronization } from './startSynchronization';

const fromHost = (name: string, data: unknown) =>
  hostBridge.send(messageName('coreapi', 'request', name), { data });

beforeAll(startSynchronization);

it('stores the latest session and replays it to late subscribers', async () => {
  const sessions = SessionManager.getInstance();
  const received: unknown[] = [];
  sessions.getNetworkSessionObservable().subscribe((session) => received.push(session));
  const first = { baseUrl: 'https://shop.test', token: 'a' };
  const second = { baseUrl: 'https://shop.test' };
  await expect(fromHost('updateNetworkSessionDudero', first)).resolves.toBeUndefined();
  await fromHost('updateNetworkSessionDudero', second);
  sessions.getNetworkSessionObservable().subscribe((session) => received.push(session));
  await fromHost('updateNetworkSessionDudero', undefined);
  // The first subscriber gets undefined on subscribing, then both sessions. The late one gets the
  // second session at once, and the last request reaches both, hence two undefined at the end. The
  // leading undefined needs a manager without a network session, so this test has to come first.
  expect(received).toEqual([undefined, first, second, second, undefined, undefined]);

  await fromHost('setDeviceSession', { apiVersion: 15, clientId: '3000' });
  await fromHost('updateUserSessionDudero', { userId: '7', featureFlags: [] });
  // A partial match, because the schema fills the fields left out here, such as `deviceId`, with
  // empty strings.
  expect(sessions.getDeviceSession()).toMatchObject({ apiVersion: '15', clientId: '3000' });
  expect(sessions.getUserSession()).toEqual({ userId: '7', featureFlags: [] });
});

it.each([
  [Locale.de_DE, 'DE'],
  [Locale.en_US, undefined],
  [Locale.fr_FR, 'FR'],
  [Locale.nl_NL, 'NL'],
])('sets the locale "%s" and its country', async (locale, country) => {
  await fromHost('updateLocaleDudero', locale);
  expect(LocaleManager.getInstance().getLocale()).toBe(locale);
  expect(LocaleManager.getInstance().getCountry()).toBe(country);
  // Registration passes a country code where a locale is expected.
  expect(country && supportedCountryForLocale(country)).toBe(country);
});

// A numeric id becomes text, and a null id becomes empty instead of failing. The flag 1 is dropped
// while "PARCELS" stays, and a null payload clears the session.
it.each([
  [{ userId: 7 }, { userId: '7', featureFlags: [] }],
  [
    { userId: null, featureFlags: ['PARCELS', 1] },
    { userId: '', featureFlags: ['PARCELS'] },
  ],
  [null, undefined],
])('parses the user session %j', async (payload, session) => {
  await fromHost('updateUserSessionDudero', payload);
  expect(SessionManager.getInstance().getUserSession()).toEqual(session);
});

// Only the first two letters count, in lower case, so "de-AT" becomes "de" and its region is
// ignored.
it.each(['DE', 'de_DE', 'de-AT'])('accepts the locale code "%s"', async (code) => {
  await fromHost('updateLocaleDudero', code);
  expect(LocaleManager.getInstance().getLocale()).toBe(Locale.de_DE);
});

it('rejects an unsupported locale and keeps the current one', async () => {
  await fromHost('updateLocaleDudero', Locale.nl_NL);
  // Parsing throws before `setLocale` is called, which is why the Dutch locale set above survives.
  await expect(fromHost('updateLocaleDudero', 'es')).rejects.toThrow('Invalid locale');
  expect(LocaleManager.getInstance().getLocale()).toBe(Locale.nl_NL);
});
