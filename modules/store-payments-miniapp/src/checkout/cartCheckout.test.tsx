import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type Fault, getLedger } from 'lumtor-service';
import { APPLE_PAY_CANCELLED } from 'lumtor-store-platform';
import {
  holdResponse,
  pressText,
  reportedEvents,
  scriptHost,
  waitForNextAnnouncement,
} from 'lumtor-store-testing';
import { AccessibilityInfo, Platform } from 'react-native';
import {
  CART,
  closeSheet,
  paths,
  pressPay,
  returnToApp,
  setAppStatus,
  setUpCheckoutTests,
} from './testing/checkoutHarness';

const checkout = setUpCheckoutTests();
const { arrange, bodiesOf, device, expectFinalEvent, host, launch, ledger, open, service } =
  checkout;
const core = scriptHost('coreapi');

const TOTAL = 'Checkout.Details.TotalPrice';
const RESUME = { state: 'CHECKOUT_INIT_RESUME' };
const LOADING = { flags: ['CHECKOUT_PAYMENT_LOADING' as const] };

const order = {
  deliverySlot: expect.objectContaining({ slotId: 'slot-1-14' }),
  orderId: 'order-2',
};
const paidOrder = { ...order, transactionId: 'transaction-1' };
const completedOrder = { ...paidOrder, paymentId: 'payment-1' };

const failPost = (path: string, fault: Partial<Fault>) =>
  service.misbehave({ method: 'POST', path, ...fault });
const findPayButton = () => screen.findByTestId('Checkout.Details.CheckoutButton');
const silenceReports = () => jest.spyOn(console, 'error').mockImplementationOnce(() => undefined);

describe('paying', () => {
  test('a double press pays once, confirms the order and clears the cache', async () => {
    await open({}, { ...CART, mts: 7, unavailableItems: ['cherries'], stateToken: 'token' });
    pressPay();
    pressPay();
    closeSheet();
    expect(checkout.pressBack()).toBe(true);

    await expectFinalEvent('onCheckoutSuccess', paidOrder);
    expect(checkout.pressBack()).toBe(false);
    expect(ledger()).toEqual(['charge']);
    expect(bodiesOf(paths.start)).toEqual([
      { mts: 7, oos_article_ids: ['cherries'], state_token: 'token' },
    ]);
    expect(bodiesOf(paths.initiate)).toEqual([
      { app_return_url: 'example.lumtor.app://payment', order_id: 'order-2' },
    ]);
    expect(core.received('logFirebaseAnalytics')).toMatchObject([{ eventName: 'purchase' }]);
    expect(await host.request('checkoutStateData')).toStrictEqual({});
    await waitFor(() =>
      expect(JSON.stringify(reportedEvents(service))).toMatch(/"target":"direct_debit"/),
    );
  });

  test('PayPal completes by itself, and leaves the cache to the host', async () => {
    await open({ method: 'PAYPAL' });
    pressPay();

    await expectFinalEvent('onCheckoutSuccess', completedOrder);
    expect(await host.request('checkoutStateData')).toEqual({
      orderId: 'order-2',
      transactionId: 'transaction-1',
    });
    await host.request('resetCheckoutStateData');
    expect(await host.request('checkoutStateData')).toStrictEqual({});
  });

  test('Apple Pay can be cancelled and tried again, and reports one success', async () => {
    await open({ method: 'APPLE_PAY' });
    const complete = jest.fn();
    device.requestApplePay
      .mockRejectedValueOnce(new Error(APPLE_PAY_CANCELLED))
      .mockResolvedValueOnce({ details: { paymentToken: 'a+b==' }, complete });

    pressPay();
    await waitFor(() => expect(device.requestApplePay).toHaveBeenCalled());
    fireEvent.press(await findPayButton());

    await expectFinalEvent('onCheckoutSuccess', expect.objectContaining(order));
    expect(device.requestApplePay.mock.lastCall?.[0]).toMatchObject({
      displayItems: [{ amount: 75.29, label: 'Lumtor' }],
      merchantIdentifier: 'merchant.example.lumtor',
    });
    expect(bodiesOf(paths.complete)).toMatchObject([{ query_string: 'apple_pay_token=a+b==' }]);
    expect(complete.mock.calls).toEqual([['success']]);
  });

  test('a failing storage does not fail a payment that was made', async () => {
    await open();
    const report = jest.spyOn(console, 'error').mockImplementation(() => undefined);
    const { removeItem, setItem } = AsyncStorage;
    const broken = [setItem, setItem, setItem, removeItem];
    for (const method of broken) jest.mocked(method).mockRejectedValueOnce(new Error('Disk full'));
    pressPay();

    await expectFinalEvent('onCheckoutSuccess', paidOrder);
    expect(report).toHaveBeenCalledTimes(4);
    report.mockRestore();
  });

  test('a denial is shown once, and closing afterwards cancels the order', async () => {
    await open({ method: 'CARD', denial: 'EXPIRED_CARD' });
    pressPay();
    await screen.findByText('Your card has expired.');
    await pressText('Back');
    await waitFor(() => expect(screen.queryByText('Payment declined')).not.toBeOnTheScreen());
    closeSheet();

    await expectFinalEvent('onDismiss');
    await waitFor(() => expect(bodiesOf(paths.cancel)).toEqual([{ transaction_id: 'order-2' }]));
  });

  test('without a connection nothing is sent until Retry finds one', async () => {
    await arrange(LOADING);
    device.setConnected(false);
    launch();
    fireEvent.press(await findPayButton());
    await screen.findByText('No connection');
    expect(bodiesOf(paths.initiate)).toEqual([]);

    device.setConnected(true);
    await pressText('Check again');
    await expectFinalEvent('onCheckoutSuccess', paidOrder);
  });
});

