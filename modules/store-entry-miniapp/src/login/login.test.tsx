import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { loading } from 'lumtor-store-app-kit';
import { AccountSwitchingRepositoryImpl, Locale, type Login } from 'lumtor-store-core';
import { secureStorage } from 'lumtor-store-platform';
import {
  findId,
  holdResponse,
  pressId,
  reportedEvents,
  setUpBackButton,
  text,
  typeInto,
} from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { firstValueFrom, Subject } from 'rxjs';
import { phoneResetEmailSentSlice } from '../phoneReset/phoneResetEmailSentSlice';
import { EntryRepositoryProviderImpl } from '../repositories/EntryRepositoryProviderImpl';
import {
  answerDialog,
  genericError,
  goBack,
  launch,
  launchLogin,
  setLocale,
  setUpEntry,
  submit,
  typeCode,
} from '../testing/entryDriver';

jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageCode: 'en', languageTag: 'en-US', regionCode: 'US' }],
}));

jest.mock('expo-secure-store', () => {
  const values = new Map<string, string>();
  return {
    deleteItemAsync: async (key: string) => values.delete(key),
    getItemAsync: async (key: string) => values.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => values.set(key, value),
  };
});

const { bodies, core, events, expectEvent, expectToast, refuse, requests, service } = setUpEntry();
const pressBack = setUpBackButton();

const YES = 'Generic.Dialog.ConfirmButton.Title.COPY';
const NO = 'Generic.Dialog.CancelButton.Title.COPY';
const NOT_RECEIVED = 'Entry.SMSAuthentication.NotWorkingLabel';

const logIn = async (email: string, password: string) => {
  await typeInto('Entry.Login.EmailTextfield', email);
  await submit('Entry.Login.PasswordTextfield', password);
};

const close = () => fireEvent.press(screen.getByLabelText(/close|sluit|schließen/i));

describe('login', () => {
  test('validates, shows wrong credentials once, and hands the session to the host', async () => {
    launchLogin();
    await logIn('', '');
    await findId('Generic.InputField.EmailInputField.HelperEmpty');
    await findId('Entry.Password.ValidationLabel.TooShort');
    expect(requests('user/login')).toEqual([]);

    await logIn('noor@example.com', 'x');
    expect(await screen.findAllByTestId('Entry.Login.ValidationLabel.InvalidData')).toHaveLength(1);

    const response = holdResponse('post', 'user/login');
    await logIn(' noor@example.com ', 'pannenkoek');
    await response.waitUntilHeld();
    await logIn(' noor@example.com ', 'pannenkoek');
    await response.release();
    await expectEvent('onUserLogin');
    expect(core.received('updateUserSessionNative')).toEqual([{ userId: 'customer-noor' }]);
    expect(bodies('user/login')).toMatchObject([{}, { key: 'noor@example.com' }]);
    expect(JSON.stringify(service.received())).not.toContain('pannenkoek');
  });

  test('a blocked account and a lost connection each show a toast, and allow another try', async () => {
    launchLogin();
    await logIn('sem@example.com', 'hagelslag');
    await expectToast(text('Generic.Error.AuthBlockedError.Body.COPY'));

    service.misbehave({ method: 'POST', path: 'user/login', outcome: 'drop' });
    await logIn('noor@example.com', 'pannenkoek');
    await expectToast(genericError());
    await logIn('noor@example.com', 'pannenkoek');
    await expectEvent('onUserLogin');
  });

  test('leaving the screen abandons a running login, and the next one works', async () => {
    launch({ state: 'START' });
    await pressId('Entry.SelectCountry.NL');
    await pressId('Entry.SelectCountry.SaveButton');
    await pressId('Entry.Landing.LoginButton');
    const response = new Subject<Login>();
    jest
      .spyOn(EntryRepositoryProviderImpl.getInstance().userRepository, 'login')
      .mockReturnValueOnce(response);
    await logIn('noor@example.com', 'pannenkoek');
    expect(response.observed).toBe(true);
    goBack();
    await waitFor(() => expect(response.observed).toBe(false));

    await pressId('Entry.Landing.LoginButton');
    await logIn('noor@example.com', 'pannenkoek');
    await expectEvent('onUserLogin');
  });

  test('a back press that closes the root abandons a running login', async () => {
    launchLogin();
    const response = new Subject<Login>();
    jest
      .spyOn(EntryRepositoryProviderImpl.getInstance().userRepository, 'login')
      .mockReturnValueOnce(response);
    await logIn('noor@example.com', 'pannenkoek');
    expect([pressBack(), response.observed]).toEqual([false, false]);
  });

  const noor = { city: 'Amsterdam', token: 'customer-noor-session-1', userId: 'customer-noor' };
  test.each([
    ['stores the account for switching', false, [noor]],
    ['stores nobody once its sign-in was left', true, []],
  ])('"add account" %s', async (_, isLeftBefore, stored) => {
    const accounts = new AccountSwitchingRepositoryImpl();
    await firstValueFrom(accounts.saveAllAccountSwitchingData([]));
    await firstValueFrom(accounts.enableAccountSwitching());
    if (isLeftBefore) launchLogin().unmount();
    launchLogin();
    await logIn('noor@example.com', 'pannenkoek');
    await expectEvent('onUserLogin');
    expect(await firstValueFrom(accounts.getAllAccountSwitchingData())).toMatchObject(stored);
  });

  test('an earlier installation is forgotten unless a customer is signed in', async () => {
    const { accountSwitchingRepository } = EntryRepositoryProviderImpl.getInstance();
    const forget = jest.spyOn(accountSwitchingRepository, 'forgetEarlierInstallation');
    service.signInAs('noor@example.com');
    launchLogin().unmount();
    expect(forget).not.toHaveBeenCalled();
    service.signOut();
    launchLogin();
    expect(forget).toHaveBeenCalledTimes(1);
  });
});

