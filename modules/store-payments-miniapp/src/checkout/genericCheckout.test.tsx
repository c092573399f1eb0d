/*
 * Runs the tip checkout as a whole against a simulated service, host and bank, and checks above
 * all that one tip is charged once and reported once. A test opens a checkout, pays, perhaps
 * unmounts the root, and launches again with a return link or a newly sent tip. What the app told
 * the host is read from `host.received`, what the service charged from `ledger`. Faults and held
 * responses must be in place before the step whose request they should hit.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { type Fault, getCharging, getLedger } from 'lumtor-service';
import { RepositoryProviderImpl } from 'lumtor-store-core';
import { holdResponse, pressText } from 'lumtor-store-testing';
import { Platform } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { map } from 'rxjs';
import {
  CART,
  closeSheet,
  paths,
  pressPay,
  returnToApp,
  type Scenario,
  sendTip,
  setAppStatus,
  setUpCheckoutTests,
  TIP,
} from './testing/checkoutHarness';

const checkout = setUpCheckoutTests();
const { bodiesOf, device, expectFinalEvent, host, launch, ledger, service } = checkout;

const TOTAL = 'Checkout.Details.TotalPrice';
const LOADING: Scenario = { flags: ['CHECKOUT_PAYMENT_LOADING'] };

const getPayButton = () => screen.getByTestId('Checkout.Details.CheckoutButton');
const open = (scenario?: Scenario) => checkout.open(scenario, TIP);
/**
 * Starts the app the way a return from the bank does. `launch` with a tip's properties opens a
 * checkout instead.
 */
const relaunch = (deeplink?: string) => launch({ state: 'CHECKOUT_COMPLETION', deeplink });
/**
 * Breaks one read of the tip, and several calls queue up for successive reads. Fields passed in
 * win over the default, so `{ outcome: 'error', status: 409 }` answers with a 409 instead of
 * breaking the connection.
 */
const failRead = (fault: Partial<Fault> = { outcome: 'break' }) =>
  service.misbehave({ method: 'GET', path: paths.tip, ...fault });

/**
 * Waits for the event first, because the two checks after it do not wait. A double payment would
 * show as ['charge', 'charge'], and a checkout that was not cleared as a `true` from the host
 * request.
 */
const expectPaidOnce = async () => {
  await expectFinalEvent('checkoutSuccess', {
    consumer: TIP.consumer,
    consumerData: TIP.consumerData,
  });
  expect(ledger()).toEqual(['charge']);
  expect(await host.request('hasOngoingGenericCheckout')).toBe(false);
};

/** Resolves with the URL of the bank's page. */
const goToBank = async () => {
  // Counted before Pay, so a page opened earlier in the test cannot satisfy the wait: with one
  // page already there, it waits for the second and returns that.
  const pages = host.received('openUrl').length;
  pressPay();
  await waitFor(() => expect(host.received('openUrl')).toHaveLength(pages + 1));
  return host.received('openUrl').at(-1);
};

/**
 * Leaves the app unmounted and returns the bank's link for a relaunch. With `notifies` the service
 * learns of the payment from the bank itself, so the tip can become paid without the link.
 */
const decideAtBank = async (decision: 'pay' | 'cancel' | 'fail', notifies = false) => {
  const root = await open({ method: 'IDEAL' });
  const page = await goToBank();
  root.unmount();
  return checkout.decideAtBank(page, decision, notifies);
};

test.each(['CARD', 'PAYPAL'] as const)('a tip is paid by %s', async (method) => {
  await open({ method });
  expect(screen.getByText('Your tip')).toBeOnTheScreen();
  expect(screen.queryByText('Address')).not.toBeOnTheScreen();
  // This request from the host must leave the tip's checkout alone, as the next line and the
  // payment below show.
  await host.request('resetCheckoutStateData');
  expect(await host.request('hasOngoingGenericCheckout')).toBe(true);

  pressPay();
  await expectPaidOnce();
});

test('without a payment method, the automated first checkout opens their choice at Order', async () => {
  await open({ method: null, flags: ['AUTOMATED_FIRST_CHECKOUT'] });
  pressPay();
  await screen.findByText('Add payment method');
  // Pay must not reach the service before a method has been chosen.
  expect(bodiesOf(paths.tipInitiate)).toEqual([]);
});

