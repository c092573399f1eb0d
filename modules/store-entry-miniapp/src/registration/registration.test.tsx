import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SchemaUrl } from 'lumtor-store-app-kit';
import { Locale, SessionManager } from 'lumtor-store-core';
import { findId, pressId, reportedEvents, text, typeInto } from 'lumtor-store-testing';
import { Subject } from 'rxjs';
import { EntryRepositoryProviderImpl } from '../repositories/EntryRepositoryProviderImpl';
import {
  answerDialog,
  genericError,
  goBack,
  launch,
  NEXT,
  setLocale,
  setUpEntry,
  submit,
} from '../testing/entryDriver';
import { shouldUseAddressAutocompleteFlow } from './address/AddressScreen';
import { TrackingDataManagerImpl } from './TrackingDataManagerImpl';

jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'nl', languageTag: 'nl-NL', regionCode: 'NL' }],
}));

const { bodies, core, events, expectEvent, expectToast, refuse, requests, service } = setUpEntry();

const REGISTER = 'user-onboarding/register';
const PHONE = 'Entry.Phonenumber.Textfield';
const BUSINESS_NUMBER = 'Generic.InputField.BusinessNumberInputField';

beforeEach(() => {
  setLocale(Locale.nl_NL);
  TrackingDataManagerImpl.getInstance().setTrackingData(undefined);
});

const begin = (options?: object, email = 'new@example.com') => {
  launch({ state: 'REGISTRATION', initData: { state: 'START' }, ...options });
  return submit('Entry.Email.Textfield', email);
};

/** The maps are hidden from screen readers. */
const hidden = { includeHiddenElements: true };

const withoutSearch = { addressAutocompleteEnabledCountries: [] };

const pickAddress = async (query: string) => {
  await typeInto('Entry.AddressSuggestion.SearchField', query);
  await pressId(/AddressSuggestionItem/);
  await findId('Entry.AddressSpecification.Title');
};

const typeAddress = async (postcode: string) => {
  await typeInto('Entry.AddressCheck.Form.Postcode', postcode);
  await typeInto('Entry.AddressCheck.Form.Housenumber', '8');
  await pressId(NEXT);
};

const choose = async (customerType: string) => {
  await pressId(`Entry.HouseholdOrBusiness.${customerType}`);
  await pressId(NEXT);
};

const enterBusiness = async (number: string) => {
  await typeInto('Generic.InputField.BusinessNameInputField', ' Bakkerij Bol ');
  await submit(BUSINESS_NUMBER, number);
};

const finish = async (phone = '612345699') => {
  await submit('Entry.Password.Textfield', 'poffertjes');
  await submit(PHONE, phone);
};

const goBackTo = async (testId: string) => {
  goBack();
  await findId(testId);
};

test.each([
  [undefined, undefined, false],
  ['NL', undefined, true],
  ['NL', [], false],
  ['NL', ['nl'], true],
  ['DE', ['NL'], false],
])('country %s with the list %j has the address search: %s', (country, list, expected) => {
  expect(shouldUseAddressAutocompleteFlow(country, list)).toBe(expected);
});

test('a household registers at a picked address, with its moved pin and the tracking data', async () => {
  launch({ state: 'START', trackingData: { adjustId: 'adjust-1', trackingEnabled: true } });
  await pressId('Entry.Landing.RegisterButton');
  await submit('Entry.Email.Textfield', ' new@example.com ');
  expect(await screen.findByText('Bezorgadres')).toBeOnTheScreen();
  await pickAddress('Tulpstraat 8');
  fireEvent.press(screen.getByTestId('Entry.AddressSpecification.FloatContainer.Button'));
  const pin = { latitude: 52.3607, longitude: 4.9082 };
  const region = { ...pin, latitudeDelta: 0.001, longitudeDelta: 0.001 };
  fireEvent(
    await screen.findByTestId('Entry.AddressEntranceAdjust.MapView', hidden),
    'regionChange',
    region,
  );
  await pressId('Entry.AddressEntranceAdjust.MovePinModal.NextButton');
  await pressId(NEXT);
  await choose('CONSUMER');
  await submit('Entry.Password.Textfield', '12345');
  await findId('Entry.Password.ValidationLabel.TooShort');
  await finish();
  await submit(PHONE, '612345699');

  await expectEvent('onUserRegister', 'CONSUMER');
  expect(bodies('user-onboarding/validate')).toEqual([{ email: ' new@example.com ' }]);
  expect(bodies(REGISTER)).toMatchObject([
    {
      email: 'new@example.com',
      phone: '+31612345699',
      registration_address: { address: { coordinates: pin } },
      tracking: { adjust_id: 'adjust-1', tracking_enabled: true },
    },
  ]);
  expect(JSON.stringify(service.received())).not.toContain('poffertjes');
});

