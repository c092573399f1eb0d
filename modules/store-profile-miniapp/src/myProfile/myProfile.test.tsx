/*
 * Runs the profile screens against a simulated service and host, and checks what the customer
 * sees, which requests go out and which events the host receives. The typical path is to prepare
 * the service with patchUser, misbehave or holdResponse, open a screen, act on it, and then
 * compare the recorded requests and events. Much of it concerns timing: responses are held or
 * delayed so that a refresh, a save or a second tap falls in between. Such preparations have to
 * come before the action that sends the request.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Locale, LocaleManager } from 'lumtor-store-core';
import { holdResponse, pressId, pressText, text, typeInto } from 'lumtor-store-testing';
import { firstValueFrom, map } from 'rxjs';
import { ProfileRepositoryProviderImpl } from '../ProfileRepositoryProviderImpl';
import { expectGenericToast, expectGone, setUpProfile } from '../testing/setUpProfile';

const { expectEvents, host, mount, navigationHost, openMyProfile, sent, service } = setUpProfile();

/**
 * Builds the test ID of a button on my profile: 'Logout' becomes 'Profile.MyProfile.LogoutButton'.
 */
const row = (name: string) => `Profile.MyProfile.${name}Button`;
/**
 * The logout button stands for the whole overview, as it is drawn without any condition.
 */
const expectOverview = () => screen.findByTestId(row('Logout'));
/**
 * The second button confirms; tests that cancel press Button1 instead.
 */
const confirm = () => pressId('ConfirmationDialog.Button2');
/**
 * Waits for the button, since the form may still be opening.
 */
const save = async () =>
  fireEvent.press(await screen.findByText(text('Generic.Action.SaveButton.Value.COPY')));
/**
 * Doesn't wait, unlike save: the back button has to be on the screen already.
 */
const goBack = () =>
  fireEvent.press(screen.getByLabelText(text('Generic.Action.Back.ACCESSIBILITY.LABEL')));

/** Changes the user that the service responds with. */
const patchUser = (patch: object) => {
  // The patch is shallow: an address in it replaces the whole address, leaving just the id when
  // only that is given. A second call builds on the first, because getUser already returns the
  // patched user by then.
  const { userRepository } = ProfileRepositoryProviderImpl.getInstance();
  const user$ = userRepository.getUser().pipe(map((user) => ({ ...user, ...patch })));
  jest.spyOn(userRepository, 'getUser').mockReturnValue(user$);
};
// Puts the real getUser back, so that a patch doesn't reach the tests that follow. The check is
// needed because many tests never patch the user, and the real function has no mockRestore.
afterEach(() => {
  const { getUser } = ProfileRepositoryProviderImpl.getInstance().userRepository;
  if (jest.isMockFunction(getUser)) getUser.mockRestore();
});

/**
 * Stores address details through the repository rather than through the screens, as another part
 * of the app would. The open screens learn of it when the test emits onUserUpdateNative.
 */
const changeAtCheckout = async (change: {
  buildingType?: undefined;
  frontDoorGuidance?: string;
}) => {
  const { userRepository } = ProfileRepositoryProviderImpl.getInstance();
  const addressId = '1018GX-12A';
  const [stored] = await firstValueFrom(userRepository.getAddressSpecification(addressId));
  // The change is spread last and wins. An explicit buildingType of undefined therefore erases the
  // stored type, while leaving the key out keeps it.
  const addressSpecification = { ...stored?.addressSpecification, ...change };
  await firstValueFrom(
    userRepository.updateAddressSpecification({
      addressId,
      addressSpecification,
      deliveryInstruction: null,
    }),
  );
};