const saveCoupon = async (code: string) => {
  fireEvent.changeText(await screen.findByLabelText('Your code'), code);
  await pressText('Save');
};

const redeem = async (code: string, row = 'Redeem it here') => {
  await findPayButton();
  await pressText(row);
  await saveCoupon(code);
};

/** Saves a coupon, and closes the form before the response arrives. */
const leaveCouponPending = async () => {
  const coupon = holdResponse('post', paths.coupon);
  await redeem('WELCOME');
  await coupon.waitUntilHeld();
  fireEvent.press(screen.getByTestId('Generic.Action.CloseScreen'));
  return coupon;
};

describe('a response that arrives after the next launch', () => {
  const expectNextOrderToStayCached = async (late: ReturnType<typeof holdResponse>) => {
    launch();
    await findPayButton();
    await late.release();
    expect(await host.request('checkoutStateData')).toEqual({ orderId: 'order-3' });
  };

  test('to a cancel does not wipe its order', async () => {
    const root = await open();
    const cancel = holdResponse('post', paths.cancel);
    closeSheet();
    await cancel.waitUntilHeld();
    await expectFinalEvent('onDismiss');
    root.unmount();
    await expectNextOrderToStayCached(cancel);
  });

  test('to a coupon does not replace its order', async () => {
    const root = await open();
    const coupon = await leaveCouponPending();
    await findPayButton();
    closeSheet();
    await expectFinalEvent('onDismiss');
    root.unmount();
    await expectNextOrderToStayCached(coupon);
  });

  test.each([
    ['an initiation', paths.initiate],
    ['a confirmation', 'cart/checkout/order/order-2/confirm'],
  ])('to %s does not change its ids', async (_, path) => {
    const root = await open();
    const late = holdResponse('post', path);
    pressPay();
    await late.waitUntilHeld();
    root.unmount();
    await host.request('resetCheckoutStateData');
    await arrange({ tip: undefined });
    await expectNextOrderToStayCached(late);
  });
});

