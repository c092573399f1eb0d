/*
 * Drives account switching through the rendered profile, with a scripted host and service around
 * it. The shared `open` stores two accounts, signs in as the first and goes to the screen by way
 * of the menu. The tests then press what a user would press, and check the requests that reached
 * the host, the sessions and the stored accounts. Failures are brought about by replacing a single
 * locale request.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  AccountSwitchingRepositoryImpl,
  LocaleApiRequestsProxyImpl,
  SessionManager,
} from 'lumtor-store-core';
import { pressId, scriptHost, typeInto } from 'lumtor-store-testing';
import { defer, lastValueFrom, throwError } from 'rxjs';
import { expectGenericToast, setUpProfile } from '../testing/setUpProfile';

// Keeps the items in memory. Jest hoists this call above the imports, so the map is created inside
// the factory, where it exists in time. Tests of this file share it, and `open` saves both
// accounts anew.
jest.mock('lumtor-store-platform/src/secureStorage/secureStorage', () => {
  const items = new Map<string, string>();
  return {
    secureStorage: {
      getItem: async (key: string) => items.get(key),
      setItem: async (key: string, value: string) => void items.set(key, value),
    },
  };
});

const { expectEvents, host, openMenu, service } = setUpProfile();
const shoppingHost = scriptHost('shoppingapi');
const repository = new AccountSwitchingRepositoryImpl();
const sessions = SessionManager.getInstance();

/**
 * The default signs the second account in at the service, and is evaluated only when no token is
 * passed. A test can thus pass a token that didn't come from a sign-in.
 */
const open = async (jonasToken = service.signIn('jonas@example.com').token) => {
  sessions.setUserSession({ userId: 'customer-noor', featureFlags: ['ZPP_TILE'] });
  await lastValueFrom(
    repository.saveAllAccountSwitchingData([
      { userId: 'customer-noor', email: 'noor@example.com', token: 'noor', countryCode: 'NL' },
      {
        userId: 'customer-jonas',
        email: 'jonas@example.com',
        token: jonasToken,
        countryCode: 'DE',
        city: 'Düsseldorf',
      },
    ]),
  );
  await openMenu();
  await pressId('UserMenu.Overview.AccountSwitchingButton');
  await screen.findByText('Düsseldorf - DE');
  // Drops what the host received while the screen was being opened, so `heard` reports just what
  // the test itself sets off.
  service.receivedByHost.length = 0;
  return jonasToken;
};

const switchToJonas = async () => {
  fireEvent.press(screen.getByText('jonas@example.com'));
  await pressId('UserMenu.AccountSwitching.SaveButton');
};

/**
 * Payloads of one request in order of arrival, or an empty list if the host didn't receive it.
 */
const heard = (name: string) =>
  service.receivedByHost.filter((request) => request.name === name).map(({ payload }) => payload);

test("hands the chosen account's sessions and locale to the host", async () => {
  const token = await open();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/noor@/);
  await switchToJonas();
  await expectEvents('onAccountSwitchingSave');
  expect(heard('updateNetworkSessionNative')).toMatchObject([{ token }]);
  // `toEqual` also shows that the feature flags of the account left behind aren't sent along with
  // the new user id.
  expect(heard('updateUserSessionNative')).toEqual([{ userId: 'customer-jonas' }]);
  expect(heard('updateLocaleNative')).toEqual(['DE']);
});

test('restores the earlier sessions and the cart when one of the three requests fails', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  await open();
  // Read before the switch, as this is the token that has to be back afterwards.
  const token = sessions.getNetworkSession()?.token;
  // Fails just the first locale request. The later one, which restores the locale, goes through to
  // the host.
  jest
    .spyOn(LocaleApiRequestsProxyImpl.prototype, 'updateLocaleNative')
    .mockReturnValueOnce(throwError(() => new Error('Refused')));
  await switchToJonas();

  await expectGenericToast();
  expect(sessions.getNetworkSession()?.token).toBe(token);
  // Two requests: the switch, then the return to the earlier session, complete with its feature
  // flags.
  expect(heard('updateUserSessionNative')).toEqual([
    { userId: 'customer-jonas' },
    { userId: 'customer-noor', featureFlags: ['ZPP_TILE'] },
  ]);
  // 'DE' is missing because the mock answered that request in place of the host. What arrived is
  // the restored 'en'.
  expect(heard('updateLocaleNative')).toEqual(['en']);
  expect(shoppingHost.received('onRefresh')).toMatchObject([{ source: 'CART' }]);
  expect(host.received('onAccountSwitchingSave')).toEqual([]);
});