describe('the overview', () => {
  test('shows a consumer their household, and logs out through the overlay', async () => {
    await openMyProfile();
    // Compares the order as well as the members of the household: two adults, a child and a cat.
    expect(screen.getAllByTestId(/Household\.\w+$/).map(({ props }) => props.testID)).toEqual(
      ['adult', 'adult', 'child', 'cat'].map((name) => `Profile.MyProfile.Household.${name}`),
    );
    // A double tap must not queue a second dialog.
    fireEvent.press(screen.getByTestId(row('Logout')));
    fireEvent.press(screen.getByTestId(row('Logout')));
    await confirm();
    await expectEvents('onUserLogoutRequest');
    await waitFor(() => expect(navigationHost.received('back')).toHaveLength(1));
    // The dialog is a screen of its own in the navigation, so a second one would show up here as a
    // second entry.
    expect(navigationHost.received('navigate')).toEqual([{ path: 'FullScreenOverlay' }]);
  });

  test("leaves a business's details to the host", async () => {
    service.signInAs('jonas@example.com');
    await openMyProfile();
    screen.getByText('2 - 10');
    // These two rows open nothing in this app; each press is passed to the host as a navigate
    // event, in the order of the presses.
    await pressId(row('CompanySector'));
    await pressId(row('PrivacySettings'));
    await expectEvents('navigate', [{ id: 'BUSINESS_SECTOR' }, { id: 'PRIVACY_SETTINGS' }]);
  });

  test('on the German waitlist it has the colophon, and locks the address without the flag', async () => {
    LocaleManager.getInstance().setLocale(Locale.de_DE);
    await openMyProfile('waitlist');
    screen.getByTestId(row('ImpressumLink'));
    // The user isn't patched here, so no feature flag is added that could unlock the row.
    expect(screen.getByTestId(row('Address'))).toBeDisabled();
  });

  test('loads the address details again only when the user may have changed', async () => {
    patchUser({ featureToggles: [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }] });
    await openMyProfile();
    await screen.findByText(/De Bloemhof/);
    await pressId(row('ExtendedAddressSpecification'));
    await pressText('Building name');
    fireEvent.changeText(await screen.findByDisplayValue('De Bloemhof'), 'De Tuinhof');
    // One request so far: opening the form used the details that the overview had loaded.
    expect(sent('GET address-specifications/1018GX-12A')).toHaveLength(1);

    await changeAtCheckout({ frontDoorGuidance: 'Blue door' });
    await host.emit('onUserUpdateNative');
    // The new text may be on a screen beneath the open form, which is why hidden elements are
    // searched too. Finding it shows that the refresh is done before the save.
    await screen.findByText('Blue door', { includeHiddenElements: true });
    // What is typed here stays, and does not take back the change.
    await save();
    // The last body must combine both sides: the typed building name and the guidance that was
    // changed meanwhile. Earlier bodies don't matter, as changeAtCheckout writes details as well.
    await waitFor(() =>
      expect(service.bodiesSentTo('address-specifications').at(-1)).toMatchObject({
        address_specification: {
          building_identifier: 'De Tuinhof',
          front_door_guidance: 'Blue door',
        },
      }),
    );
  });

  test('keeps new answers about the building when the details change at the checkout', async () => {
    patchUser({ featureToggles: [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }] });
    await openMyProfile();
    await pressId(row('ExtendedAddressSpecification'));
    await pressText('Flat');
    // Switching from a flat to a house asks for a confirmation, which the next step gives.
    await pressId('BuildingTypeSection.HouseButton');
    await confirm();
    await changeAtCheckout({ frontDoorGuidance: 'Blue door' });
    await host.emit('onUserUpdateNative');
    // Makes sure that the refreshed details have arrived while the new answers are still unsaved.
    await screen.findByText('Blue door', { includeHiddenElements: true });
    await pressId('SectionCard.Action.SaveButton');
    await pressId('SectionCard.Action.SaveButton');
    // A refresh that overwrote the answers would send the stored building type instead of HOUSE.
    await waitFor(() =>
      expect(service.bodiesSentTo('address-specifications').at(-1)).toMatchObject({
        address_specification: { building_type: 'HOUSE' },
      }),
    );
  });

  test('keeps the first answers about the building when the user is refreshed', async () => {
    patchUser({ featureToggles: [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }] });
    // Erases the stored building type before opening, so that the form asks for it as if for the
    // first time.
    await changeAtCheckout({ buildingType: undefined });
    await openMyProfile();
    await pressId(row('ExtendedAddressSpecification'));
    await pressText('Add the type of building');
    await pressId('BuildingTypeSection.HouseButton');
    // The hold is set up before the event, or the request could slip through. Waiting until it is
    // held proves that the refresh really started after the house was chosen.
    const response = holdResponse('get', 'address-specifications/1018GX-12A');
    await host.emit('onUserUpdateNative');
    await response.waitUntilHeld();
    await response.release();
    await pressText('Anything else the driver should know?');
    await pressId('SectionCard.Action.SaveButton');
    await waitFor(() =>
      expect(service.bodiesSentTo('address-specifications').at(-1)).toMatchObject({
        address_specification: { building_type: 'HOUSE' },
      }),
    );
  });

  test('hides the details of the old address while those of the new one load', async () => {
    const featureToggles = [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }];
    patchUser({ featureToggles });
    await openMyProfile();
    await screen.findByText(/De Bloemhof/);
    // Only the id of the address changes, and that alone must be enough to drop the details shown.
    patchUser({ featureToggles, address: { id: '1018GX-9' } });
    const response = holdResponse('get', 'address-specifications/1018GX-9');
    await host.emit('onUserUpdateNative');
    await response.waitUntilHeld();
    // Checked while the request for the new address is still pending; afterwards the result would
    // no longer tell whether the old details had been hidden in time.
    expect(screen.queryByText(/De Bloemhof/)).toBeNull();
    await response.release();
  });

  test('does not take late details of the old address for those of the new one', async () => {
    const featureToggles = [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }];
    patchUser({ featureToggles });
    await openMyProfile();
    await pressId(row('ExtendedAddressSpecification'));
    await pressText('Building name');
    fireEvent.changeText(await screen.findByDisplayValue('De Bloemhof'), 'De Tuinhof');
    // Holds the answer to saving the old address, so that the user can get a new address before it
    // arrives.
    const response = holdResponse('post', 'address-specifications');
    await save();
    await response.waitUntilHeld();

    patchUser({ featureToggles, address: { id: '1018GX-9' } });
    const newDetails = () => sent('GET address-specifications/1018GX-9');
    await host.emit('onUserUpdateNative');
    // The first request is caused by the changed address, with the save still unanswered.
    await waitFor(() => expect(newDetails()).toHaveLength(1));
    await response.release();
    // The late answer to the save leads to a second request for the new address, instead of its
    // contents being taken over.
    await waitFor(() => expect(newDetails()).toHaveLength(2));
    expect(screen.queryByText(/De Tuinhof/, { includeHiddenElements: true })).toBeNull();
  });
});