// Both endings must release the driver for another tip: the paid one after its success event, the
// refused one after Back. The new tip then has to be initiated under its own address and not be
// taken for a repeat.
test.each<[string, Scenario, () => unknown]>([
  ['paid', {}, () => expectFinalEvent('checkoutSuccess', expect.anything())],
  ['refused', { denial: 'FAILED_TO_INITIATE' }, () => pressText('Back')],
])(
  'a tip can be sent on purpose after one for the same driver was %s',
  async (_, scenario, end) => {
    const root = await open(scenario);
    pressPay();
    await end();
    root.unmount();

    const next = await sendTip();
    launch(next);
    await screen.findByText('Your tip');
    pressPay();
    // A tip's addresses differ in one word: 'tips/next-tip/payment/checkout' becomes
    // 'tips/next-tip/payment/initiate'.
    const initiation = next.checkoutConfigUrl.replace('checkout', 'initiate');
    await waitFor(() => expect(bodiesOf(initiation)).toHaveLength(1));
  },
);

test('closing the sheet clears the cache', async () => {
  await open();
  closeSheet();
  await expectFinalEvent('onDismiss');
  expect(await host.request('hasOngoingGenericCheckout')).toBe(false);
});

test('a failed re-read after an accepted initiation leads to a status check', async () => {
  await open(LOADING);
  // The initiation itself goes through and charges the tip; it is the read after it that fails.
  // The check must therefore find the payment and not start another.
  failRead({ outcome: 'error', status: 409 });
  pressPay();
  await pressText('Check again');
  await expectPaidOnce();
});

test('after a lost initiation without effect, the reloaded checkout can be paid', async () => {
  await open(LOADING);
  // With `takesEffect` false the request is lost before the service acts on it, so the first Pay
  // charges nothing and the second one is legitimate.
  service.misbehave({
    method: 'POST',
    path: paths.tipInitiate,
    outcome: 'break',
    takesEffect: false,
  });
  pressPay();
  await pressText('Check again');
  // The button has to be enabled again first, or the second press would do nothing.
  await waitFor(() => expect(getPayButton()).toBeEnabled());
  pressPay();
  await expectPaidOnce();
});

test('Retry repeats a completion that could not be sent, with only the link’s query', async () => {
  const link = await decideAtBank('pay');
  // The relaunch reads the tip before completing it, so breaking that read keeps the completion
  // from being sent at all.
  failRead();
  relaunch(link);
  await pressText('Check again');

  await expectPaidOnce();
  expect(bodiesOf(paths.tipInitiate)).toHaveLength(1);
  // One completion and one initiation: the retry resumes the same payment. The service gets the
  // part after the question mark, so a link ending in '?a=1' would be sent as 'a=1'.
  expect(bodiesOf(paths.tipComplete)).toEqual([
    { order_id: 'transaction-1', payment_id: 'payment-1', query_string: link.split('?')[1] },
  ]);
});

test('a second tap on the bank’s return link still reports the paid tip', async () => {
  const link = await decideAtBank('pay');
  const completion = holdResponse('post', paths.tipComplete);
  const first = relaunch(link);
  // The first root may go only when its completion has reached the service. Unmounted sooner, it
  // might not have sent anything, and the second launch would be an ordinary first one.
  await completion.waitUntilHeld();
  first.unmount();
  await completion.release();
  relaunch(link);
  await expectPaidOnce();
});

test('after the bank, the paid tip’s checkout lets its thank-you screen through undimmed', async () => {
  const link = await decideAtBank('pay');
  // Holding the completion keeps the app in the middle of its work, long enough to see the
  // backdrop at full opacity before it has to fade to 0.
  const completion = holdResponse('post', paths.tipComplete);
  relaunch(link);
  const dimming = () => getAnimatedStyle(screen.getByTestId('Checkout.Details.Backdrop')).opacity;
  await waitFor(() => expect(dimming()).toBe(1));
  await completion.release();
  await expectPaidOnce();
  await waitFor(() => expect(dimming()).toBe(0));
});