describe('second factor', () => {
  const typedDigits = () =>
    screen.getByTestId('Entry.SMSAuthentication.Textfield').props.accessibilityValue.text;

  const openCodeScreen = async () => {
    const root = launchLogin();
    await logIn('jonas@example.com', 'kartoffelpuffer');
    expect(await findId('Entry.PhoneVerification.ObfuscatedPhoneNumber')).toHaveTextContent(
      '+49*********78',
    );
    await pressId('Entry.PhoneVerification.SendCodeButton');
    await waitFor(() => expect(requests('user/2fa/generate')).toHaveLength(1));
    return root;
  };

  test('works in English, and only the right code logs in', async () => {
    await openCodeScreen();
    await typeCode('12345');
    await pressId('Entry.SMSAuthentication.NextButton');
    expect(AccessibilityInfo.announceForAccessibilityWithOptions).toHaveBeenLastCalledWith(
      'Fill in your 6 digit code',
      expect.anything(),
    );
    await typeCode('654321');
    await expectToast("That code isn't right. Have another look.");
    expect(events()).toEqual([]);

    await typeCode('123456');
    await expectEvent('onUserLogin');
    expect(bodies('user/2fa/verify')).toEqual([{ otp: '654321' }, { otp: '123456' }]);
    expect(JSON.stringify(reportedEvents(service))).not.toMatch(/"(654321|123456)"/);
  });

  test('a code that a lost attempt may have used is replaced by a new one', async () => {
    await openCodeScreen();
    service.misbehave({ method: 'POST', path: 'user/2fa/verify', outcome: 'break' });
    await typeCode('123456');
    await expectToast(genericError());
    const request = holdResponse('post', 'user/2fa/generate');
    await pressId('Entry.SMSAuthentication.NextButton');
    await request.waitUntilHeld();
    expect(typedDigits()).toBe('1 2 3 4 5 6');

    await request.release();
    await expectToast(text('Entry.SMSAuthentication.SMSSentAgainToast.Title.COPY'));
    expect(typedDigits()).toBe('');
    await typeCode('123456');
    await expectEvent('onUserLogin');
  });

  test('a code that is typed before the response to its request stays in the field', async () => {
    const request = holdResponse('post', 'user/2fa/generate');
    await openCodeScreen();
    await typeCode('1234');
    await request.release();
    expect(typedDigits()).toBe('1 2 3 4');
  });

  test('going back while the code is checked does not lose the login', async () => {
    await openCodeScreen();
    service.misbehave({ method: 'POST', path: 'user/2fa/verify', delay: 300 });
    await typeCode('123456');
    goBack();
    await expectEvent('onUserLogin');
  });

  test('the code screen is saved while it is current, and can be restored', async () => {
    const root = await openCodeScreen();
    await waitFor(async () =>
      expect(await secureStorage.getItem('NAVIGATION_STATE')).toBeDefined(),
    );
    root.unmount();

    launchLogin({ state: 'START' }, { restoreNavigationState: true });
    await waitFor(() => expect(requests('user/2fa/generate')).toHaveLength(2));
    fireEvent.press(await screen.findByLabelText('Back'));
    await waitFor(async () =>
      expect(await secureStorage.getItem('NAVIGATION_STATE')).toBeUndefined(),
    );
  });

  test('the code can be sent by e-mail; a wrong number leads to the reset e-mail', async () => {
    launchLogin();
    await logIn('amelie@example.com', 'ratatouille');
    // The choice of channel appears once the flags have loaded.
    await waitFor(() => screen.UNSAFE_getByProps({ is2FAEmailVerificationEnabled: true }));
    await pressId(NOT_RECEIVED);
    await pressId('Entry.SMSAuthentication.Channel.EMAIL');
    await expectToast(text('Entry.SMSAuthentication.EmailSentAgainToast.Title.COPY'));
    expect(screen.getByText('You’ve got mail!')).toBeOnTheScreen();
    expect(bodies('user/2fa/generate')).toEqual([{ channel: 'SMS' }, { channel: 'EMAIL' }]);

    await pressId(NOT_RECEIVED);
    await pressId('Entry.SMSAuthentication.Channel.SMS');
    await screen.findByText('+33*******78');
    await answerDialog(NO);
    await findId('Entry.ResetPhoneNumberEmailSent.Contact.Title');

    close();
    await answerDialog(YES);
    await expectEvent('onUserLogoutRequest');
  });

  test('a rate limit says how long to wait', async () => {
    launchLogin();
    await logIn('lotte@example.com', 'stroopwafel');
    await pressId('Entry.PhoneVerification.SendCodeButton');
    await expectToast(
      text('Generic.Error.PhoneVerificationCodeLimitReachedError.Body.COPY', '15 minutes'),
    );
  });

  test('failed requests can be retried, and a rate-limited reset e-mail counts as sent', async () => {
    service.signInAs('jonas@example.com');
    service.misbehave({ method: 'GET', path: 'user-info', outcome: 'drop' });
    service.misbehave({ method: 'POST', path: 'user/reset-phone-number', outcome: 'drop' });
    launchLogin({ state: 'TWO_FACTOR_AUTHENTICATION' });
    fireEvent.press(await screen.findByText('Try again'));
    await pressId('Entry.PhoneVerification.InvalidNumberLabel');
    const retry = await screen.findByText('Try again');
    refuse('user/reset-phone-number', 'PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED');
    fireEvent.press(retry);
    await findId('Entry.ResetPhoneNumberEmailSent.Header.Subtitle');
    expect(requests('cs-contact-info')).toHaveLength(1);
  });
});

