/*
 * Tests the profile mini app from the outside: it mounts screens, presses what a customer would
 * press, and checks the texts, the requests sent and the events that reach the host.
 * `setUpProfile` supplies the simulated host and service that the tests share. Failures are
 * arranged with `service.misbehave`, and responses are held back where the order of arrival
 * matters. The tests cover the menu and its reloading, navigation by deep link and by host events,
 * and inviting friends.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Locale, LocaleManager } from 'lumtor-store-core';
import {
  holdResponse,
  leaveAndReopenApp,
  mountRoot,
  pressId,
  reportedEvents,
  text,
  typeInto,
} from 'lumtor-store-testing';
import { Linking, Share } from 'react-native';
import { firstValueFrom, Subject } from 'rxjs';
import '.';
import { getFormattedValue } from './mgm/getFormattedValue';
import { ProfileRepositoryProviderImpl } from './ProfileRepositoryProviderImpl';
import { expectGone, setUpProfile } from './testing/setUpProfile';

// Jest hoists this above the imports, so the app also gets the mocked clipboard.
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

const { expectEvents, host, mount, openMenu, sent, service } = setUpProfile();

const entry = (name: string) => `UserMenu.Overview.${name}Button`;
/**
 * Gives the entries in the order of the screen, without the profile photo:
 * `UserMenu.Overview.WalletButton` becomes `Wallet`. It throws when there is no entry at all.
 */
const entries = () =>
  screen
    .getAllByTestId(/^UserMenu\.Overview\.(?!ProfilePhoto)/)
    .map(({ props }) => props.testID.replace(/^.*\.|Button$/g, ''));

/** Changes the user without the profile, as the host or the checkout does. */
const changeUser = (changes: object) =>
  firstValueFrom(ProfileRepositoryProviderImpl.getInstance().userRepository.updateUser(changes));

const back = () =>
  fireEvent.press(screen.getByLabelText(text('Generic.Action.Back.ACCESSIBILITY.LABEL')));