test('a return from the bank completes nothing if an earlier payment has paid the tip', async () => {
  const link = await decideAtBank('pay');
  // The read now says the tip is finished although nothing was charged here, so an entry in the
  // ledger could only come from a completion that should not have been sent. `changeTip` is a
  // constant declared further down, which works because test bodies run after the whole module has
  // been evaluated.
  const read = changeTip({ checkoutStatus: 'FINISHED' });
  relaunch(link);
  await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
  expect(ledger()).toEqual([]);
  read.mockRestore();
});

test('Close dismisses without a sheet, and keeps the payment for a later launch', async () => {
  const link = await decideAtBank('pay');
  failRead();
  relaunch(link);
  await pressText('Close');

  await expectFinalEvent('onDismiss');
  // Unlike closing the sheet, closing this error keeps the record: the bank has already approved,
  // and a later launch can still complete the payment.
  expect(await host.request('hasOngoingGenericCheckout')).toBe(true);
});

test.each(['cancel', 'fail'] as const)('"%s" at the bank is no success', async (decision) => {
  relaunch(await decideAtBank(decision));
  await pressText('Okay');
  await expectFinalEvent('onDismiss');
  // The ledger stays empty, so neither decision has led to a charge.
  expect(ledger()).toEqual([]);
});

test('a completion that is answered by a proxy’s page is no success', async () => {
  await open({ method: 'PAYPAL' });
  // Nothing is charged, so a success could only come from misreading the garbled body as one.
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

/** From now on the server's record has these fields. */
const changeTip = (fields: object) => {
  const { networkClient } = RepositoryProviderImpl.getInstance();
  // Taken before the spy is installed, so the mock can call the real method without calling
  // itself. It is bound because it is called without its client.
  const get = networkClient.get.bind(networkClient);
  // The given fields win over the server's: `{ amountInCents: 499 }` replaces the amount and
  // leaves the rest of the record as it was.
  const change = (body: unknown) => ({ ...Object(body), ...fields });
  // The spy sits on the client of the shared repository provider, so a test that uses it restores
  // it when done. Reads of other paths pass through unchanged.
  return jest
    .spyOn(networkClient, 'get')
    .mockImplementation((path, ...args) =>
      get(path, ...args).pipe(map((body) => (path === paths.tip ? change(body) : body))),
    );
};

describe('a checkout without a completion address', () => {
  let read: jest.SpyInstance;
  beforeEach(() => {
    // Without this address the app has nowhere to send a completion, so the tip's status alone
    // must decide.
    read = changeTip({ completePaymentUri: null });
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
    // `toMatchObject` also compares the length of an array, so the one POST allowed is the
    // initiation made before the bank. A completion would be a second entry.
    expect(
      service.received().filter(({ method, url }) => method === 'POST' && url.startsWith('/api/')),
    ).toMatchObject([{ path: paths.tipInitiate }]);
  });
});

describe('a payment whose outcome was lost', () => {
  // By default the service does carry out the payment and just the answer is lost, which the app
  // can find out by reading the tip again. With `takesEffect` false there is no payment to find.
  const lose = (path: string, takesEffect = true) =>
    service.misbehave({ method: 'POST', path, outcome: 'break', delay: 20, takesEffect });
  test.each<[string, Scenario, () => unknown]>([
    [
      'a lost completion',
      { method: 'PAYPAL' },
      () => {
        lose(paths.tipComplete);
        pressPay();
      },
    ],
    [
      'a lost initiation, when the sheet is closed',
      {},
      async () => {
        lose(paths.tipInitiate);
        pressPay();
        await pressText('Okay');
        closeSheet();
      },
    ],
    [
      'a payment at the bank without the return link, when the sheet is closed',
      { method: 'IDEAL' },
      async () => {
        // The bank notifies the service, but its link goes unused: the customer simply returns to
        // the app and closes the sheet.
        await checkout.decideAtBank(await goToBank(), 'pay', true);
        returnToApp();
        closeSheet();
      },
    ],
  ])('is read again after %s', async (_, scenario, pay) => {
    await open(scenario);
    await pay();
    await expectPaidOnce();
  });

  test.each(['ios', 'android'] as const)(
    'is read again after the in-app browser was closed on %s',
    async (os) => {
      const platform = jest.replaceProperty(Platform, 'OS', os);
      await open({ method: 'IDEAL', flags: ['CHECKOUT_INAPP_BROWSER'] });
      // The payment goes through while the browser is open, and the browser then reports 'cancel',
      // as it does when the customer closes it by hand. The app must not take that for a cancelled
      // payment.
      device.openBrowser.mockImplementation(async (url) => {
        await checkout.decideAtBank(url, 'pay', true);
        return 'cancel';
      });
      pressPay();
      await waitFor(expectPaidOnce, { timeout: 3000 });
      platform.restore();
    },
  );

  test('is completed again if it cannot be read either', async () => {
    await open({ method: 'PAYPAL' });
    lose(paths.tipComplete, false);
    // The first read is the one before the completion.
    failRead({ outcome: undefined });
    // Hits the read after the lost completion, so the app knows the outcome neither from the
    // response nor from the tip.
    failRead();
    pressPay();
    await pressText('Check again');
    await expectPaidOnce();
    // Two completions but one initiation: the retry repeats the step that was lost, not the whole
    // payment.
    expect(bodiesOf(paths.tipComplete)).toHaveLength(2);
    expect(bodiesOf(paths.tipInitiate)).toHaveLength(1);
  });
});

describe('after the app was killed during a payment', () => {
  const NEXT_TIP = { ...TIP, checkoutConfigUrl: 'tips/next-tip/payment/checkout' };
  // The service charges but gives no answer, and the root goes away while the app still waits for
  // one. Waiting for the ledger matters, since the tests here rely on a charge the app has not
  // heard of.
  const payAndKill = async (properties: object = TIP) => {
    const root = await checkout.open({}, properties);
    service.misbehave({ method: 'POST', path: paths.tipInitiate, outcome: 'silence' });
    pressPay();
    await waitFor(() => expect(ledger()).toEqual(['charge']));
    root.unmount();
  };

  test('sending the tip again reports the payment', async () => {
    await payAndKill();
    // The second tip has another address but the same consumer data, by which the app must
    // recognise the payment it never heard about.
    launch(NEXT_TIP);
    await expectPaidOnce();
  });

  /** Nor can the app read the tip when the customer leaves. */
  const payWithoutResponse = async () => {
    const root = await open();
    service.misbehave({ method: 'POST', path: paths.tipInitiate, outcome: 'break' });
    failRead();
    pressPay();
    await pressText('Okay');
    closeSheet();
    await expectFinalEvent('onDismiss');
    root.unmount();
  };

  test.each([
    ['the app was killed', payAndKill],
    ['the response was lost', payWithoutResponse],
  ])('if %s, a tip is not paid again after one for another driver', async (_, payUnheard) => {
    await payUnheard();
    const kim = { runnerFirstName: 'Kim' };
    // A payment for Kim now comes between the first tip and its repeat. It must not push the
    // memory of the first one out.
    const root = launch({ ...(await sendTip()), consumerData: kim });
    await screen.findByText('Your tip');
    pressPay();
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    root.unmount();

    launch(await sendTip());
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(2));
    expect(host.received('checkoutSuccess')).toMatchObject([
      { consumerData: kim },
      { consumerData: TIP.consumerData },
    ]);
    // One charge for the first tip and one for Kim. A third would mean that the repeat was paid
    // again.
    expect(ledger()).toEqual(['charge', 'charge']);
  });

  test.each([
    ['for another driver', { runnerFirstName: 'Kim' }, 0],
    ['for the same driver’s next delivery', TIP.consumerData, 24],
  ])('a tip %s is opened', async (_, consumerData, hoursLater) => {
    await payAndKill();
    // `Date.now()` in the argument still gives the real time, as a fresh spy calls through. The
    // second row adds 24 * 3,600,000 = 86,400,000 ms, one day, after which the same driver counts
    // as a new delivery.
    const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hoursLater * 3_600_000);
    launch({ ...NEXT_TIP, consumerData });
    // Reading the new tip's own address is the proof that it was opened and not answered with the
    // earlier payment.
    await waitFor(() =>
      expect(service.received().map(({ path }) => path)).toContain(NEXT_TIP.checkoutConfigUrl),
    );
    expect(host.received('checkoutSuccess')).toEqual([]);
    now.mockRestore();
  });

  test('the driver is the same in whatever order the host passes the fields', async () => {
    // The same two fields in swapped order. Comparing them as plain JSON text would see two
    // different drivers, and the payment would not be recognised.
    const [first, second] = [
      { runnerFirstName: 'Sam', runnerImageUrl: 'sam.png' },
      { runnerImageUrl: 'sam.png', runnerFirstName: 'Sam' },
    ];
    await payAndKill({ ...TIP, consumerData: first });
    launch({ ...(await sendTip()), consumerData: second });
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
  });

  test('sending the tip again pays nothing until the earlier one has been read', async () => {
    await payAndKill();
    // As long as the earlier payment's state is unknown, the app must refuse to start, because a
    // second payment might be a double one.
    failRead();
    const root = launch(await sendTip());
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
    root.unmount();

    // A different amount does not matter here: the earlier tip turns out to be charged, so it is
    // reported and 350 is not paid on top.
    launch(await sendTip(350));
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  test('a tip that could not be started does not report the one for another driver', async () => {
    await payAndKill();
    const kim = await sendTip();
    const root = launch({ ...kim, consumerData: { runnerFirstName: 'Kim' } });
    await screen.findByText('Your tip');
    const initiation = kim.checkoutConfigUrl.replace('checkout', 'initiate');
    // Kim's payment is charged but unheard too, so the app now remembers two payments and must not
    // mix them up.
    service.misbehave({ method: 'POST', path: initiation, outcome: 'silence' });
    pressPay();
    await waitFor(() => expect(ledger()).toEqual(['charge', 'charge']));
    root.unmount();

    // Breaks the read of the first driver's tip. The launch has to end in a dismissal, not in a
    // success borrowed from Kim's payment.
    failRead();
    launch(await sendTip());
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
  });

  // A 404 means the service has no such tip, so there is nothing to pay twice and the new one
  // opens. The other statuses leave open whether the earlier one was paid, so the app stops with
  // an error.
  test.each([
    [404, 'Your tip'],
    [401, 'Okay'],
    [429, 'Okay'],
    [500, 'Okay'],
  ])('if the earlier tip is answered by %s, the next one shows "%s"', async (status, text) => {
    await payAndKill();
    failRead({ outcome: 'error', status });
    launch(await sendTip());
    expect(await screen.findByText(text)).toBeOnTheScreen();
  });
});

describe('a tip that is sent again before the first one is charged', () => {
  // The service accepts the initiation but holds the charge back, so a read of the tip at this
  // point still finds it unpaid.
  const payUncharged = async () => {
    const root = await open();
    getCharging(service).isHeld = true;
    pressPay();
    await waitFor(() => expect(bodiesOf(paths.tipInitiate)).toHaveLength(1));
    root.unmount();
  };
  // Expects exactly one charge. As it also runs after each test of this block, it fails any of
  // them in which the tip was charged twice.
  const charge = async () => {
    getCharging(service).isHeld = false;
    await waitFor(() => expect(ledger()).toEqual(['charge']));
  };
  // It must not reach the next test's ledger.
  afterEach(charge);

  test('is not paid again after the customer has only looked at it', async () => {
    await payUncharged();
    const root = launch(await sendTip());
    await screen.findByText('Your tip');
    // Closing a sheet without paying must not erase the memory of the first attempt, which is
    // still waiting for its charge.
    closeSheet();
    await expectFinalEvent('onDismiss');
    root.unmount();

    await charge();
    launch(await sendTip());
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  test('is not paid again if the charge arrives before Pay', async () => {
    await payUncharged();
    launch(await sendTip());
    await screen.findByText('Your tip');
    // The charge lands while the sheet still shows an unpaid tip, so the screen is out of date
    // when Pay is pressed. That press must end in the success event and not in a second charge.
    await charge();
    pressPay();
    await expectPaidOnce();
  });

  test('is remembered if the second payment of it is lost, and the first one refused', async () => {
    await payUncharged();
    const root = launch(await sendTip());
    await screen.findByText('Your tip');
    service.misbehave({ method: 'POST', path: paths.tipInitiate, outcome: 'break' });
    pressPay();
    // Both initiations go to the first tip's address although the tip was sent again. This way the
    // service can see that they are for the same tip.
    await waitFor(() => expect(bodiesOf(paths.tipInitiate)).toHaveLength(2));
    await charge();
    await pressText('Okay');
    root.unmount();

    launch(await sendTip());
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  test('is not paid again after a second one for another amount, once both have been read', async () => {
    await payUncharged();
    const second = await sendTip(350);
    const initiation = second.checkoutConfigUrl.replace('checkout', 'initiate');
    // The second tip gets no answer and is not charged, so the ledger can hold just the first one.
    // The app cannot know this and has to remember both.
    service.misbehave({ method: 'POST', path: initiation, outcome: 'silence', takesEffect: false });
    let root = launch(second);
    await screen.findByText('Your tip');
    pressPay();
    await waitFor(() => expect(bodiesOf(initiation)).toHaveLength(1));
    root.unmount();
    await charge();

    // With one of the two tips unreadable the launch must fail. The next launch can read both, and
    // then reports the one that was paid.
    failRead();
    root = launch(await sendTip(350));
    await pressText('Okay');
    await expectFinalEvent('onDismiss');
    root.unmount();

    launch(await sendTip(350));
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  // The repeat is matched by amount and by age, counted from the first attempt. At 11 hours it is
  // still the same tip and uses the old address; at 13 hours it is new. Counted from the attempt
  // at 11 hours, it would be just 2 hours old and still match.
  test.each([
    ['has another amount', 350, 0],
    ['comes 13 hours after the first attempt, although another one followed', 250, 13],
  ])('is a new one if it %s', async (_, value, hours) => {
    await payUncharged();
    const start = Date.now();
    const now = jest.spyOn(Date, 'now');
    if (hours > 0) {
      now.mockReturnValue(start + 11 * 3_600_000);
      const root = launch(await sendTip());
      await screen.findByText('Your tip');
      pressPay();
      await waitFor(() => expect(bodiesOf(paths.tipInitiate)).toHaveLength(2));
      root.unmount();
    }
    now.mockReturnValue(start + hours * 3_600_000);
    const tip = await sendTip(value);
    launch(tip);
    await screen.findByText('Your tip');
    // Refusing the initiation keeps the new tip out of the ledger, where the check after each test
    // expects a single charge. The address it was sent to is all this test needs.
    service.misbehave({ method: 'POST', path: 'tips/*', outcome: 'error', status: 409 });
    pressPay();
    const initiation = tip.checkoutConfigUrl.replace('checkout', 'initiate');
    await waitFor(() => expect(bodiesOf(initiation)).toHaveLength(1));
    now.mockRestore();
  });
});

describe('if the host removes the root while the app reads the paid tip', () => {
  const expectReportedNext = async (startReading: () => void) => {
    // The hold comes before the action that triggers the read, and the root goes only once the
    // request is out. The answer then arrives with no root mounted, and the next launch must still
    // report the payment.
    const read = holdResponse('get', paths.tip);
    startReading();
    await read.waitUntilHeld();
    screen.unmount();
    const next = await sendTip();
    await read.release();
    launch(next);
    await expectPaidOnce();
  };

  test('after the initiation, the next launch reports the payment', async () => {
    await open();
    await expectReportedNext(pressPay);
  });

  test('before it is left, the next launch reports the payment', async () => {
    await open({ method: 'IDEAL' });
    await checkout.decideAtBank(await goToBank(), 'pay', true);
    returnToApp();
    // Closing the sheet makes the app read the tip first, since the customer may have paid at the
    // bank in the meantime.
    await expectReportedNext(closeSheet);
  });
});

describe('a tip left while its bank page is open', () => {
  // Leaves an unpaid tip whose bank page can still be used, and returns that page so that a test
  // can decide it later.
  const leaveAtBank = async () => {
    const root = await open({ method: 'IDEAL' });
    const page = await goToBank();
    returnToApp();
    closeSheet();
    await expectFinalEvent('onDismiss');
    root.unmount();
    return page;
  };

  test('keeps the customer for two seconds at most', async () => {
    await open({ method: 'IDEAL' });
    await goToBank();
    returnToApp();
    failRead({ outcome: 'silence' });
    closeSheet();
    // The read gets no answer, so the app has to give up by itself. The 3500 ms leave room for the
    // two seconds plus some slack; the default of one second would end the wait too early.
    await waitFor(() => expect(host.received('onDismiss')).toHaveLength(1), { timeout: 3500 });
  });

  test('is completed by the return link', async () => {
    const page = await leaveAtBank();
    // Dismissing the tip does not end the payment, as the bank's page may still lead to a return
    // link.
    expect(await host.request('hasOngoingGenericCheckout')).toBe(true);
    relaunch(await checkout.decideAtBank(page, 'pay'));
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  test('is completed by the return link, also while it is still being left', async () => {
    const root = await open({ method: 'IDEAL' });
    const link = await checkout.decideAtBank(await goToBank(), 'pay', true);
    returnToApp();
    const tip = holdResponse('get', paths.tip);
    closeSheet();
    // The read made on leaving is now under way. The return link starts a second root before it is
    // answered, and the two together must still report the tip once.
    await tip.waitUntilHeld();
    root.unmount();
    relaunch(link);
    await tip.release();
    await expectPaidOnce();
  });

  test('is not paid again when it is opened again', async () => {
    const page = await leaveAtBank();
    launch(TIP);
    await screen.findByText('Your tip');
    // Paid after the tip has been opened again but before Pay, so the sheet shows old data. Pay
    // has to look at the tip's state before it starts another payment.
    await checkout.decideAtBank(page, 'pay', true);
    pressPay();
    await waitFor(() => expect(host.received('checkoutSuccess')).toHaveLength(1));
    expect(ledger()).toEqual(['charge']);
  });

  test('waits for Pay once more if its amount has changed', async () => {
    await open({ method: 'IDEAL' });
    await goToBank();
    returnToApp();
    const read = changeTip({ amountInCents: 499 });
    pressPay();
    // The first press just shows the new total, as the customer has agreed to another amount. The
    // pattern accepts whatever separator the locale puts between 4 and 99.
    await waitFor(() => expect(screen.getByTestId(TOTAL)).toHaveTextContent(/4\D*99/));
    await waitFor(() => expect(getPayButton()).toBeEnabled());
    // Checked after the button is enabled again, when a second initiation from the first press
    // would already have been sent.
    expect(bodiesOf(paths.tipInitiate)).toHaveLength(1);

    pressPay();
    await waitFor(() => expect(bodiesOf(paths.tipInitiate)).toHaveLength(2));
    read.mockRestore();
  });
});

describe('a basket and a tip side by side', () => {
  // Uses `launch` instead of `open`, because the scenario is arranged once for the basket and the
  // tip together.
  const goToBankWith = async (properties: object) => {
    const root = launch(properties);
    await screen.findByTestId('Checkout.Details.CheckoutButton');
    const page = await goToBank();
    root.unmount();
    return page;
  };
  const lookAt = async (properties: object) => {
    const root = launch(properties);
    await screen.findByTestId('Checkout.Details.CheckoutButton');
    closeSheet();
    await waitFor(() => expect(host.received('onDismiss')).toHaveLength(1));
    root.unmount();
  };

  // Each row gives the checkouts that go to the bank, in that order, and one that is merely looked
  // at. The return belongs to the last one that went to the bank; opening and closing another does
  // not change this.
  test.each([
    ['the basket, after a tip’s page', [TIP, CART], undefined, false],
    ['the tip, after a basket’s page', [CART, TIP], undefined, true],
    ['the basket, also if a tip was looked at', [CART], TIP, false],
    ['the tip, also if the basket was looked at', [TIP], CART, true],
  ])('a return from the bank belongs to %s', async (_, atBank, lookedAt, isGeneric) => {
    await checkout.arrange({ method: 'IDEAL' });
    let page: unknown;
    for (const properties of atBank) page = await goToBankWith(properties);
    if (lookedAt) await lookAt(lookedAt);

    // The host learns here which kind of completion to launch, and the launch below follows the
    // same answer.
    expect(await host.request('hasOngoingGenericCheckout')).toBe(isGeneric);
    const link = await checkout.decideAtBank(page, 'pay');
    if (isGeneric) relaunch(link);
    else launch({ state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl: link });
    await waitFor(() =>
      expect(host.received(isGeneric ? 'checkoutSuccess' : 'onCheckoutSuccess')).toHaveLength(1),
    );
    expect(getLedger(service)).toMatchObject([
      ...(lookedAt === CART ? [{ type: 'cancel' }] : []),
      { type: 'charge', kind: isGeneric ? 'TIP' : 'ORDER' },
    ]);
  });
});

test.each(['before', 'after'])(
  'no tip’s page opens over the basket’s completion, if its address comes %s the return',
  async (time) => {
    const basket = await checkout.open({ method: 'IDEAL' }, CART);
    const page = await goToBank();
    basket.unmount();
    launch(TIP);
    await screen.findByText('Your tip');
    // Holds back the answer that carries the address of the tip's bank page, so that the test can
    // choose whether it comes before or after the basket's return.
    const initiation = holdResponse('post', paths.tipInitiate);
    pressPay();
    await initiation.waitUntilHeld();
    setAppStatus('background');
    if (time === 'before') await initiation.release();

    const completionUrl = await checkout.decideAtBank(page, 'pay');
    setAppStatus('active');
    // The tip has been paid for but has not opened its page, so the return still belongs to the
    // basket.
    expect(await host.request('hasOngoingGenericCheckout')).toBe(false);
    // Android has not removed the tip's root yet.
    launch({ state: 'CHECKOUT_PAYMENT_COMPLETION', completionUrl });
    if (time === 'after') await initiation.release();
    await waitFor(() => expect(host.received('onCheckoutSuccess')).toHaveLength(1));
    // Nothing should happen here, so there is no event to wait for. The pause gives a late page
    // time to open before the next line checks that the basket's page is the only one.
    await act(() => new Promise((resolve) => setTimeout(resolve, 1200)));
    expect(host.received('openUrl')).toEqual([page]);
  },
);

test('a checkout that has failed shows the start error', async () => {
  // Nothing is relaunched with the failed link: the tip itself is opened again, and its failure
  // must show at once instead of a payable sheet.
  await decideAtBank('fail');
  launch(TIP);
  await pressText('Okay');
  await expectFinalEvent('onDismiss');
});

test('a return link that means nothing dismisses', async () => {
  // The link fits no payment, so the app must leave by itself and not wait on an empty screen.
  relaunch('example.lumtor.app://other');
  await expectFinalEvent('onDismiss');
});

test('Apple Pay on a completion launch sends its token, and its sheet never waits', async () => {
  (await open({ method: 'APPLE_PAY' })).unmount();
  const complete = jest.fn();
  device.requestApplePay.mockResolvedValue({ details: { paymentToken: 'fresh' }, complete });
  // This link has no query, so there is nothing to complete yet and the sheet waits for Pay.
  relaunch('example.lumtor.app://payment');
  await screen.findByText('Your tip');
  failRead();
  pressPay();

  // The payment sheet is closed with 'failure' as soon as the read breaks. It must not stay open
  // until the customer has pressed "Check again".
  await waitFor(() => expect(complete.mock.calls).toEqual([['failure']]));
  await pressText('Check again');
  await expectPaidOnce();
  // The retry still sends the token from the first press, in the form of a query string like the
  // one a bank's link carries.
  expect(bodiesOf(paths.tipComplete)).toMatchObject([{ query_string: 'apple_pay_token=fresh' }]);
});

test('a tip paid by Apple Pay completes its sheet', async () => {
  await open({ method: 'APPLE_PAY' });
  const complete = jest.fn();
  device.requestApplePay.mockResolvedValue({ details: { paymentToken: 'token' }, complete });
  pressPay();

  await expectPaidOnce();
  // Checked after the success event. Comparing the full list of calls shows that the sheet was
  // completed once and not failed before that.
  expect(complete.mock.calls).toEqual([['success']]);
});
