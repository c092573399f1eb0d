/*
 * Checks when SessionManager counts the customer as changed, through two signals: the observable
 * that emits on a change of user id, and the function from captureCustomer, which tells whether
 * earlier work still applies. The session tests build their own managers, so nothing carries over
 * between them.
 */
import { isFeatureEnabled, SessionManager, type UserSession } from '.';

const user = (userId: string, ...featureFlags: string[]): UserSession => ({ userId, featureFlags });

it.each([
  ['an account switch', user('a'), user('b'), true],
  ['a sign-out that clears the id', user('a'), user(''), true],
  ['a sign-out that clears the session', user('a'), undefined, true],
  ['a first sign-in', undefined, user('a'), false],
  ['a sign-in after a sign-out', user(''), user('a'), false],
  ['new feature flags', user('a'), user('a', 'PARCELS'), false],
])('detects whether %s changes the customer', (_, previous, next, isChange) => {
  const sessions = new SessionManager();
  // Set before subscribing: the subject replays this value as the first half of a pair, so the
  // next one completes exactly one pair.
  sessions.setUserSession(previous);
  const onChange = jest.fn();
  sessions.getCustomerChangeObservable().subscribe(onChange);
  const isSameCustomer = sessions.captureCustomer();

  sessions.setUserSession(next);
  expect(onChange).toHaveBeenCalledTimes(isChange ? 1 : 0);
  expect(isSameCustomer()).toBe(!isChange);
});

it('keeps a capture stale when the same customer signs in again', () => {
  const sessions = new SessionManager();
  sessions.setUserSession(user('a'));
  const isSameCustomer = sessions.captureCustomer();
  // The sign-out raises the version from 0 to 1. Signing in again does not lower it, so the
  // captured 0 never matches again.
  sessions.setUserSession(undefined);
  sessions.setUserSession(user('a'));
  expect(isSameCustomer()).toBe(false);
});

it('makes a capture stale when a visitor signs in, but not when the token is renewed', () => {
  const sessions = new SessionManager();
  const setToken = (token?: string) => sessions.setNetworkSession({ baseUrl: 'x', token });
  setToken();
  const isSameVisitor = sessions.captureCustomer();
  // Going from no token to "1" changes the version; going from "1" to "2" does not, because only
  // the presence of a token is compared.
  setToken('1');
  expect(isSameVisitor()).toBe(false);
  const isSameCustomer = sessions.captureCustomer();
  setToken('2');
  expect(isSameCustomer()).toBe(true);
});

it('finds a feature flag by its exact name', () => {
  expect(isFeatureEnabled([{ name: 'DELETE_ACCOUNT' }], 'DELETE_ACCOUNT')).toBe(true);
  expect(isFeatureEnabled([{ name: 'DELETE_ACCOUNT' }], 'BLOCK_DELETE_ACCOUNT')).toBe(false);
  expect(isFeatureEnabled([{ name: 'delete_account' }], 'DELETE_ACCOUNT')).toBe(false);
});