test('a logout while the host has yet to answer is not undone when a request fails', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const token = await open();
  // Waits until the new token is in use, so the logout falls in the middle of the switch. It then
  // sets a network session without a token and makes the pending request fail.
  const logOutAndFail = async () => {
    await waitFor(() => expect(sessions.getNetworkSession()?.token).toBe(token));
    sessions.setNetworkSession({ baseUrl: service.url });
    throw new Error('No response');
  };
  // `defer` starts the function on subscription, that is, when the switch actually makes the
  // request.
  jest
    .spyOn(LocaleApiRequestsProxyImpl.prototype, 'updateLocaleNative')
    .mockReturnValueOnce(defer(logOutAndFail));
  await switchToJonas();

  await expectGenericToast();
  // Restoring the earlier session here would sign the user in again after the logout, so the token
  // has to stay undefined and the cart isn't refreshed.
  expect(sessions.getNetworkSession()?.token).toBeUndefined();
  expect(shoppingHost.received('onRefresh')).toEqual([]);
});

test('an account without a token is not switched to, but can be deleted', async () => {
  await open('unknown token');
  await switchToJonas();
  fireEvent.press(screen.getByLabelText('Delete jonas@example.com'));
  await pressId('ConfirmationDialog.Button1');
  // Hidden elements are included because the dialog may hide the screen behind it from queries.
  // Without that, a row that is merely covered would already count as gone.
  await waitFor(() =>
    expect(
      screen.queryByText('jonas@example.com', { includeHiddenElements: true }),
    ).not.toBeOnTheScreen(),
  );
  expect(heard('updateUserSessionNative')).toEqual([]);
});

/** As if the address had changed since the sign-in that stored the account. */
const changeStoredEmail = async () => {
  // Relies on the signed-in account being stored first, as `open` does. The others are written
  // back unchanged.
  const [noor, ...others] = await lastValueFrom(repository.getAllAccountSwitchingData());
  if (!noor) throw new Error('No account is stored');
  const accounts = [{ ...noor, email: 'old@example.com' }, ...others];
  await lastValueFrom(repository.saveAllAccountSwitchingData(accounts));
};

test('the signed-in account is shown and stored with its present e-mail address', async () => {
  await open();
  await changeStoredEmail();
  // Going back and opening the screen again mounts it anew, which loads the accounts with the
  // changed address in the store.
  fireEvent.press(screen.getByLabelText('Back'));
  await pressId('UserMenu.Overview.AccountSwitchingButton');
  await waitFor(() =>
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/^noor@example.com/),
  );
  const accounts = await lastValueFrom(repository.getAllAccountSwitchingData());
  // The comparison is of whole lists, so it also checks that the correction keeps the order and
  // leaves the other account alone.
  expect(accounts.map(({ email }) => email)).toEqual(['noor@example.com', 'jonas@example.com']);
});

test.each([
  [
    'deleting the account',
    async () => {
      await pressId('Profile.MyProfile.DeleteAccountButton');
      await typeInto('Entry.Password.Textfield', 'pannenkoek');
      await pressId('ConfirmationDialog.Button2');
    },
  ],
  [
    'logging out',
    async () => {
      await pressId('Profile.MyProfile.LogoutButton');
      await pressId('ConfirmationDialog.Button2');
    },
  ],
])('%s removes its token, and ends "add account"', async (_, leave) => {
  await open();
  // The stored address now differs from the present one, so a removal that looked for the present
  // address would miss the entry.
  await changeStoredEmail();
  // Switched on beforehand, so that the false expected at the end comes from leaving and not from
  // the initial state.
  await lastValueFrom(repository.enableAccountSwitching());
  fireEvent.press(screen.getByLabelText('Back'));
  await pressId('UserMenu.Overview.ProfilePhotoButton');
  await leave();
  await waitFor(async () => {
    const accounts = await lastValueFrom(repository.getAllAccountSwitchingData());
    expect(accounts.map(({ email }) => email)).toEqual(['jonas@example.com']);
  });
  expect(await lastValueFrom(repository.isAccountSwitchingEnabled())).toBe(false);
});

test('adding an account arms the store before it asks the host for the sign-in', async () => {
  await open();
  await pressId('UserMenu.AccountSwitching.AddAccountButton');
  await expectEvents('onAccountSwitchingAdd');
  // Read once, without waiting: the flag has to be stored by the time the host has received the
  // event.
  expect(await lastValueFrom(repository.isAccountSwitchingEnabled())).toBe(true);
});