describe('password reset', () => {
  test('asks for a link, and the link sets the new password', async () => {
    const root = launchLogin();
    await typeInto('Entry.Login.EmailTextfield', ' noor@example.com');
    await pressId('Entry.Login.ForgotPasswordLabel');
    refuse('user/forgot_password', 'INVALID_DATA', { field: 'email' });
    await pressId('Entry.ForgotPassword.NextButton');
    await findId('Generic.InputField.EmailInputField.HelperInvalid');
    await pressId('Entry.ForgotPassword.NextButton');
    await pressId('Generic.Action.Ok.Button');
    // Not back to the confirmation.
    await pressId('Entry.Landing.LoginButton');
    await findId('Entry.Login.EmailTextfield');
    root.unmount();

    launchLogin({ state: 'UPDATE_PASSWORD', token: 'password-customer-noor', country: 'NL' });
    await typeInto('Entry.UpdatePassword.PasswordTextfield', 'poffertjes');
    await submit('Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertje');
    await screen.findByText('De wachtwoorden zijn niet hetzelfde');
    await submit('Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertjes');
    await expectEvent('onEntryResetRequest');
    expect(requests('user/forgot_password/update')).toHaveLength(1);
  });

  test('a late response does not confirm the address of the next visit', async () => {
    launchLogin();
    await pressId('Entry.Login.ForgotPasswordLabel');
    const confirmation = holdResponse('post', 'user/forgot_password');
    await submit('Entry.ForgotPassword.EmailTextfield', 'nor@example.com');
    await confirmation.waitUntilHeld();
    goBack();
    await pressId('Entry.Login.ForgotPasswordLabel');
    await typeInto('Entry.ForgotPassword.EmailTextfield', 'noor@example.com');
    await confirmation.release();
    expect(screen.queryByTestId('Generic.Action.Ok.Button')).not.toBeOnTheScreen();
  });

  test('after a lost response, the spent link leads on', async () => {
    launchLogin({ state: 'UPDATE_PASSWORD', token: 'password-customer-noor', country: 'NL' });
    service.misbehave({ method: 'POST', path: 'user/forgot_password/update', outcome: 'break' });
    await typeInto('Entry.UpdatePassword.PasswordTextfield', 'poffertjes');
    await submit('Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertjes');
    await expectToast(genericError());
    await pressId('Entry.UpdatePassword.NextButton');
    await expectEvent('onEntryResetRequest');
    await expectToast(text('Entry.UpdatePassword.InvalidTokenToast.Title.COPY'));
  });

  test('an expired link says so, and can be closed', async () => {
    launchLogin({ state: 'UPDATE_PASSWORD', token: 'expired', country: 'DE' });
    await typeInto('Entry.UpdatePassword.PasswordTextfield', 'poffertjes');
    await submit('Entry.UpdatePassword.RepeatPasswordTextfield', 'poffertjes');
    await expectToast(text('Entry.UpdatePassword.InvalidTokenToast.Title.COPY'));
    close();
    await expectEvent('onEntryResetRequest');
  });
});

