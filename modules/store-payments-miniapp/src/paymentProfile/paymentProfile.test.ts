import { SessionManager } from 'lumtor-store-core';
import { EMPTY, lastValueFrom } from 'rxjs';
import * as v from 'valibot';
import { deletePaymentOption, setPaymentProfile } from '../shared/sharedSlice';
import { rootReducer } from '../store';
import { PaymentMethod, PaymentProfileSchema } from './PaymentProfile';
import { PaymentProfileRepositoryImpl } from './PaymentProfileRepositoryImpl';
import {
  selectAvailablePaymentMethods,
  selectBrands,
  selectPaymentMethodToFollowUp,
  selectPaymentProfilePreview,
  selectShouldSelectBrandDirectly,
} from './paymentProfileSelectors';

test.each([
  ['response', async () => ({})],
  ['denial', () => Promise.reject(new Error('Denied'))],
])('a %s of the card vault is dropped once the customer has changed', async (_, submitData) => {
  const sessions = SessionManager.getInstance();
  sessions.setDeviceSession({
    apiVersion: '15',
    appBuild: '200',
    appVersion: '1.15.0',
    clientId: '1000',
    deviceId: 'device-1',
    deviceModel: 'Test phone',
  });
  sessions.setNetworkSession({ baseUrl: 'https://shop.test', token: 'noor' });
  const get = jest.fn(() => EMPTY);
  const client = { get, post: get, put: get, delete: get };
  const profile$ = new PaymentProfileRepositoryImpl(client, { submitData }).createNewPaymentOption({
    paymentMethod: PaymentMethod.Card,
  });
  const end = lastValueFrom(profile$, { defaultValue: 'dropped' });
  sessions.setNetworkSession({ baseUrl: 'https://shop.test' });
  await expect(end).resolves.toBe('dropped');
  expect(get).not.toHaveBeenCalled();
});

const stateWith = (profile: object) =>
  rootReducer(undefined, setPaymentProfile(v.parse(PaymentProfileSchema, profile)));

const method = (paymentMethod: string, ...banks: string[]) => ({
  paymentMethod,
  brands: banks.map((name) => ({ brand: name, displayName: name })),
});
const option = (id: string, paymentMethod: string, brand?: string) => ({
  id,
  paymentMethod,
  brand,
});

test('unknown, hidden and malformed methods, and payment links without a brand, are not offered', () => {
  const state = stateWith({
    paymentMethods: [
      method('CRYPTO'),
      null,
      { ...method('PAYPAL'), visibility: 'HIDDEN' },
      method('PAYMENT_LINK'),
      { ...method('CARD'), visibility: null },
    ],
  });
  expect(selectAvailablePaymentMethods(state)).toMatchObject([{ paymentMethod: 'CARD' }]);
});

test('a bank with both methods is listed once, as Maestro, and capitals sort first', () => {
  const state = stateWith({
    paymentMethods: [method('MAESTRO', 'Both'), method('IDEAL', 'alpha', 'Zulu', 'Both')],
  });
  expect(
    selectBrands(state)?.map(({ brand, paymentMethod }) => `${brand} ${paymentMethod}`),
  ).toEqual(['Both MAESTRO', 'Zulu IDEAL', 'alpha IDEAL']);
});

test.each([
  [{ paymentMethods: [method('IDEAL'), method('MAESTRO')] }, true, null],
  [{ paymentMethods: [method('IDEAL')], preferredPaymentOptionId: 'a' }, false, 'IDEAL'],
  [{ paymentMethods: [method('CARD')] }, false, 'CARD'],
  [{ paymentMethods: [method('CARD')], storedPaymentOptions: [option('a', 'CARD')] }, false, null],
  [{ paymentMethods: [method('PAYPAL')] }, false, null],
  [{}, false, null],
])('the shortcuts for %j', (profile, picksBank, followUp) => {
  expect(selectShouldSelectBrandDirectly(stateWith(profile))).toBe(picksBank);
  expect(selectPaymentMethodToFollowUp(stateWith(profile))).toBe(followUp);
});

test.each([
  [[option('a', 'IDEAL', 'X'), option('b', 'CARD'), option('c', 'DIRECT_DEBIT', 'X')], 'cb', 1],
  [[option('a', 'CARD'), option('b', 'CARD'), option('c', 'CARD')], 'cab', 0],
  [[option('a', 'IDEAL'), option('b', 'CARD'), option('c', 'CARD'), option('d', 'CARD')], 'cb', 2],
])('the preview leads with the preferred option (%#)', (storedPaymentOptions, ids, remaining) => {
  const preview = selectPaymentProfilePreview(
    stateWith({ preferredPaymentOptionId: 'c', storedPaymentOptions }),
  );
  expect(preview?.highlightedOptions.map(({ id }) => id).join('')).toBe(ids);
  expect(preview?.remainingOptionCount).toBe(remaining);
});

test.each([
  [option('a', 'CARD'), []],
  [{ ...option('a', 'PAYPAL'), account: 'n@example.com' }, []],
  [option('a', 'PAYPAL'), [{ paymentMethod: 'PAYPAL', brands: [] }]],
  [option('a', 'PAYMENT_LINK', 'X'), [{ paymentMethod: 'PAYMENT_LINK', brands: [{ brand: 'X' }] }]],
])('deleting %j offers %j again', (stored, offered) => {
  const state = rootReducer(
    stateWith({ storedPaymentOptions: [stored] }),
    deletePaymentOption('a'),
  );
  expect(state.shared.paymentProfile?.storedPaymentOptions).toEqual([]);
  expect(selectAvailablePaymentMethods(state)).toMatchObject(offered);
});