test("a direct launch registers in the locale's country, without tracking data", async () => {
  setLocale(Locale.de_DE);
  await begin();
  await pickAddress('Lindenallee 8');
  await pressId(NEXT);
  await choose('BUSINESS');
  await enterBusiness('12345678');
  await finish('15112345699');

  await expectEvent('onBusinessRegistrationFinished');
  const [request] = requests(REGISTER);
  expect(request?.headers['lumtor-country']).toBe('DE');
  expect(request?.body).toMatchObject({ business_details: { business_name: 'Bakkerij Bol' } });
  expect(request?.body).not.toHaveProperty('tracking');
});

test('a typed address replaces an earlier suggestion, and drops a business where there are none', async () => {
  setLocale(Locale.nl_NL);
  await begin();
  await pickAddress('Tulpstraat 8');
  await pressId(NEXT);
  await choose('BUSINESS');
  await enterBusiness('12345678');
  await findId('Entry.Password.Textfield');
  await goBackTo(BUSINESS_NUMBER);
  await goBackTo('Entry.HouseholdOrBusiness.BUSINESS');
  await goBackTo('Entry.AddressSpecification.Title');
  await goBackTo('Entry.AddressSuggestion.SearchField');
  await typeInto('Entry.AddressSuggestion.SearchField', 'Nowhere at all');
  await pressId('Entry.AddressSuggestion.AddressNotListed');

  // There are no business accounts in France.
  await pressId('Entry.CountryButton');
  await pressId('Entry.SelectCountry.FR');
  await pressId('Entry.SelectCountry.SaveButton');
  await typeInto('Entry.AddressCheck.Form.Street', 'Rue des Tilleuls');
  await typeInto('Entry.AddressCheck.Form.City', 'Lille');
  await typeAddress('59000');
  await findId('Entry.Celebration');
  await finish();

  await expectEvent('onUserRegister', 'CONSUMER');
  const [body] = bodies(REGISTER);
  expect(body).toMatchObject({ address: { postcode: '59000' }, customer_type: 'CONSUMER' });
  expect(body).not.toHaveProperty('registration_address');
  expect(body).not.toHaveProperty('business_details');
});

test('the map keeps a refused suggestion that a typed address has replaced', async () => {
  await begin();
  await pickAddress('Tulpstraat 8');
  await pressId(NEXT);
  await choose('CONSUMER');
  refuse(REGISTER, 'INVALID_DATA', { fields: ['postcode'] });
  await finish();
  await typeAddress('1018 GX');
  await findId('Entry.HouseholdOrBusiness.CONSUMER');
  await goBackTo('Entry.AddressSpecification.Title');
  expect(await findId('Entry.AddressSpecification.Subtitle')).toHaveTextContent(/Tulpstraat 8/);
});

test('another country starts with an empty search and an empty form', async () => {
  await begin();
  await typeInto('Entry.AddressSuggestion.SearchField', 'Tulpstraat 8');
  await findId(/AddressSuggestionItem/);
  await pressId('Entry.AddressSuggestion.AddressNotListed');
  await typeAddress('9999 ZZ');
  await screen.findByText(text('Entry.AddressCheck.ValidationLabel.Invalid.COPY'));

  await pressId('Entry.CountryButton');
  await pressId('Entry.SelectCountry.DE');
  await pressId('Entry.SelectCountry.SaveButton');
  await findId('Entry.AddressCheck.Form.Street');
  expect(await findId('Entry.AddressCheck.Form.Postcode')).toHaveDisplayValue('');
  const refusal = text('Entry.AddressCheck.ValidationLabel.Invalid.COPY');
  expect(screen.queryByText(refusal)).not.toBeOnTheScreen();
  await goBackTo('Entry.AddressSuggestion.Lottie.Subtitle');
});

test('every refusal leads back to its field', async () => {
  await begin(withoutSearch, 'bounce@example.com');
  await typeAddress('1018 GX');
  await choose('BUSINESS');
  await enterBusiness('0000');
  await finish();
  await screen.findByText('We kunnen geen mail bezorgen op dit adres.');

  await submit('Entry.Email.Textfield', 'new@example.com');
  await typeAddress('1018 GX');
  await choose('BUSINESS');
  await enterBusiness('0000');
  await finish();
  await findId(`${BUSINESS_NUMBER}.HelperEmpty`);

  await enterBusiness('12345678');
  await finish('612000000');
  await screen.findByText('Dit nummer kan geen sms ontvangen.');

  refuse(REGISTER, 'INVALID_DATA', { fields: ['postcode'] });
  await submit(PHONE, '612345699');
  await screen.findByText(text('Entry.AddressCheck.ValidationLabel.Invalid.COPY'));
  expect(await findId('Entry.AddressCheck.Form.Postcode')).toHaveDisplayValue('1018 GX');
  expect(events()).toEqual([]);
});

test('other failures free the button, and a failed host request does not register twice', async () => {
  await begin(withoutSearch);
  await typeAddress('1018 GX');
  await choose('CONSUMER');
  refuse(REGISTER, 'AUTH_CRED_TAKEN');
  await finish();
  await screen.findByText(text('Generic.Error.AuthCredentialsTakenError.Body.COPY'));
  await answerDialog('Generic.Action.Ok.Value.COPY');

  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  core.respond('updateUserSessionNative', () => Promise.reject(new Error('Keychain is locked')));
  await submit(PHONE, '612345699');
  await expectToast(genericError());
  core.respond('updateUserSessionNative');
  log.mockRestore();

  await submit(PHONE, '612345699');
  await expectEvent('onUserRegister', 'CONSUMER');
  expect(requests(REGISTER)).toHaveLength(2);
});