// Uses an account without stored details, for which an empty form is a valid result and has to be
// told apart from a failed load.
describe('the address details of a customer who has none stored', () => {
  const path = 'address-specifications/8021ES-5';
  const emptyForm = 'Add the type of building';
  const retry = 'Try again';
  const featureToggles = [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }];

  const open = async () => {
    service.signInAs('mila@example.com');
    patchUser({ featureToggles });
    await openMyProfile();
    await pressId(row('ExtendedAddressSpecification'));
  };
  /** Has the user read again, and keeps the response about the details until `release`. */
  const refresh = async (specificationPath = path) => {
    // Registered before the event that triggers the request. The caller gets the held response and
    // decides when it goes on.
    const response = holdResponse('get', specificationPath);
    await host.emit('onUserUpdateNative');
    await response.waitUntilHeld();
    return response;
  };
  const failNext = () => service.misbehave({ method: 'GET', path, outcome: 'error' });

  test('stay open when a refresh fails, but not for another address', async () => {
    await open();
    await screen.findByText(emptyForm);
    failNext();
    // The inner await waits until the request is held, the outer one until its response has been
    // released.
    await (await refresh()).release();
    screen.getByText(emptyForm);

    // The service knows no details of an address that is not the customer's.
    patchUser({ featureToggles, address: { id: '8021ES-7' } });
    const response = await refresh('address-specifications/8021ES-7');
    // The form has to go as soon as the address differs, even before the service has answered.
    expect(screen.queryByText(emptyForm)).toBeNull();
    await response.release();
    await pressText(retry);
    // The retry fails as well, so the offer must still be there after the press.
    await screen.findByText(retry);
  });

  test('offer a retry when they never loaded', async () => {
    // Covers the first load and the first retry; the second retry gets through and brings the
    // empty form.
    service.misbehave({ method: 'GET', path, outcome: 'error', times: 2 });
    await open();
    await pressText(retry);
    await pressText(retry);
    await screen.findByText(emptyForm);
  });

  // Sends two refreshes around the save. The first ends before it, the second is held and ends
  // after it, so both unsaved and saved answers have to survive, whether the responses are empty
  // or errors.
  test.each(['empty', 'failed'])(
    'keep what is entered and saved during a refresh (response: %s)',
    async (outcome) => {
      await open();
      await pressText(emptyForm);
      await pressId('BuildingTypeSection.HouseButton');

      if (outcome === 'failed') failNext();
      await (await refresh()).release();
      // The error is ordered anew for each refresh, before its request goes out.
      if (outcome === 'failed') failNext();
      const late = await refresh();
      // The building's features, then the summary.
      await pressId('SectionCard.Action.SaveButton');
      await pressId('SectionCard.Action.SaveButton');
      await screen.findByText('House');
      await late.release();
      // Looks without waiting, right after the late response, to see that the saved type is still
      // shown.
      screen.getByText('House');
    },
  );
});