describe('the menu', () => {
  test('lists the entries that the flags allow, and routes them to the host', async () => {
    await openMenu();
    screen.getByText('Noor Visser');
    screen.getByText('Tulpstraat 12 A');
    // Comparing one joined string checks the order as well as the selection, and an unexpected
    // entry fails too.
    expect(entries().join(' ')).toBe(
      'DeliveryOverview Wallet Loyalty Mgm ParcelService Reminder AccountSwitching Contact FAQ',
    );

    // `Mgm` and `ParcelService` are left out here and pressed in tests further down.
    for (const name of ['DeliveryOverview', 'Wallet', 'Loyalty', 'Reminder', 'Contact', 'FAQ']) {
      await pressId(entry(name));
    }
    await expectEvents('navigate', [
      { id: 'ORDERS' },
      { id: 'WALLET' },
      { id: 'PAGE', data: { pageId: 'loyalty-page-root-2024-09' } },
      { id: 'REMINDER' },
      { id: 'PAGE', data: { pageId: 'self-service-contact-page-root' } },
      { id: 'FAQ', data: { pageId: 'self-service-customer-service-root' } },
    ]);
  });

  test('keeps the entries that need no data when loading fails', async () => {
    // Both requests have to fail. The title then falls back from the customer's name to a general
    // text, and five of the nine entries disappear.
    service.misbehave({ method: 'GET', path: 'profile-menu', outcome: 'error' });
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
    await openMenu();
    screen.getByText('My profile');
    expect(entries()).toEqual(['DeliveryOverview', 'Reminder', 'Contact', 'FAQ']);
  });

  test('loads again whenever the customer comes back to it, until it has loaded', async () => {
    // Covers the first load and the one after reopening the app, so `Mgm` can appear only after a
    // third attempt.
    service.misbehave({ method: 'GET', path: 'profile-menu', outcome: 'error', times: 2 });
    await openMenu();
    expect(entries()).not.toContain('Mgm');
    leaveAndReopenApp();
    // Looked up without waiting: the menu must stay on the screen while it loads again.
    screen.getByTestId(entry('FAQ'));
    // The second attempt has to be under way before the test moves on, so that the return from my
    // profile is what sets off the third.
    await waitFor(() => expect(sent('GET profile-menu')).toHaveLength(2));

    await pressId(entry('ProfilePhoto'));
    await screen.findByTestId('Profile.MyProfile.EmailButton');
    back();
    await screen.findByTestId(entry('Mgm'));
    await screen.findByText('€10 for you');
  });

  test('loads the user alone again, if nothing else has failed', async () => {
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
    await openMenu();
    expect(entries()).not.toContain('Wallet');
    leaveAndReopenApp();
    await screen.findByTestId(entry('Wallet'));
    // The menu data had arrived the first time, so only the user is requested again.
    expect(sent('GET profile-menu')).toHaveLength(1);
  });

  test.each([
    ['the app', leaveAndReopenApp],
    ['my profile', () => pressId(entry('ProfilePhoto'))],
  ])('after a failed refresh, requests the user once at the next visit of %s', async (_, visit) => {
    await openMenu();
    await changeUser({ firstname: 'Noor', lastname: 'Bakker' });
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
    // Set up before the host event, which triggers the request. Holding the response lets the test
    // deliver the failure before the visit begins.
    const refresh = holdResponse('get', 'user');
    await host.emit('onUserUpdateNative');
    await refresh.waitUntilHeld();
    await refresh.release();
    await visit();
    await screen.findAllByText('Noor Bakker');
    // One request from opening the menu, one from the failed refresh and one from the visit. A
    // higher count would mean that the visit asked more than once.
    expect(sent('GET user')).toHaveLength(3);
  });

  test('keeps a name that was changed while the menu was loading', async () => {
    // Holds the menu back until the new name has been saved, so its response arrives last. If that
    // response could overwrite the user, the old name would return.
    const menu = holdResponse('get', 'profile-menu?fetch_mgm=true');
    mount({ state: 'START', initData: { deeplink: 'settings/user-settings/name' } });
    await typeInto('Profile.Name.FirstName', 'Nora');
    await pressId('Generic.Action.SaveButton');
    await expectEvents('onUserUpdateDudero');
    // Plays the host's part: the app has reported the change, and the host now announces an update
    // of its own.
    await host.emit('onUserUpdateNative');
    await screen.findByText('Nora Visser');
    await menu.waitUntilHeld();
    await menu.release();
    back();
    await screen.findByTestId(entry('FAQ'));
    screen.getByText('Nora Visser');
  });

  test('an opened highlight stays away, also after a memory that could not be read', async () => {
    // The text is not valid JSON and is stored before the app starts. The highlight must still
    // appear, as if nothing had been remembered.
    await AsyncStorage.setItem('user//HighlightMemoryRepository', '{broken');
    const first = await openMenu();
    await screen.findByText('New');
    await pressId(entry('ParcelService'));
    await waitFor(() => expect(screen.queryByText('New')).not.toBeOnTheScreen());
    await expectEvents('navigate', [
      { id: 'PAGE', data: { pageId: 'parcels-overview-page-root' } },
    ]);
    // Mounting again shows that the opened highlight was remembered outside the component tree.
    first.unmount();

    await openMenu();
    // Waits for loaded menu data first. Without this, the highlight could be missing only because
    // nothing had arrived yet.
    await screen.findByText('€10 for you');
    expect(screen.queryByText('New')).not.toBeOnTheScreen();
  });

  test('the registered root has a close button as a modal', async () => {
    // Mounts the app under its registered name, so the registration itself is tested along with
    // the modal's close button.
    mountRoot('VezoveZezudProfileMiniApp', {
      state: 'START',
      initData: { presentationMode: 'MODAL_FULL_SCREEN' },
    });
    await screen.findByText('Noor Visser');
    await pressId('Generic.Action.CloseScreen');
    await expectEvents('onProfileDismiss');
  });
});