test('the customer pays what the sheet shows, also after a slow coupon', async () => {
  await open();
  const coupon = await leaveCouponPending();
  fireEvent.press(await findPayButton());
  await coupon.release();
  await waitFor(() => expect(screen.getByTestId(TOTAL)).toHaveTextContent(/70\D*29/));
  expect(bodiesOf(paths.initiate)).toEqual([]);

  pressPay();
  await expectFinalEvent('onCheckoutSuccess', paidOrder);
  expect(getLedger(service)).toMatchObject([{ amount: 7029 }]);
});

test('the customer pays what the sheet shows, also after coupons answered in reverse order', async () => {
  await open();
  const first = await leaveCouponPending();
  await redeem('FRESH10');
  await findPayButton();
  await first.release();
  expect(screen.getByTestId(TOTAL)).toHaveTextContent(/70\D*29/);
  pressPay();
  await waitFor(() => expect(screen.getByTestId(TOTAL)).toHaveTextContent(/65\D*29/));
  expect(bodiesOf(paths.initiate)).toEqual([]);
});

test('the customer pays what the sheet shows, also after a lost coupon', async () => {
  await open();
  await redeem('FRESH10');
  expect(await screen.findByTestId(TOTAL)).toHaveTextContent(/65\D*29/);
  failPost(paths.coupon, { outcome: 'break' });
  await redeem('nope', 'Discount code');
  await pressText('Okay');
  fireEvent.press(screen.getByTestId('Generic.Action.CloseScreen'));
  fireEvent.press(await findPayButton());
  await waitFor(() => expect(screen.getByTestId(TOTAL)).toHaveTextContent(/75\D*29/));
  expect(bodiesOf(paths.initiate)).toEqual([]);

  pressPay();
  await expectFinalEvent('onCheckoutSuccess', paidOrder);
  expect(getLedger(service)).toMatchObject([{ amount: 7529 }]);
});

describe('a lost initiation', () => {
  test.each(['break', 'drop', 'gateway', 'garble'] as const)(
    'after "%s", Retry checks the status and reports the paid order',
    async (outcome) => {
      await open(LOADING);
      failPost(paths.initiate, { outcome });
      pressPay();
      await pressText('Check again');

      await expectFinalEvent('onCheckoutSuccess', order);
      expect(ledger()).toEqual(['charge']);
    },
  );

  test('is not reported with the transaction of an earlier attempt', async () => {
    await open({ ...LOADING, method: 'IDEAL' });
    pressPay();
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
    returnToApp();
    failPost(paths.initiate, { outcome: 'break' });
    fireEvent.press(await findPayButton());
    await pressText('Check again');

    await expectFinalEvent('onCheckoutDismiss', { ...order, checkoutStatus: 'ONGOING' });
  });

  test('that had no effect is dismissed with its status', async () => {
    await open(LOADING);
    failPost(paths.initiate, { outcome: 'break', takesEffect: false });
    pressPay();
    await pressText('Check again');

    await expectFinalEvent('onCheckoutDismiss', { ...order, checkoutStatus: 'ONGOING' });
    expect(ledger()).toEqual([]);
  });

  test('is not cancelled when the customer closes the sheet', async () => {
    await open();
    failPost(paths.initiate, { outcome: 'break' });
    pressPay();
    await pressText('Okay');
    closeSheet();

    await expectFinalEvent('onDismiss');
    expect(ledger()).toEqual(['charge']);
    expect(await host.request('checkoutStateData')).toEqual({ orderId: 'order-2' });
  });

  test('can be paid again once the status is "FAILED"', async () => {
    await open({ ...LOADING, denial: 'FAILED_TO_INITIATE' });
    failPost(paths.initiate, { outcome: 'break' });
    pressPay();
    await pressText('Check again');
    await pressText('Okay');
    fireEvent.press(await findPayButton());

    await screen.findByText('Payment declined');
    expect(bodiesOf(paths.initiate)).toHaveLength(2);
  });

  test('offers no retry after three failed status checks', async () => {
    await open(LOADING);
    failPost(paths.initiate, { outcome: 'break' });
    service.misbehave({ method: 'GET', path: paths.order, outcome: 'gateway', times: 'always' });
    pressPay();
    await screen.findByText('No connection');
    await waitFor(() => {
      const retry = screen.queryByText('Check again');
      if (retry) fireEvent.press(retry);
      screen.getByText("We can't confirm your payment yet");
    });

    expect(bodiesOf('cart/checkout/order/order-2/status')).toHaveLength(3);
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
    expect(ledger()).toEqual(['charge']);
  });
});