describe('the link to the address details', () => {
  const retry = () => screen.findByText(text('Generic.Action.Retry.Value.COPY'));
  // Starts the app by a deep link, so the form opens without the overview having loaded the user
  // first.
  const open = () =>
    mount({
      state: 'START',
      initData: { deeplink: 'settings/user-settings/address-specification' },
    });

  test('offers a retry after the user failed to load', async () => {
    patchUser({ featureToggles: [{ name: 'EXTENDED_ADDRESS_SPECIFICATION' }] });
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
    open();
    // With the user missing it isn't known whether the feature is on, so the retry has to load the
    // user before the form can appear.
    fireEvent.press(await retry());
    await screen.findByText('Building name');
  });

  // The user is left without the feature toggle, and the link then ends in the error view with its
  // retry.
  test('shows an error without the feature', async () => {
    open();
    await retry();
  });
});

test.each([
  ['EditName', 'Noor'],
  ['PhoneNumber', '612345678'],
  ['Email', 'noor@example.com'],
])('after failed loads, %s offers a retry, and my profile fills in', async (name, value) => {
  // One error is for my profile and the other for the form opened from it.
  service.misbehave({ method: 'GET', path: 'user', outcome: 'error', times: 2 });
  mount({ state: 'MY_PROFILE', initData: { state: 'START' } });
  // Waits until my profile has sent its request before the form opens, so that the errors fall in
  // the intended order.
  await waitFor(() => expect(sent('GET user')).toHaveLength(1));
  await pressId(row(name));
  fireEvent.press(await screen.findByText(text('Generic.Action.Retry.Value.COPY')));
  await screen.findByDisplayValue(value);
  goBack();
  // The retry in the form loaded the user for the overview too, which shows the name after going
  // back.
  await screen.findByText('Noor Visser');
});

test('my profile loads again when the customer comes back to it', async () => {
  service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
  mount({ state: 'MY_PROFILE', initData: { state: 'START' } });
  await waitFor(() => expect(sent('GET user')).toHaveLength(1));
  // Any other screen would do; what matters is that my profile loses the focus and regains it.
  await pressId(row('ProfilePhoto'));
  await screen.findAllByTestId('Profile.ProfilePicture.CustomAvatar');
  goBack();
  await screen.findByText('Noor Visser');
});

describe('the name', () => {
  test('is saved trimmed, and not undone by the next change', async () => {
    await openMyProfile();
    await pressId(row('EditName'));
    // The spaces around the name are typed on purpose, and the request further down must not
    // contain them.
    await typeInto('Profile.Name.FirstName', ' Nora ');
    await save();
    // The host has not announced the change yet.
    await screen.findByText('Nora Visser');
    await pressId(row('EditName'));
    await typeInto('Profile.Name.LastName', 'Bakker');
    await save();
    await screen.findByText('Nora Bakker');
    // Two saves give two events, both without a payload.
    await expectEvents('onUserUpdateDudero', [null, null]);
    // The second request carries the first name from the first save. Taking it from the user as
    // loaded at the start would undo that change.
    expect(sent('POST user')).toEqual([
      { firstname: 'Nora', lastname: 'Visser' },
      { firstname: 'Nora', lastname: 'Bakker' },
    ]);
  });

  test('is not undone by a late response from before the change', async () => {
    await openMyProfile();
    // Catches a response that still has the old name and releases it only after the new name has
    // been saved.
    const earlierUser = holdResponse('get', 'user');
    await host.emit('onUserUpdateNative');
    await earlierUser.waitUntilHeld();
    await pressId(row('EditName'));
    await typeInto('Profile.Name.FirstName', 'Nora');
    await save();
    await screen.findByText('Nora Visser');
    await earlierUser.release();
    // The old name in the late response must not replace the saved one.
    screen.getByText('Nora Visser');
  });

  test('keeps its input through a failed refresh and a failed save', async () => {
    await openMyProfile();
    await pressId(row('EditName'));
    await typeInto('Profile.Name.FirstName', 'Nora');
    service.misbehave({ method: 'GET', path: 'user', outcome: 'error' });
    await host.emit('onUserUpdateNative');
    // The first request came from opening my profile and the second from the event; waiting for it
    // puts the failed refresh before the save.
    await waitFor(() => expect(sent('GET user')).toHaveLength(2));
    service.misbehave({ method: 'POST', path: 'user', outcome: 'error', delay: 200 });
    await save();
    await expectGenericToast();
    screen.getByDisplayValue('Nora');
  });
});