describe('navigation', () => {
  test('a deep link stacks its form on my profile and the menu', async () => {
    await openMenu({ deeplink: 'settings/user-settings/email' });
    await screen.findByDisplayValue('noor@example.com');
    back();
    await screen.findByTestId('Profile.MyProfile.EmailButton');
    back();
    await screen.findByTestId(entry('FAQ'));
    // Both steps back stayed inside the mini app, so the host was never asked to dismiss it.
    expect(host.received('onProfileDismiss')).toEqual([]);
  });

  test.each<[string, (avatar$: Subject<undefined>) => void]>([
    ['response', (avatar$) => avatar$.next(undefined)],
    ['failure', (avatar$) => avatar$.error('Request timeout')],
  ])('a late avatar %s after a deep link keeps the invitation entry', async (_, settle) => {
    // A subject emits nothing by itself, so the test decides when the avatar request succeeds or
    // fails.
    const avatar$ = new Subject<undefined>();
    const { profileMenuRepository } = ProfileRepositoryProviderImpl.getInstance();
    jest.spyOn(profileMenuRepository, 'getAvatar').mockReturnValueOnce(avatar$);
    await openMenu({ deeplink: 'settings' });
    // Without a subscriber the late result would go nowhere, and the test would pass without
    // testing anything.
    expect(avatar$.observed).toBe(true);
    // The result comes from outside React, so `act` is needed to apply the updates it causes
    // before the test goes on.
    act(() => settle(avatar$));
    await host.emit('onResetStack');
    await screen.findByTestId(entry('FAQ'));
    expect(entries()).toContain('Mgm');
  });

  test('the host returns from a form to my profile, and from there to the menu', async () => {
    await openMenu();
    await pressId(entry('ProfilePhoto'));
    await pressId('Profile.MyProfile.PhoneNumberButton');
    await screen.findByTestId('Entry.Phonenumber.Textfield');
    await changeUser({ phone: '+31687654321' });
    // The two host events lead to different places: this one closes the form and shows my profile
    // with the new number, while `onResetStack` goes back to the menu.
    await host.emit('onPhoneNumberVerified');
    await screen.findByText('+31687654321');
    await host.emit('onResetStack');
    await screen.findByTestId(entry('FAQ'));

    // A function, so that `waitFor` reads the reported events afresh at each attempt.
    const screens = () => reportedEvents(service).map(({ event }) => event);
    await waitFor(() => expect(screens()).toContain('account_phone'));
    // `arrayContaining` ignores the order and any further events.
    expect(screens()).toEqual(expect.arrayContaining(['assistant', 'settings_profile']));
  });
});

describe('inviting friends', () => {
  test('copies and shares the code', async () => {
    const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
    await openMenu();
    await pressId(entry('Mgm'));
    expect(await screen.findByTestId('Profile.MGM.Value')).toHaveTextContent('€10');
    // The invitation uses the data that the menu has already loaded, so opening it sends no second
    // request.
    expect(sent('GET profile-menu')).toHaveLength(1);

    await pressId('Profile.MGM.CopyButton');
    await screen.findByText('Code copied to clipboard');
    expect(setStringAsync).toHaveBeenCalledWith('NOOR4821');

    await pressId('Profile.MGM.ShareButton');
    // The code, the name and the link must appear in this order. The `s` flag lets the pattern run
    // across line breaks.
    expect(share.mock.calls[0]?.[0]).toMatchObject({
      message: expect.stringMatching(/NOOR4821.*Noor.*example\.com\/invite/s),
    });

    // English has no terms page.
    await pressId('Profile.MGM.TermsButton');
    expect(Linking.openURL).not.toHaveBeenCalled();

    // Picks out the events whose `event` is an array; the screen names in the navigation test are
    // plain strings.
    const views = () => reportedEvents(service).filter(({ event }) => Array.isArray(event));
    await waitFor(() => expect(views()).toHaveLength(1));
    // `String` joins the items with commas, so the two commas in a row stand for an empty item.
    expect(String(views()[0]?.event)).toBe('GENERIC,VIEW_SECTION,MGM,,1000');
  });

  test('a customer without a code is sent back to the menu', async () => {
    service.signInAs('mila@example.com');
    // The deep link asks for the invitation directly, so the missing code has to be handled
    // without a visit to the menu first.
    await openMenu({ deeplink: 'invite-friend' });
    await screen.findByTestId(entry('FAQ'));
    await expectGone('Profile.MGM.Code');
  });

  // Whole euros lose their decimals, so 1000 cents become `10`, while 250 keep both digits. The
  // locale decides the side of the symbol: in front for `nl_NL`, behind for `de_DE`.
  test.each([
    [Locale.nl_NL, 1000, false, '10'],
    [Locale.nl_NL, 250, true, '€2.50'],
    [Locale.de_DE, 1050, true, '10.50€'],
  ])('%s: %i cents (symbol: %s) are "%s"', (locale, cents, withSymbol, expected) => {
    // `getFormattedValue` takes no locale as an argument, so each row has to set its own before
    // the call.
    LocaleManager.getInstance().setLocale(locale);
    expect(getFormattedValue(cents, withSymbol)).toBe(expected);
  });
});
