import { screen, waitFor } from '@testing-library/react-native';
import type { Fault } from 'lumtor-service';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { pressText } from 'lumtor-store-testing';
import { map } from 'rxjs';
import {
  closeSheet,
  paths,
  pressPay,
  type Scenario,
  setUpCheckoutTests,
  TIP,
} from './testing/checkoutHarness';

const checkout = setUpCheckoutTests();
const { bodiesOf, device, expectFinalEvent, host, launch, ledger, service } = checkout;

const LOADING: Scenario = { flags: ['CHECKOUT_PAYMENT_LOADING'] };

const open = (scenario?: Scenario) => checkout.open(scenario, TIP);
const relaunch = (deeplink?: string) => launch({ state: 'CHECKOUT_COMPLETION', deeplink });
const failRead = (fault: Partial<Fault> = { outcome: 'break' }) =>
  service.misbehave({ method: 'GET', path: paths.tip, ...fault });

const expectPaidOnce = async () => {
  await expectFinalEvent('checkoutSuccess', {
    consumer: TIP.consumer,
    consumerData: TIP.consumerData,
  });
  expect(ledger()).toEqual(['charge']);
  expect(await host.request('hasOngoingGenericCheckout')).toBe(false);
};

const decideAtBank = async (decision: 'pay' | 'cancel' | 'fail', notifies = false) => {
  const root = await open({ method: 'IDEAL' });
  pressPay();
  await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
  root.unmount();
  return checkout.decideAtBank(host.received('openUrl')[0], decision, notifies);
};

test.each(['CARD', 'PAYPAL'] as const)('a tip is paid by %s', async (method) => {
  await open({ method });
  expect(screen.getByText('Your tip')).toBeOnTheScreen();
  expect(screen.queryByText('Address')).not.toBeOnTheScreen();
  await host.request('resetCheckoutStateData');
  expect(await host.request('hasOngoingGenericCheckout')).toBe(true);

  pressPay();
  await expectPaidOnce();
});

test('closing the sheet clears the cache', async () => {
  await open();
  closeSheet();
  await expectFinalEvent('onDismiss');
  expect(await host.request('hasOngoingGenericCheckout')).toBe(false);
});

test('a failed re-read after an accepted initiation leads to a status check', async () => {
  await open(LOADING);
  failRead({ outcome: 'error', status: 409 });
  pressPay();
  await pressText('Check again');
  await expectPaidOnce();
});

test('after a lost initiation without effect, the reloaded checkout can be paid', async () => {
  await open(LOADING);
  service.misbehave({
    method: 'POST',
    path: paths.tipInitiate,
    outcome: 'break',
    takesEffect: false,
  });
  pressPay();
  await pressText('Check again');
  await waitFor(() => expect(screen.getByTestId('Checkout.Details.CheckoutButton')).toBeEnabled());
  pressPay();
  await expectPaidOnce();
});

test('Retry repeats a completion that could not be sent, with only the link’s query', async () => {
  const link = await decideAtBank('pay');
  failRead();
  relaunch(link);
  await pressText('Check again');

  await expectPaidOnce();
  expect(bodiesOf(paths.tipInitiate)).toHaveLength(1);
  expect(bodiesOf(paths.tipComplete)).toEqual([
    { order_id: 'transaction-1', payment_id: 'payment-1', query_string: link.split('?')[1] },
  ]);
});

test('Close dismisses without a sheet, and keeps the payment for a later launch', async () => {
  const link = await decideAtBank('pay');
  failRead();
  relaunch(link);
  await pressText('Close');

  await expectFinalEvent('onDismiss');
  expect(await host.request('hasOngoingGenericCheckout')).toBe(true);
});

test.each(['cancel', 'fail'] as const)('"%s" at the bank is no success', async (decision) => {
  relaunch(await decideAtBank(decision));
  await pressText('Okay');
  await expectFinalEvent('onDismiss');
  expect(ledger()).toEqual([]);
});

test('a completion that is answered by a proxy’s page is no success', async () => {
  await open({ method: 'PAYPAL' });
  service.misbehave({
    method: 'POST',
    path: paths.tipComplete,
    outcome: 'garble',
    takesEffect: false,
  });
  pressPay();
  await pressText('Okay');
  await expectFinalEvent('onDismiss');
});

describe('a checkout without a completion address', () => {
  let read: jest.SpyInstance;
  beforeEach(() => {
    const { networkClient } = RepositoryProviderImpl.getInstance();
    const get = networkClient.get.bind(networkClient);
    const removeAddress = (body: unknown) => ({ ...Object(body), completePaymentUri: null });
    read = jest
      .spyOn(networkClient, 'get')
      .mockImplementation((path, ...args) =>
        get(path, ...args).pipe(map((body) => (path === paths.tip ? removeAddress(body) : body))),
      );
  });
  afterEach(() => read.mockRestore());

  test('is paid if its status says so', async () => {
    relaunch(await decideAtBank('pay', true));
    await expectPaidOnce();
  });

  test('fails otherwise, and sends nothing', async () => {
    relaunch(await decideAtBank('pay'));
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
    expect(
      service.received().filter(({ method, url }) => method === 'POST' && url.startsWith('/api/')),
    ).toMatchObject([{ path: paths.tipInitiate }]);
  });
});

test('a checkout that has failed shows the start error', async () => {
  await decideAtBank('fail');
  launch(TIP);
  await pressText('Okay');
  await expectFinalEvent('onDismiss');
});

test('a return link that means nothing dismisses', async () => {
  relaunch('example.lumtor.app://other');
  await expectFinalEvent('onDismiss');
});

test('Apple Pay on a completion launch sends its token, and its sheet never waits', async () => {
  (await open({ method: 'APPLE_PAY' })).unmount();
  const complete = jest.fn();
  device.requestApplePay.mockResolvedValue({ details: { paymentToken: 'fresh' }, complete });
  relaunch('example.lumtor.app://payment');
  await screen.findByText('Your tip');
  failRead();
  pressPay();

  await waitFor(() => expect(complete.mock.calls).toEqual([['failure']]));
  await pressText('Check again');
  await expectPaidOnce();
  expect(bodiesOf(paths.tipComplete)).toMatchObject([{ query_string: 'apple_pay_token=fresh' }]);
});

test('a tip paid by Apple Pay completes its sheet', async () => {
  await open({ method: 'APPLE_PAY' });
  const complete = jest.fn();
  device.requestApplePay.mockResolvedValue({ details: { paymentToken: 'token' }, complete });
  pressPay();

  await expectPaidOnce();
  expect(complete.mock.calls).toEqual([['success']]);
});
