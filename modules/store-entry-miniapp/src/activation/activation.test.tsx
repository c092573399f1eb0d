import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ToastProvider } from 'lumtor-store-design-system';
import { findId, holdResponse, pressId, text, typeInto } from 'lumtor-store-testing';
import { delay, of } from 'rxjs';
import { EntryRepositoryProviderImpl } from '../repositories/EntryRepositoryProviderImpl';
import {
  answerDialog,
  genericError,
  goBack,
  launch,
  NEXT,
  setUpEntry,
  submit,
  typeCode,
} from '../testing/entryDriver';

const { bodies, core, events, expectEvent, expectToast, refuse, service } = setUpEntry();

const ACTIVATE = 'user-onboarding/activate';
const MISSING_DATA = 'user-onboarding/missing-data';
const PASSWORD = 'Entry.Password.Textfield';
const PHONE = 'Entry.Phonenumber.Textfield';
const OKAY = 'Generic.Action.Ok.Value.COPY';

const follow = (token: string, country = 'NL') =>
  launch({ state: 'ACCOUNT_ACTIVATION', country, token });

const choose = async (customerType: string) => {
  await pressId(`Entry.HouseholdOrBusiness.${customerType}`);
  await pressId(NEXT);
};

const enterBusiness = async (number = '12345678') => {
  await typeInto('Generic.InputField.BusinessNameInputField', 'Bakkerij Bol');
  await submit('Generic.InputField.BusinessNumberInputField', number);
};

test('asks for each missing field, returns to a refused one, and sends the password as typed', async () => {
  follow('activate-everything');
  await choose('CONSUMER');
  await submit(PASSWORD, '123456');
  await submit(PHONE, '612345699');
  await screen.findByText('Dit wachtwoord is te makkelijk te raden.');

  await submit(PASSWORD, ' poffertjes ');
  await submit(PHONE, '612000000');
  await screen.findByText('Dit nummer kan geen sms ontvangen.');
  await submit(PHONE, '612345699');

  await expectEvent('onActivationDone', 'CONSUMER');
  expect(bodies(ACTIVATE)).toHaveLength(3);
  expect(bodies(ACTIVATE)[2]).toMatchObject({
    secret: ' poffertjes ',
    phone_number: '+31612345699',
  });
  expect(bodies(ACTIVATE)[2]).not.toHaveProperty('business_details');
});

test('a business that lacks its number goes on to the password, and is announced as a business', async () => {
  follow('activate-business');
  await enterBusiness('0000');
  await submit(PASSWORD, 'poffertjes');
  await findId('Generic.InputField.BusinessNumberInputField.HelperEmpty');
  await enterBusiness();

  await expectEvent('onActivationDone', 'BUSINESS');
  expect(bodies(ACTIVATE)[1]).toMatchObject({ secret: 'poffertjes' });
  expect(bodies(ACTIVATE)[1]).not.toHaveProperty('customer_type');
});

test.each([
  ['CONSUMER', ['shoe-size', 'customer-type', 'business-registration-number', 'secret']],
  ['BUSINESS', ['shoe-size', 'customer-type', 'business-registration-number', 'secret']],
  ['CONSUMER', ['business-registration-number', 'customer-type', 'secret']],
  ['BUSINESS', ['business-registration-number', 'customer-type', 'secret']],
])('a %s that lacks %j enters business details only as a business', async (type, fields) => {
  jest
    .spyOn(EntryRepositoryProviderImpl.getInstance().userOnboardingRepository, 'getUserMissingData')
    .mockReturnValueOnce(of({ fields }).pipe(delay(50)));
  follow('activate-password');
  await choose(type);
  if (type === 'BUSINESS') await enterBusiness();
  await submit(PASSWORD, 'poffertjes');
  await expectEvent('onActivationDone', type);
});

test('the host is told only after the second factor', async () => {
  follow('activate-second-factor', 'DE');
  await submit(PASSWORD, 'poffertjes');
  await submit(PHONE, '15112345699');
  await waitFor(() => expect(bodies('user/2fa/generate')).toHaveLength(1));
  expect(events()).toEqual([]);
  await typeCode('123456');
  await expectEvent('onActivationDone', 'CONSUMER');
});

