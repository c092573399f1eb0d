import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { type CheckoutScenario, getLedger } from 'lumtor-service';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { ApplePay, inAppBrowser } from 'lumtor-store-platform';
import { mountRoot, scriptHost, setUpBackButton, setUpTestService } from 'lumtor-store-testing';
import { AppState, type AppStateStatus } from 'react-native';
import { BehaviorSubject, firstValueFrom } from 'rxjs';
import '../..';

const mockIsConnected = new BehaviorSubject(true);
jest.mock('expo-network', () => ({
  useNetworkState: () => ({
    isConnected: require('react').useSyncExternalStore(
      (onChange: () => void) => {
        const subscription = mockIsConnected.subscribe(onChange);
        return () => subscription.unsubscribe();
      },
      () => mockIsConnected.value,
    ),
  }),
}));
jest.mock('expo-crypto', () => ({ randomUUID: () => require('node:crypto').randomUUID() }));

export const CART = { state: 'CHECKOUT_INIT_START' };
export const TIP = {
  state: 'CHECKOUT',
  checkoutConfigUrl: 'tips/sample-tip/payment/checkout',
  consumer: 'DELIVERY',
  consumerData: { runnerFirstName: 'Sam' },
};

/** As the delivery mini-app does whenever the customer sends a tip. Resolves with its launch. */
export const sendTip = async (value = 250) => {
  const { networkClient } = RepositoryProviderImpl.getInstance();
  const tip = { delivery_id: 'yesterday', value };
  const { tipId } = Object(await firstValueFrom(networkClient.post('tips', tip)));
  return { ...TIP, checkoutConfigUrl: `tips/${tipId}/payment/checkout` };
};

export const paths = {
  start: 'cart/checkout/start',
  current: 'cart/checkout/current',
  initiate: 'cart/checkout/initiate_payment',
  complete: 'cart/checkout/complete-payment',
  /** GET for the status, POST for the confirmation. */
  order: 'cart/checkout/order/*',
  cancel: 'cart/checkout/cancel',
  coupon: 'cart/checkout/set_coupon_code',
  tip: TIP.checkoutConfigUrl,
  tipInitiate: 'tips/sample-tip/payment/initiate',
  tipComplete: 'tips/sample-tip/payment/complete',
};

export const FINAL_EVENTS = [
  'checkoutSuccess',
  'onCheckoutDismiss',
  'onCheckoutError',
  'onCheckoutSuccess',
  'onDismiss',
];

export type Scenario = Omit<CheckoutScenario, 'customer_id'> & { hasSlot?: boolean };

/** The service, the host and the device around a checkout. Call it at the top of a suite. */
export const setUpCheckoutTests = () => {
  const service = setUpTestService({ signedInAs: 'noor@example.com' });
  const host = scriptHost('paymentsapi');
  const device = {
    setConnected: (isConnected: boolean) => act(() => mockIsConnected.next(isConnected)),
    openBrowser: jest.spyOn(inAppBrowser, 'open'),
    requestApplePay: jest.spyOn(ApplePay, 'requestPayment'),
  };

  const arrange = async ({ hasSlot = true, ...scenario }: Scenario = {}) => {
    mockIsConnected.next(true);
    setAppStatus('active');
    device.openBrowser.mockReset();
    device.requestApplePay.mockReset();
    await AsyncStorage.clear();
    const customer = { customer_id: 'customer-noor' };
    await axios.post(`${service.url}/_control/checkout`, { ...customer, tip: 250, ...scenario });
    await axios.post(`${service.url}/_control/cart`, {
      ...customer,
      quantities: { coffee: 10 },
      slot_id: hasSlot ? 'slot-1-14' : undefined,
    });
  };

  const launch = (properties: object = CART) => mountRoot('VezoveZezudPaymentsMiniApp', properties);

  const finalEvents = () =>
    FINAL_EVENTS.flatMap((name) => host.received(name).map((data) => ({ name, data })));

  return {
    service,
    host,
    device,
    arrange,
    launch,
    pressBack: setUpBackButton(),

    /** Resolves once the sheet shows its details. */
    async open(scenario?: Scenario, properties: object = CART) {
      await arrange(scenario);
      const root = launch(properties);
      await screen.findByTestId('Checkout.Details.CheckoutButton');
      return root;
    },

    finalEvents,
    expectFinalEvent: (name: string, data: object | null = null) =>
      waitFor(() => expect(finalEvents()).toEqual([{ name, data }])),

    /** Such as `['charge']`. */
    ledger: () => getLedger(service).map(({ type }) => type),
    bodiesOf: (path: string) => service.bodiesSentTo(path),

    /** Resolves with the link that the bank returns to. */
    async decideAtBank(url: unknown, decision: 'pay' | 'cancel' | 'fail', notifies = false) {
      const body = { decision, notifies };
      return (await axios.post<{ returnUrl: string }>(String(url), body)).data.returnUrl;
    },
  };
};

export const setAppStatus = (status: AppStateStatus) =>
  act(() => {
    AppState.currentState = status;
    for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls)
      if (event === 'change') listener(status);
  });

/** The customer comes back from another app, such as the browser, without a link. */
export const returnToApp = () => {
  setAppStatus('background');
  setAppStatus('active');
};

export const pressPay = () =>
  fireEvent.press(screen.getByTestId('Checkout.Details.CheckoutButton'));

export const closeSheet = () =>
  fireEvent.press(screen.getByTestId('BottomSheet.Backdrop', { includeHiddenElements: true }));