describe('an app that was killed while the server was charging', () => {
  /** The charge arrives once the next launch has loaded the order. */
  const resumeKilledPayment = async () => {
    const root = await open({ method: 'IDEAL' });
    const response = holdResponse('post', paths.initiate);
    pressPay();
    await response.waitUntilHeld();
    root.unmount();
    launch(RESUME);
    await findPayButton();
    await checkout.decideAtBank(`${service.url}/bank/payment-1`, 'pay', true);
  };

  test('does not charge again', async () => {
    await resumeKilledPayment();
    pressPay();
    await expectFinalEvent('onCheckoutSuccess', order);
    expect(ledger()).toEqual(['charge']);
  });

  test('does not cancel the order', async () => {
    await resumeKilledPayment();
    closeSheet();
    await expectFinalEvent('onDismiss');
    expect(ledger()).toEqual(['charge']);
  });
});

test('after a refused payment, the next launch can still cancel the order', async () => {
  const root = await open();
  failPost(paths.initiate, { outcome: 'error', status: 500 });
  pressPay();
  await pressText('Okay');
  root.unmount();
  launch(RESUME);
  await findPayButton();
  closeSheet();
  await expectFinalEvent('onDismiss');
  await waitFor(() => expect(ledger()).toEqual(['cancel']));
});

test.each([
  ['confirmation', 'CARD', paths.order, 'onCheckoutDismiss'],
  ['completion', 'PAYPAL', paths.complete, 'onDismiss'],
] as const)('a lost %s keeps the order and the cache', async (_, method, path, name) => {
  await open({ ...LOADING, method });
  failPost(path, { outcome: 'break', delay: 50 });
  pressPay();
  await screen.findByText('One moment, please...');
  await pressText('Okay');

  await waitFor(() => expect(checkout.finalEvents()).toMatchObject([{ name }]));
  expect(ledger()).toEqual(['charge']);
  expect(await host.request('checkoutStateData')).toMatchObject({ orderId: 'order-2' });
});