test('after a lost response, the dialog about the known address leads to the login and back', async () => {
  await begin(withoutSearch);
  await typeAddress('1018 GX');
  await choose('CONSUMER');
  service.misbehave({ method: 'POST', path: REGISTER, outcome: 'break' });
  await finish();
  await expectToast(genericError());
  await submit(PHONE, '612345699');
  await screen.findByText(text('Generic.Error.AuthCredentialsTakenError.Body.COPY'));
  await answerDialog('Generic.Action.Ok.Value.COPY');
  await findId('Entry.Login.LoginButton');
  await goBackTo(PHONE);
  expect(await findId(PHONE)).toHaveDisplayValue('612345699');
});

test('going back while the account is created does not keep it from the host', async () => {
  await begin(withoutSearch);
  await typeAddress('1018 GX');
  await choose('CONSUMER');
  service.misbehave({ method: 'POST', path: REGISTER, delay: 300 });
  await finish();
  goBack();
  await expectEvent('onUserRegister', 'CONSUMER');
});

test('a closed registration abandons its request, whose response would replace the session', async () => {
  const response = new Subject<{ userId: string }>();
  jest
    .spyOn(EntryRepositoryProviderImpl.getInstance().userRepository, 'registerUser')
    .mockReturnValueOnce(response);
  await begin(withoutSearch);
  await typeAddress('1018 GX');
  await choose('CONSUMER');
  await finish();
  await waitFor(() => expect(response.observed).toBe(true));
  screen.unmount();
  await waitFor(() => expect(response.observed).toBe(false));
});

describe('outside the delivery area', () => {
  test('the customer joins the lead list and decides on e-mails', async () => {
    await begin();
    await pickAddress('Duinpad 3');
    service.misbehave({ method: 'POST', path: 'consents/find', outcome: 'drop' });
    await pressId(NEXT);
    fireEvent.press(await screen.findByText(text('Generic.Action.Retry.Value.COPY')));
    service.misbehave({ method: 'POST', path: 'consents', outcome: 'error' });
    await pressId('Entry.LeadList.ConsentButton');
    await expectToast(genericError());
    await pressId('Entry.LeadList.NoConsentButton');

    await screen.findByText('Helemaal goed!');
    expect(bodies('user-onboarding/register-leadlist')).toMatchObject([
      { email: 'new@example.com', registration_address: { address: { id: '1791CD-3' } } },
    ]);
    await waitFor(() =>
      expect(reportedEvents(service).flatMap(({ contexts }) => contexts)).toContainEqual({
        schema: SchemaUrl.Consent,
        data: { topics: [expect.objectContaining({ established_decision: false })] },
      }),
    );

    fireEvent.press(screen.getByLabelText(/sluit/i));
    await pressId('Entry.Landing.RegisterButton');
    await findId('Entry.Email.Textfield');
  });

  test('a missing device session shows a toast and frees the button', async () => {
    await begin(withoutSearch);
    const sessions = SessionManager.getInstance();
    const device = sessions.getDeviceSession();
    const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    await findId('Entry.AddressCheck.Form.Postcode');
    sessions.setDeviceSession(undefined as never);
    await typeAddress('1791 CD');
    await expectToast(genericError());
    if (device) sessions.setDeviceSession(device);
    log.mockRestore();

    await typeAddress('1791 CD');
    await findId('Entry.LeadList.ConsentButton');
    expect(bodies('user-onboarding/register-leadlist')).toMatchObject([
      { address: { postcode: '1791 CD' } },
    ]);
  });
});

test('an existing account only sends its business details', async () => {
  service.signInAs('noor@example.com');
  launch({ state: 'REGISTRATION', initData: { state: 'BUSINESS_REGISTRATION' } });
  service.misbehave({ method: 'POST', path: 'user-onboarding/business_details', outcome: 'error' });
  await enterBusiness('12345678');
  await expectToast(genericError());
  expect(screen.queryByTestId(`${BUSINESS_NUMBER}.HelperEmpty`)).not.toBeOnTheScreen();
  await enterBusiness('12345678');
  await expectEvent('onBusinessRegistrationFinished');

  // The host is still closing the root.
  await enterBusiness('12345678');
  await pressId(NEXT);
  await expectEvent('onBusinessRegistrationFinished');
  expect(bodies('user-onboarding/business_details')).toHaveLength(2);
});

test('a refusal of the business details of an existing account shows a toast and marks the number', async () => {
  service.signInAs('noor@example.com');
  launch({ state: 'REGISTRATION', initData: { state: 'BUSINESS_REGISTRATION' } });
  refuse('user-onboarding/business_details', 'INVALID_DATA');
  await enterBusiness('0000');
  await findId(`${BUSINESS_NUMBER}.HelperEmpty`);
  await expectToast(genericError());
});