test.each([
  ['EditName', 'Profile.Name.FirstName', 'Nora'],
  ['PhoneNumber', 'Entry.Phonenumber.Textfield', '687654321'],
])('a late response does not close the form of %s, opened again', async (name, field, value) => {
  await openMyProfile();
  await pressId(row(name));
  await typeInto(field, value);
  // The delay of 300 ms leaves time to go back, open the form again and type before the response
  // comes.
  service.misbehave({ method: 'POST', path: 'user', delay: 300 });
  await save();
  goBack();
  await pressId(row(name));
  await typeInto(field, '6');
  // This event marks the arrival of the late response. Only after it does the check on the field
  // mean something.
  await expectEvents('onUserUpdateDudero');
  screen.getByDisplayValue('6');
});

describe('the phone number', () => {
  const enterNumber = async () => {
    await typeInto('Entry.Phonenumber.Textfield', '687654321');
    await save();
  };

  test('can be added, and the form then closes once', async () => {
    patchUser({ phone: undefined });
    await openMyProfile();
    await pressId(row('PhoneNumber'));
    await enterNumber();
    // The number is shown with the country code, although it was typed without.
    await screen.findByText('+31687654321');
    await host.emit('onUserUpdateNative');
    // The refresh after the save must not trigger the closing again, which would leave the
    // overview as well.
    await expectOverview();
    expect(sent('POST user')).toEqual([{ phone: '+31687654321' }]);
    expect(host.received('onProfileDismiss')).toEqual([]);
    // A change made from my profile is saved here, and the host isn't asked to take over the
    // number.
    expect(host.received('onPhoneNumberUpdate')).toEqual([]);
  });

  // Each row holds the launch data and the requests expected to save the number. Only the last row
  // switches verification off, and only there is the number saved before the host hears of it.
  test.each([
    // Jonas has two-factor authentication, which turns verification on.
    [{}, []],
    [{ phoneNumber: '+4915112345678' }, []],
    [{ phoneNumber: '+4915112345678', isPhoneVerificationEnabled: false }, [expect.anything()]],
  ])(
    'launched with %j, goes to the host once, also after a double tap',
    async (initData, saves) => {
      service.signInAs('jonas@example.com');
      // Launches straight into the phone number form, with initData passed on from the table row.
      mount({ state: 'MY_PROFILE', initData: { state: 'PHONE_NUMBER', initData } });
      await typeInto('Entry.Phonenumber.Textfield', '15112345699');
      await save();
      // The second tap must add neither an event nor a request.
      await save();
      await expectEvents('onPhoneNumberUpdate', ['+4915112345699']);
      expect(sent('POST user')).toEqual(saves);
    },
  );

  test("shows the server's objection under the field", async () => {
    await openMyProfile();
    await pressId(row('PhoneNumber'));
    // The server names the field and supplies a text that is already translated, which appears as
    // it is.
    const details = { field: 'phone', localized_message: 'Not a mobile number' };
    service.misbehave({
      method: 'POST',
      path: 'user',
      outcome: 'error',
      status: 400,
      code: 'INVALID_DATA',
      details,
    });
    await enterNumber();
    await screen.findByText('Not a mobile number');
  });
});