describe('a provider’s page', () => {
  const goToBank = async () => {
    const root = await open({ method: 'IDEAL' });
    pressPay();
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
    return root;
  };
  const goToBankAndBack = async () => {
    await goToBank();
    returnToApp();
  };
  const returnFromBank = async (decision: 'pay' | 'fail') => {
    (await goToBank()).unmount();
    const completionUrl = await checkout.decideAtBank(host.received('openUrl')[0], decision);
    launch({ state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl });
    return completionUrl;
  };

  test('is completed by the next launch, with the whole return link', async () => {
    const query_string = await returnFromBank('pay');
    await expectFinalEvent('onCheckoutSuccess', completedOrder);
    expect(bodiesOf(paths.complete)).toEqual([
      { order_id: 'order-2', payment_id: 'payment-1', query_string },
    ]);
  });

  test('that failed ends in an error', async () => {
    await returnFromBank('fail');
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
    expect(ledger()).toEqual([]);
  });

  test('that was paid, but whose return link never came, is not paid again', async () => {
    await goToBankAndBack();
    await checkout.decideAtBank(host.received('openUrl')[0], 'pay', true);
    fireEvent.press(await findPayButton());

    await expectFinalEvent('onCheckoutSuccess', paidOrder);
    expect(bodiesOf(paths.initiate)).toHaveLength(1);
    expect(ledger()).toEqual(['charge']);
  });

  test('is remembered by a resume, which neither pays again nor cancels', async () => {
    (await goToBank()).unmount();
    const bankPage = host.received('openUrl')[0];
    const resumed = launch(RESUME);
    await findPayButton();
    await checkout.decideAtBank(bankPage, 'pay', true);
    pressPay();
    await expectFinalEvent('onCheckoutSuccess', paidOrder);
    resumed.unmount();

    launch(RESUME);
    await findPayButton();
    closeSheet();
    await waitFor(() => expect(checkout.finalEvents()).toHaveLength(2));
    expect(ledger()).toEqual(['charge']);
  });

  test('is opened once, however often Pay is tapped until the customer returns to the app', async () => {
    await goToBank();
    pressPay();
    closeSheet();
    returnToApp();
    // Only the next press asks for the status and opens the page again.
    const status = holdResponse('get', 'cart/checkout/order/order-2/status');
    pressPay();
    await status.waitUntilHeld();
    await status.release();
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(2));
  });

  test('that was left unpaid can be opened again', async () => {
    await goToBankAndBack();
    fireEvent.press(await findPayButton());
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(2));
    expect(bodiesOf('cart/checkout/order/order-2/status')).toHaveLength(1);
  });

  test('is not opened again on other terms than those that Pay was pressed for', async () => {
    await goToBankAndBack();
    const status = holdResponse('get', 'cart/checkout/order/order-2/status');
    // Two quick taps: the form opens while the status is being checked.
    const payButton = await findPayButton();
    await pressText('Redeem it here');
    fireEvent.press(payButton);
    await status.waitUntilHeld();
    await saveCoupon('WELCOME');
    await waitFor(() => expect(screen.queryByLabelText('Your code')).not.toBeOnTheScreen());
    await status.release();
    expect(await screen.findByTestId(TOTAL)).toHaveTextContent(/70\D*29/);
    expect(bodiesOf(paths.initiate)).toHaveLength(1);
  });

  test.each([
    ['this launch', () => undefined],
    [
      'the next launch',
      () => {
        screen.unmount();
        launch(RESUME);
      },
    ],
  ])('that is paid after a refused second attempt is not paid again in %s', async (_, relaunch) => {
    await goToBankAndBack();
    failPost(paths.initiate, { outcome: 'error', status: 500 });
    fireEvent.press(await findPayButton());
    await pressText('Okay');
    relaunch();
    await findPayButton();
    await checkout.decideAtBank(host.received('openUrl')[0], 'pay', true);
    pressPay();

    await expectFinalEvent('onCheckoutSuccess', paidOrder);
    expect(ledger()).toEqual(['charge']);
  });

  test('keeps the order from being cancelled', async () => {
    await goToBankAndBack();
    closeSheet();
    await expectFinalEvent('onCheckoutDismiss', { ...paidOrder, checkoutStatus: 'UNKNOWN' });
    expect(ledger()).toEqual([]);
  });

  test.each([
    ['the host', []],
    ['the in-app browser', ['CHECKOUT_INAPP_BROWSER' as const]],
  ])('waits in %s for a customer who left after pressing Pay', async (_, flags) => {
    await open({ method: 'IDEAL', flags });
    device.openBrowser.mockReturnValue(new Promise(() => undefined));
    const getPages = () => [
      ...host.received('openUrl'),
      ...device.openBrowser.mock.calls.map(([url]) => url),
    ];
    const initiation = holdResponse('post', paths.initiate);
    pressPay();
    await initiation.waitUntilHeld();
    setAppStatus('background');
    await initiation.release();
    setAppStatus('inactive');
    expect(getPages()).toEqual([]);

    setAppStatus('active');
    closeSheet();
    await waitFor(() => expect(getPages()).toEqual([`${service.url}/bank/payment-1`]));
    expect(checkout.finalEvents()).toEqual([]);
  });

  test('in the in-app browser can fail to open, and be closed by the customer', async () => {
    await open({ method: 'IDEAL', flags: ['CHECKOUT_INAPP_BROWSER'] });
    device.openBrowser.mockRejectedValueOnce(new Error('No browser')).mockResolvedValue('cancel');
    pressPay();
    await pressText('Okay');
    fireEvent.press(await findPayButton());

    await expectFinalEvent('onCheckoutDismiss', expect.objectContaining(order));
    expect(host.received('inAppBrowserStateChange').join()).toBe('OPEN,CLOSED,CLOSED,OPEN,CLOSED');
    expect(host.received('openUrl')).toEqual([]);
  });

  test.each([
    ['is dismissed if the customer closes it', false, ['onDismiss']],
    ['is not, if the next launch completes the payment', true, ['onCheckoutSuccess']],
  ])('in the in-app browser on Android %s', async (_, isPaid, events) => {
    const platform = jest.replaceProperty(Platform, 'OS', 'android');
    await open({ method: 'IDEAL', flags: ['CHECKOUT_INAPP_BROWSER'] });
    let closeBrowser = () => {};
    device.openBrowser.mockReturnValue(
      new Promise((resolve) => {
        closeBrowser = () => resolve('cancel');
      }),
    );
    pressPay();
    await waitFor(() => expect(device.openBrowser).toHaveBeenCalled());
    const bankPage = device.openBrowser.mock.lastCall?.[0];
    // The host has not stopped the first root yet.
    if (isPaid) {
      const completionUrl = await checkout.decideAtBank(bankPage, 'pay');
      launch({ state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl });
    }
    closeBrowser();

    await waitFor(() => expect(host.received('inAppBrowserStateChange')).toHaveLength(2));
    expect(host.received('onDismiss')).toEqual([]);
    await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
    expect(checkout.finalEvents().map(({ name }) => name)).toEqual(events);
    platform.restore();
  });

  test.each([
    ['?method=MAESTRO', /link your debit card/],
    ['?method=maestro', /do not support this feature/],
  ])('returning with %s to an empty cache is unsupported', async (completionUrl, text) => {
    await arrange();
    launch({ state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl });
    await screen.findByText(text);
  });
});