describe('phone reset', () => {
  const link = { state: 'RESET_PHONE_NUMBER', token: 'phone-customer-jonas', country: 'DE' };
  const requestLink = async () => {
    service.signInAs('jonas@example.com');
    const request = launchLogin({ state: 'TWO_FACTOR_AUTHENTICATION' });
    await pressId('Entry.PhoneVerification.InvalidNumberLabel');
    await findId('Entry.ResetPhoneNumberEmailSent.Header.Subtitle');
    request.unmount();
  };

  test('shows and sends the new number, not the masked old one', async () => {
    await requestLink();
    launchLogin(link);
    await submit('Entry.Phonenumber.Textfield', '15112345699');
    await pressId(NOT_RECEIVED);
    await screen.findByText('+4915112345699');
    await answerDialog(YES);
    await expectToast(text('Entry.SMSAuthentication.SMSSentAgainToast.Title.COPY'));
    // Like an autofill that reports its text twice.
    await typeCode('123456');
    await typeCode('123456');

    await expectEvent('onUserLogin');
    expect(bodies('user/reset-phone-number/verify')).toHaveLength(1);
    const sent = { phone_number: '+4915112345699' };
    expect(bodies('user/reset-phone-number/generate')).toMatchObject([sent, sent]);
    expect(core.received('updateUserSessionNative')).toEqual([]);
  });

  test('can be finished after a restart on the code screen, with the host in English', async () => {
    await requestLink();
    const root = launchLogin(link);
    await submit('Entry.Phonenumber.Textfield', '15112345699');
    await waitFor(async () =>
      expect(await secureStorage.getItem('NAVIGATION_STATE')).toBeDefined(),
    );
    root.unmount();

    setLocale(Locale.en_US);
    launchLogin(link, { restoreNavigationState: true });
    await waitFor(() => expect(requests('user/reset-phone-number/generate')).toHaveLength(2));
    await typeCode('123456');
    await expectEvent('onUserLogin');
  });

  test('after a lost response, the spent link leads on', async () => {
    launchLogin(link);
    await submit('Entry.Phonenumber.Textfield', '15112345699');
    service.misbehave({ method: 'POST', path: 'user/reset-phone-number/verify', outcome: 'break' });
    await typeCode('123456');
    await expectToast(genericError());
    await pressId('Entry.SMSAuthentication.NextButton');
    await expectEvent('onEntryResetRequest');
    await expectToast(text('Entry.SMSAuthentication.InvalidTokenToast.Title.COPY'));
  });

  test('shown again, the e-mail screen waits for the new request', () => {
    const { actions, reducer } = phoneResetEmailSentSlice;
    const shown = [
      actions.sendResetPhoneEmailSuccess(),
      actions.loadSupportContactSuccess([]),
    ].reduce(reducer, phoneResetEmailSentSlice.getInitialState());
    expect(reducer(shown, actions.onComponentDidMount())).toEqual({
      sendResetPhoneEmail: loading(),
      supportContact: loading(),
    });
  });

  test('an expired link says so when the code is requested', async () => {
    launchLogin({ state: 'RESET_PHONE_NUMBER', token: 'expired', country: 'NL' });
    await submit('Entry.Phonenumber.Textfield', '612345699');
    await expectToast(text('Entry.SMSAuthentication.InvalidTokenToast.Title.COPY'));
  });
});