describe('the e-mail address', () => {
  const password = 'Profile.Email.ConfirmNewEmailDialog.PasswordInputField';
  const invalid = 'Generic.InputField.EmailInputField.HelperInvalid';
  // Goes through both steps: the save button opens the password dialog, and confirming there sends
  // the request.
  const submit = async (email: string, secret: string) => {
    await openMyProfile();
    await pressId(row('Email'));
    await typeInto('Entry.Email.Textfield', email);
    await save();
    await typeInto(password, secret);
    await confirm();
  };

  test('changes after the right password', async () => {
    await submit('nora@example.com', 'short');
    // The length is checked on the device, so this attempt sends nothing.
    screen.getByTestId('Entry.Password.ValidationLabel.TooShort');
    await typeInto(password, 'oliebol');
    await confirm();
    await screen.findByTestId('Generic.Password.ValidationLabel.ValidationError');
    await typeInto(password, 'pannenkoek');
    // Typing clears the error of the previous attempt before the next one is confirmed.
    await expectGone('Generic.Password.ValidationLabel.ValidationError');
    await confirm();

    await screen.findByText('nora@example.com');
    // Three confirmations but two requests, as the password that was too short was held back.
    expect(sent('PUT user/email')).toHaveLength(2);
    // The password must not appear in readable form in the recorded requests.
    expect(JSON.stringify(sent('PUT user/email'))).not.toContain('pannenkoek');

    // The server takes only the present address as the one to replace.
    await pressId(row('Email'));
    await typeInto('Entry.Email.Textfield', 'nina@example.com');
    await save();
    await typeInto(password, 'pannenkoek');
    await confirm();
    await screen.findByText('nina@example.com');
  });

  test('is marked when the server refuses it', async () => {
    // Other tests sign in with this address, so it already belongs to another account.
    await submit('jonas@example.com', 'pannenkoek');
    await screen.findByTestId(invalid);
    // The refusal concerns the address and not the password, so the dialog makes way for the form.
    await expectGone(password);
  });

  test('closes the form once a refused address turns out to be saved', async () => {
    // As when the device resends a request that the server has carried out.
    service.misbehave({ method: 'PUT', path: 'user/email', outcome: 'error', status: 400 });
    await submit('nora@example.com', 'pannenkoek');
    await screen.findByTestId(invalid);
    // The host is told even though the server answered with an error, as the change may have been
    // made.
    await expectEvents('onUserUpdateDudero');
    patchUser({ contactEmail: 'nora@example.com' });
    // The refreshed user now has the address that is in the form, which is the sign that the save
    // worked after all.
    await host.emit('onUserUpdateNative');
    await expectOverview();
  });

  test('is not blamed for a lost connection', async () => {
    // The request is lost before it has any effect, so there is no ground for calling the address
    // invalid.
    service.misbehave({ method: 'PUT', path: 'user/email', outcome: 'drop', takesEffect: false });
    await submit('nora@example.com', 'pannenkoek');
    await expectGenericToast();
    // The dialog would cover the toast.
    await expectGone('ConfirmationDialog');
    expect(screen.queryByTestId(invalid, { includeHiddenElements: true })).not.toBeOnTheScreen();
  });

  test('is told to the host when the response was lost, and the next save closes the form', async () => {
    // Here the server carries out the change, and only its response is lost.
    service.misbehave({ method: 'PUT', path: 'user/email', outcome: 'break' });
    await submit('nora@example.com', 'pannenkoek');
    await expectEvents('onUserUpdateDudero');
    await expectGone('ConfirmationDialog');

    // The host could not load the user yet, and so the old address is sent again.
    await typeInto('Entry.Email.Textfield', 'nina@example.com');
    await save();
    // No password is typed this time; what was entered before is still in the dialog.
    await confirm();
    await expectEvents('onUserUpdateDudero', [null, null]);
    await expectGone('ConfirmationDialog');
    expect(screen.queryByTestId(invalid, { includeHiddenElements: true })).not.toBeOnTheScreen();

    await host.emit('onUserUpdateNative');
    // Waits for the refresh to be requested, which lets the app learn the address stored by the
    // first save.
    await waitFor(() => expect(sent('GET user')).toHaveLength(2));
    await typeInto('Entry.Email.Textfield', 'nora@example.com');
    await save();
    await expectOverview();
    // The last save sends nothing: the entered address equals the present one, so the form just
    // closes.
    expect(sent('PUT user/email')).toHaveLength(2);
  });

  test('starts empty for a customer without one', async () => {
    patchUser({ contactEmail: undefined });
    mount({ state: 'START', initData: { deeplink: 'settings/user-settings/email' } });
    expect(await screen.findByTestId('Entry.Email.Textfield')).toHaveDisplayValue('');
  });
});