describe('starting', () => {
  test.each([
    ['no slot', { hasSlot: false }, CART, 'No delivery slot selected.'],
    ['an unknown state', {}, { state: 'OTHER' }, ''],
    ['nothing to resume', {}, RESUME, ''],
  ])('%s is an error for the host', async (_, scenario, properties, error) => {
    if (!error) silenceReports();
    await arrange(scenario);
    launch(properties);
    await expectFinalEvent('onCheckoutError', { error });
  });

  test('an age refusal without a resolve key is an error with the response', async () => {
    await arrange();
    const details = { type: 'LEGACY_ALCOHOL_AGE_VERIFICATION_REQUIRED' };
    failPost(paths.start, { outcome: 'error', code: 'CART_HAS_ISSUES', details });
    launch();
    await expectFinalEvent('onCheckoutError', {
      error: expect.stringContaining('409'),
      data: { error: expect.objectContaining({ details }) },
    });
  });

  test.each([
    ['break', [], { orderId: 'order-2' }],
    ['error', ['cancel'], {}],
  ] as const)('a resume that ends in "%s" leaves %j in the ledger', async (outcome, log, cache) => {
    (await open()).unmount();
    failPost(paths.current, { outcome });
    launch(RESUME);

    await expectFinalEvent('onCheckoutError', expect.anything());
    await waitFor(() => expect(ledger()).toEqual(log));
    expect(await host.request('checkoutStateData')).toEqual(cache);
  });

  test.each([
    ['a 500 keeps', 500, 'order-2'],
    ['a 429 keeps', 429, 'order-2'],
    ['a 409 forgets', 409, undefined],
  ])(
    'once a payment has begun, %s the order, and nothing is cancelled',
    async (_, status, orderId) => {
      const root = await open({ method: 'IDEAL' });
      pressPay();
      await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
      root.unmount();
      failPost(paths.current, { outcome: 'error', status });
      launch(RESUME);

      await expectFinalEvent('onCheckoutError', expect.anything());
      expect(await host.request('checkoutStateData')).toMatchObject(orderId ? { orderId } : {});
      expect(bodiesOf(paths.cancel)).toEqual([]);
    },
  );

  test('Yes to the age question starts anew with the resolve key, also on a resume', async () => {
    (await open()).unmount();
    failPost(paths.current, {
      outcome: 'error',
      code: 'CART_HAS_ISSUES',
      details: { type: 'LEGACY_ALCOHOL_AGE_VERIFICATION_REQUIRED', resolve_key: 'key' },
    });
    launch(RESUME);
    await pressText('Yes');

    await findPayButton();
    expect(bodiesOf(paths.start)).toEqual([{}, { resolve_key: 'key' }]);
  });

  test('No to the age question dismisses', async () => {
    await arrange({ age_check: true });
    launch();
    await pressText('No');
    await expectFinalEvent('onDismiss');
  });

  test('an upsell replaces the checkout, unless its check is too slow', async () => {
    await arrange({ upsell: true });
    const root = launch({ ...CART, performUpsellCheck: true, upsellCheckTimeout: 20_000 });
    await waitFor(() => expect(host.received('openTarget')).toEqual(['page/offers']));
    expect(bodiesOf(paths.start)).toEqual([]);
    root.unmount();

    failPost('pages/task/*', { outcome: 'silence' });
    await open({ upsell: true }, { ...CART, performUpsellCheck: true, upsellCheckTimeout: 50 });
    expect(checkout.finalEvents()).toEqual([]);
  });

  test('closing the building details that are due cancels the order', async () => {
    await arrange({ new_address: true, flags: ['EXTENDED_ADDRESS_SPECIFICATION'] });
    launch();
    await screen.findByText('Type of building');
    expect(screen.queryByTestId('Checkout.Details.CheckoutButton')).not.toBeOnTheScreen();
    closeSheet();

    await expectFinalEvent('onDismiss');
    await waitFor(() => expect(ledger()).toEqual(['cancel']));
  });
});