test('every failure is shown and can be retried', async () => {
  service.misbehave({ method: 'POST', path: MISSING_DATA, outcome: 'drop' });
  follow('activate-password');
  fireEvent.press(await screen.findByText('Probeer opnieuw'));

  service.misbehave({ method: 'POST', path: ACTIVATE, outcome: 'drop', takesEffect: false });
  await submit(PASSWORD, 'poffertjes');
  await expectToast(genericError());

  refuse(ACTIVATE, 'INVALID_DATA', { fields: ['device_name'] });
  await submit(PASSWORD, 'poffertjes');
  await screen.findByText(text('Generic.Error.InvalidDataError.Title.COPY'));
  await answerDialog(OKAY);

  refuse(ACTIVATE, 'INVALID_DATA', { fields: ['device_name', 'secret'], localized_message: 'Nee' });
  await submit(PASSWORD, 'poffertjes');
  await screen.findByText('Nee');

  await submit(PASSWORD, 'poffertjes');
  await expectEvent('onActivationDone', 'CONSUMER');
});

test('once the account is active, another press does nothing', async () => {
  follow('activate-password');
  await submit(PASSWORD, 'poffertjes');
  await expectEvent('onActivationDone', 'CONSUMER');
  await pressId(NEXT);
  await submit(PASSWORD, 'poffertjes');
  await expectEvent('onActivationDone', 'CONSUMER');
  expect(bodies(ACTIVATE)).toHaveLength(1);
  expect(ToastProvider.getInstance().show).not.toHaveBeenCalled();
});

test('after a failed host request, the retry does not use the spent link again', async () => {
  follow('activate-password');
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  core.respond('updateUserSessionNative', () => Promise.reject(new Error('Keychain is locked')));
  await submit(PASSWORD, 'poffertjes');
  await expectToast(genericError());
  core.respond('updateUserSessionNative');
  log.mockRestore();

  await pressId(NEXT);
  await expectEvent('onActivationDone', 'CONSUMER');
  expect(bodies(ACTIVATE)).toHaveLength(1);
});

test('a link that a lost attempt may have used leads to the login', async () => {
  follow('activate-password');
  service.misbehave({ method: 'POST', path: ACTIVATE, outcome: 'break' });
  await submit(PASSWORD, 'poffertjes');
  await expectToast(genericError());
  await pressId(NEXT);
  await findId('Entry.Login.LoginButton');
  expect(screen.queryByText(text('Generic.Error.LinkExpiredError.Title.COPY'))).toBeNull();
});

test('a link that expires meanwhile leads to the login, whose "forgot password" it names', async () => {
  follow('activate-password');
  refuse(ACTIVATE, 'INVALID_TOKEN');
  await submit(PASSWORD, 'poffertjes');
  await screen.findByText(text('Generic.Error.LinkExpiredError.Title.COPY'));
  await answerDialog(OKAY);
  await findId('Entry.Login.ForgotPasswordLabel');
});

test('an expired second link opens no step of the first, and leads to "forgot password"', async () => {
  const first = follow('activate-password');
  await findId(PASSWORD);
  first.unmount();

  follow('activate-expired');
  await screen.findByText(text('Generic.Error.LinkExpiredError.Title.COPY'));
  expect(screen.queryByTestId(PASSWORD, { includeHiddenElements: true })).not.toBeOnTheScreen();
  await answerDialog(OKAY);
  for (const testId of ['Entry.ForgotPassword.NextButton', 'Entry.Login.LoginButton']) {
    await findId(testId);
    fireEvent.press(screen.getByLabelText('Terug'));
  }
  await findId('Entry.Landing.LoginButton');
});

test('a late response for a closed link does not steer the next one', async () => {
  const missingData = holdResponse('post', MISSING_DATA);
  const first = follow('activate-password');
  await missingData.waitUntilHeld();
  first.unmount();

  follow('activate-everything');
  await findId('Entry.HouseholdOrBusiness.CONSUMER');
  await missingData.release();
  expect(screen.queryByTestId(PASSWORD, { includeHiddenElements: true })).not.toBeOnTheScreen();
});

test('a business that goes back while its account is activated is not asked for its details again', async () => {
  follow('activate-everything');
  await choose('BUSINESS');
  await enterBusiness();
  await submit(PASSWORD, 'poffertjes');
  const response = holdResponse('post', ACTIVATE);
  await submit(PHONE, '612345699');
  await response.waitUntilHeld();
  for (let step = 0; step < 3; step++) goBack();
  await response.release();
  await expectEvent('onActivationDone', 'BUSINESS');
  await findId('Entry.HouseholdOrBusiness.BUSINESS');
});

test('an account that lacks nothing goes to the login', async () => {
  follow('activate-nothing');
  await findId('Entry.Login.LoginButton');
  expect(bodies(ACTIVATE)).toEqual([]);
});