describe('the address', () => {
  // Takes the first steps of each address test: opens my profile, in another mode if one is given,
  // searches, and picks the single suggestion.
  const search = async (query: string, profileMode?: string) => {
    await openMyProfile(profileMode);
    await pressId(row('Address'));
    await typeInto('Entry.AddressSuggestion.SearchField', query);
    fireEvent.press(await screen.findByTestId(/AddressSuggestionItem/));
  };

  test('is found in English too, and saved with the moved pin', async () => {
    await search('Tulpstraat 8');
    await pressId('Entry.AddressSpecification.FloatContainer.Button');
    const map = await screen.findByTestId('Entry.AddressEntranceAdjust.MapView', {
      includeHiddenElements: true,
    });
    // Moves the map by 0.0002 degrees of latitude and keeps the rest of the region.
    const region = {
      ...map.props.initialRegion,
      latitude: map.props.initialRegion.latitude + 0.0002,
    };
    // Imitates a drag of the map, which reports changes on the way and a completed change at the
    // end.
    fireEvent(map, 'regionChange', region);
    fireEvent(map, 'regionChangeComplete', region);
    await pressId('Entry.AddressEntranceAdjust.MovePinModal.NextButton');
    await save();

    await expectEvents('onAddressUpdate');
    await expectOverview();
    // The request must contain the latitude of the moved pin, not the one that came with the
    // suggestion.
    expect(sent('POST user')).toMatchObject([
      { selected_address: { address: { coordinates: { latitude: region.latitude } } } },
    ]);
  });

  test('is told to the host when the response was lost', async () => {
    await search('Tulpstraat 8');
    // Waits until the suggestion has been opened before the failure is set up.
    await screen.findByTestId('Entry.Generic.SaveButton');
    service.misbehave({ method: 'POST', path: 'user', outcome: 'break' });
    await save();
    await expectGenericToast();
    // The change may have been made although the customer sees an error, so the host gets both
    // events to load the user anew.
    await expectEvents('onAddressUpdate');
    await expectEvents('onUserUpdateDudero');
  });

  test('from the search, is sent once by a double tap, and again after a failure', async () => {
    await search('Tulpstraat 8');
    const button = await screen.findByTestId('Entry.Generic.SaveButton');
    service.misbehave({ method: 'POST', path: 'user', outcome: 'error' });
    // Both presses happen in one go, without waiting in between, so the second comes before any
    // response.
    fireEvent.press(button);
    fireEvent.press(button);
    await expectGenericToast();
    expect(sent('POST user')).toHaveLength(1);

    // The guard against double taps has to be lifted after a failure, or the customer would be
    // stuck.
    fireEvent.press(button);
    await expectEvents('onAddressUpdate');
    expect(sent('POST user')).toHaveLength(2);
  });

  test('can be changed again while the first change is being saved', async () => {
    await search('Tulpstraat 8');
    await screen.findByTestId('Entry.Generic.SaveButton');
    // Holds the answer to the first address, while the second address is saved and answered in the
    // meantime.
    const firstChange = holdResponse('post', 'user');
    await save();
    await firstChange.waitUntilHeld();
    goBack();
    await typeInto('Entry.AddressSuggestion.SearchField', 'Tulpstraat 9');
    fireEvent.press(await screen.findByText(/Tulpstraat 9/));
    await screen.findByTestId('Entry.Generic.SaveButton');
    await save();
    // The second save closes the form on its own, with the first still pending.
    await expectOverview();
    await firstChange.release();
    await expectEvents('onAddressUpdate', [null, null]);
    // The late answer to the first save must not navigate once more.
    await expectOverview();
    expect(sent('POST user')).toMatchObject([
      { selected_address: { address: { id: '1018GX-8' } } },
      { selected_address: { address: { id: '1018GX-9' } } },
    ]);
  });

  test('outside the delivery area, stays on the search', async () => {
    await search('Duinpad 3');
    await screen.findByText(text('Profile.Address.AddressInputField.HelperInvalid.COPY'));
    // The search field is still there, so another address can be entered at once.
    screen.getByTestId('Entry.AddressSuggestion.SearchField');
  });

  test('from the search on the waitlist, is sent only after a confirmation', async () => {
    patchUser({
      featureToggles: [
        { name: 'ADDRESS_AUTOCOMPLETE_PROFILE' },
        { name: 'WAITLIST_ADDRESS_UPDATE' },
      ],
    });
    await search('Tulpstraat 8', 'waitlist');
    await screen.findByTestId('Entry.Generic.SaveButton');
    await save();
    expect(await screen.findByTestId('ConfirmationDialog.Body')).toHaveTextContent(/Amsterdam/);
    // Cancels; the check after it shows that no request has been sent.
    await pressId('ConfirmationDialog.Button1');
    await expectGone('ConfirmationDialog');
    expect(sent('POST user')).toEqual([]);

    const firstChange = holdResponse('post', 'user');
    await save();
    await confirm();
    await firstChange.waitUntilHeld();
    // The dialog closes on confirmation and doesn't wait for the held response.
    await expectGone('ConfirmationDialog');

    // The first response must not close the dialog that asks about the second address.
    goBack();
    await typeInto('Entry.AddressSuggestion.SearchField', 'Tulpstraat 9');
    fireEvent.press(await screen.findByText(/Tulpstraat 9/));
    await screen.findByTestId('Entry.Generic.SaveButton');
    await save();
    await screen.findByTestId('ConfirmationDialog.Body');
    await firstChange.release();
    // Marks that the first response has been handled. Confirming after it works only if the second
    // dialog is still open.
    await expectEvents('onAddressUpdate');
    await confirm();
    await expectOverview();
    expect(sent('POST user')).toMatchObject([
      { selected_address: { address: { id: '1018GX-8' } } },
      { selected_address: { address: { id: '1018GX-9' } } },
    ]);
  });

  test('typed on the waitlist, is sent only after a confirmation', async () => {
    service.signInAs('mila@example.com');
    await openMyProfile('waitlist');
    await pressId(row('Address'));
    // This account enters a house number in a form instead of picking a suggestion.
    await typeInto('Entry.AddressCheck.Form.Housenumber', '9');
    await pressId('Entry.Generic.NextButton');
    expect(await screen.findByTestId('ConfirmationDialog.Body')).toHaveTextContent(/Zwolle/);
    await pressId('ConfirmationDialog.Button1');
    await expectGone('ConfirmationDialog');

    // After cancelling, the same form can be submitted again without typing anew.
    await pressId('Entry.Generic.NextButton');
    await confirm();
    await expectEvents('onAddressUpdate');
    await expectOverview();
    // The cancelled attempt left no trace: one request, with the house number as typed.
    expect(sent('POST user')).toMatchObject([{ address: { house_number: '9' } }]);
  });
});