describe('the forms', () => {
  const save = () => act(async () => fireEvent.press(screen.getByText('Save')));

  test('a missing name blocks the payment until it is saved', async () => {
    const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
    await open({ first_order: true });
    for (const _attempt of [1, 2]) {
      await waitForNextAnnouncement();
      announce.mockClear();
      pressPay();
      await waitFor(() => expect(announce.mock.lastCall?.[0]).toBe("Name, What's your name?"));
    }
    expect(screen.getByText("What's your name?")).toHaveStyle({ color: '#e1171e' });
    expect(bodiesOf(paths.initiate)).toEqual([]);

    await pressText("What's your name?");
    fireEvent.changeText(await screen.findByLabelText('First name'), ' Sam');
    fireEvent.changeText(screen.getByLabelText('Last name'), 'Bos');
    await save();
    await screen.findByText('Sam Bos');
    expect(bodiesOf('user')).toContainEqual({ firstname: 'Sam', lastname: 'Bos' });
    pressPay();
    await expectFinalEvent('onCheckoutSuccess', paidOrder);
  });

  test('an invalid coupon shows at its field, and a valid one lowers the total', async () => {
    await open();
    await pressText('Redeem it here');
    const field = await screen.findByLabelText('Your code');
    await save();
    await screen.findByText('Enter your discount code here');

    fireEvent.changeText(field, 'nope');
    await save();
    await screen.findByText(/isn't valid/);
    fireEvent.changeText(field, ' WELCOME ');
    expect(screen.queryByText(/isn't valid/)).not.toBeOnTheScreen();
    await save();

    expect(await screen.findByTestId(TOTAL)).toHaveTextContent(/70\D*29/);
    expect(bodiesOf(paths.coupon).at(-1)).toEqual({
      coupon_code: 'WELCOME',
      transaction_id: 'order-2',
    });
  });
});