describe('deleting the account', () => {
  const submit = async (password: string) => {
    await typeInto('Entry.Password.Textfield', password);
    await confirm();
  };

  test('takes the right password, as typed', async () => {
    await openMyProfile();
    await pressId(row('DeleteAccount'));
    await submit('oliebol');
    await screen.findByTestId('Profile.DeleteAccount.DeleteAccountDialog.Error.WrongPassword');
    // The dialog is still open after the wrong password, so the second attempt uses the same
    // field.
    await submit('pannenkoek');
    await expectEvents('onDeleteAccount');
    // Unlike the change of e-mail address, the deletion sends the password just as it was typed.
    expect(sent('DELETE user').at(-1)).toEqual({ secret: 'pannenkoek' });
  });

  test('signs out after a lost response and a 401, without claiming a deletion', async () => {
    await openMyProfile();
    await pressId(row('DeleteAccount'));
    service.misbehave({ method: 'DELETE', path: 'user', outcome: 'break' });
    await submit('pannenkoek');
    await expectGenericToast();
    // A lost response alone is no reason to sign out, as the outcome isn't known yet.
    expect(host.received('onUserLogoutRequest')).toEqual([]);
    await pressId(row('DeleteAccount'));
    await submit('pannenkoek');
    // The first request did delete the account, so the second one is answered with a 401 and the
    // app asks the host to log out.
    await expectEvents('onUserLogoutRequest');
    await expectGenericToast();
    // The app never received a confirmation, so it must not report a deletion to the host.
    expect(host.received('onDeleteAccount')).toEqual([]);
  });

  test('ignores what is typed and pressed meanwhile', async () => {
    await openMyProfile();
    await pressId(row('DeleteAccount'));
    service.misbehave({ method: 'DELETE', path: 'user', delay: 200 });
    await submit('pannenkoek');
    // Typed and confirmed while the first request is still running, within its delay of 200 ms.
    await submit('pannenkoek!');
    await expectEvents('onDeleteAccount');
    // Tries once more after the deletion has been reported; this must not send anything either.
    await submit('pannenkoek!');
    expect(sent('DELETE user')).toHaveLength(1);
  });

  test("explains the server's refusal", async () => {
    service.signInAs('jonas@example.com');
    await openMyProfile();
    await pressId(row('DeleteAccount'));
    await submit('kartoffelpuffer');
    // The explanation takes the place of the password dialog and mentions the order that stands in
    // the way.
    expect(await screen.findByTestId('ConfirmationDialog.Body')).toHaveTextContent(/order/);
    await expectGone('Entry.Password.Textfield');
    expect(host.received('onDeleteAccount')).toEqual([]);
  });
});
