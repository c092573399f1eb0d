/*
 * Checks that a checkout or wallet still works after another checkout was opened above it and has
 * ended. A test opens the lower root first, then launches, ends and unmounts the upper one, and
 * finally acts on the root that is left. Both roots report to the same fake host, so a list of
 * final events also holds the upper root's event, and the ledger shows whether money moved once,
 * twice or not at all.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { expectTextGone, holdResponse, pressText } from 'lumtor-store-testing';
import { Platform } from 'react-native';
import {
  CART,
  closeSheet,
  paths,
  pressPay,
  returnToApp,
  type Scenario,
  sendTip,
  TIP,
} from './checkout/testing/checkoutHarness';
import { setUpWalletTests } from './wallet/testing/walletHarness';

// Hosts keep roots mounted below others, and customers return to them.

const {
  arrange,
  bodiesOf,
  decideAtBank,
  device,
  finalEvents,
  host,
  launch,
  ledger,
  open,
  openWallet,
} = setUpWalletTests();

const RESUME = { state: 'CHECKOUT_INIT_RESUME' };

const getPayButton = () => screen.getByTestId('Checkout.Details.CheckoutButton');

/**
 * Compares the whole list of names, so a surplus event fails as much as a missing one. Events of
 * both roots count.
 */
const expectEvents = (...names: string[]) =>
  waitFor(() => expect(finalEvents().map(({ name }) => name)).toEqual(names));

/** Opens a checkout above the others. The host removes it after `end` has ended it. */
const visit = async (properties: object, end: () => void) => {
  const root = launch(properties);
  await screen.findByTestId('Checkout.Details.CheckoutButton');
  end();
  // Counts the final events of all roots, so a visit has to come before the root below has ended.
  await waitFor(() => expect(finalEvents()).toHaveLength(1));
  root.unmount();
};

describe('after another tip was open above', () => {
  // The other tip is closed unpaid. It leaves the ledger empty and adds one onDismiss to the
  // events that a test expects afterwards.
  const lookAtAnotherTip = async () =>
    visit({ ...(await sendTip(350)), consumerData: { runnerFirstName: 'Kim' } }, closeSheet);

  test('a debt can be paid', async () => {
    await arrange();
    await openWallet();
    await lookAtAnotherTip();
    fireEvent.press(
      within(screen.getByTestId('Wallet.Debt.delivery-in-debt')).getByText('Pay now'),
    );
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
  });

  test('a tip can be closed', async () => {
    await open({}, TIP);
    await lookAtAnotherTip();
    closeSheet();
    await expectEvents('onDismiss', 'onDismiss');
  });

  test('closing a tip does not report the other one, which was paid at the bank meanwhile', async () => {
    await open({ method: 'IDEAL' }, TIP);
    // This does not use visit, because the upper tip has to go to its bank and back between
    // opening and closing.
    const root = launch({ ...(await sendTip(350)), consumerData: { runnerFirstName: 'Kim' } });
    await screen.findByTestId('Checkout.Details.CheckoutButton');
    pressPay();
    await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
    returnToApp();
    closeSheet();
    await expectEvents('onDismiss');
    root.unmount();

    // The upper root is gone when its payment goes through. A success reported now could only come
    // from the lower tip taking that payment for its own, so a second onDismiss is expected
    // instead.
    await decideAtBank(host.received('openUrl')[0], 'pay', true);
    closeSheet();
    await expectEvents('onDismiss', 'onDismiss');
  });

  test('a basket closes on Android once its bank page is cancelled in the in-app browser', async () => {
    const platform = jest.replaceProperty(Platform, 'OS', 'android');
    await open({ method: 'IDEAL', flags: ['CHECKOUT_INAPP_BROWSER'] });
    // No closeSheet follows in this test: the cancelled bank page alone has to end the basket and
    // add the second onDismiss.
    device.openBrowser.mockResolvedValue('cancel');
    await lookAtAnotherTip();
    pressPay();
    await expectEvents('onDismiss', 'onDismiss');
    platform.restore();
  });

  test.each<[string, Scenario, () => unknown]>([
    ['directly', {}, () => expectEvents('checkoutSuccess', 'onDismiss')],
    [
      'at the bank',
      { method: 'IDEAL' },
      () => waitFor(() => expect(host.received('openUrl')).toHaveLength(1)),
    ],
  ])('a tip is loaded again, and then paid %s', async (_, scenario, expectPayment) => {
    await open(scenario, TIP);
    await lookAtAnotherTip();
    // Holding the response makes both presses fall into the time before the tip has been read
    // again. The ledger is still empty after the release, so those presses paid nothing, and it
    // takes a further press to pay.
    const tip = holdResponse('get', paths.tip);
    pressPay();
    pressPay();
    await tip.waitUntilHeld();
    expect(getPayButton()).toBeDisabled();
    await tip.release();
    await waitFor(() => expect(getPayButton()).toBeEnabled());
    expect(ledger()).toEqual([]);
    pressPay();
    await expectPayment();
  });

  test('without a connection, a tip stays open and Pay can be retried', async () => {
    await open({ flags: ['CHECKOUT_PAYMENT_LOADING'] }, TIP);
    await lookAtAnotherTip();
    // The first Pay after the visit needs the tip to be read again, which cannot work offline.
    // Once the retry succeeds the dialog goes away, but nothing is paid until Pay is pressed
    // again.
    device.setConnected(false);
    pressPay();
    const retry = await screen.findByText('Check again');
    device.setConnected(true);
    fireEvent.press(retry);
    await expectTextGone('Check again');
    await waitFor(() => expect(getPayButton()).toBeEnabled());
    pressPay();
    await expectEvents('checkoutSuccess', 'onDismiss');
  });

  describe('a tip that is paid at the bank only now', () => {
    // Starts the payment and comes back while the bank has not decided yet. Waiting for openUrl
    // matters, since payAtBank later takes the bank's address from that call.
    const goToBank = async () => {
      await open({ method: 'IDEAL' }, TIP);
      pressPay();
      await waitFor(() => expect(host.received('openUrl')).toHaveLength(1));
      returnToApp();
      await lookAtAnotherTip();
    };
    const payAtBank = () => decideAtBank(host.received('openUrl')[0], 'pay', true);

    test('is not paid again', async () => {
      await goToBank();
      // The tip is read again while it is still unpaid, so what the root knows is outdated once
      // the bank has paid. The next press must find that out: the tip ends in a success, with a
      // single charge in the ledger.
      const tip = holdResponse('get', paths.tip);
      pressPay();
      await tip.waitUntilHeld();
      await tip.release();
      await waitFor(() => expect(getPayButton()).toBeEnabled());
      await payAtBank();
      pressPay();
      await expectEvents('checkoutSuccess', 'onDismiss');
      expect(ledger()).toEqual(['charge']);
    });

    // The sheet is closed without another press on Pay, yet the tip must report its success. The
    // onDismiss in the list belongs to the visited tip.
    test('is reported when it is closed', async () => {
      await goToBank();
      await payAtBank();
      closeSheet();
      await expectEvents('checkoutSuccess', 'onDismiss');
    });
  });

  test('a basket can be paid by Apple Pay', async () => {
    await open({ method: 'APPLE_PAY' });
    // A promise that never settles keeps the Apple Pay request open, so the second press arrives
    // during the first request and must not start another.
    device.requestApplePay.mockReturnValue(new Promise(() => undefined));
    await lookAtAnotherTip();
    pressPay();
    pressPay();
    await waitFor(() => expect(device.requestApplePay).toHaveBeenCalledTimes(1));
  });

  test('a basket whose payment is refused is still cancelled when it is closed', async () => {
    await open({ method: 'CARD', denial: 'EXPIRED_CARD' });
    await lookAtAnotherTip();
    pressPay();
    await pressText('Back');
    closeSheet();
    await expectEvents('onDismiss', 'onDismiss');
    await waitFor(() => expect(ledger()).toEqual(['cancel']));
  });
});

describe('a checkout that was launched twice, and paid above', () => {
  // The columns are the title, the scenario, the launch properties of the lower and the upper
  // root, and the final events of both. A basket resumed above shares its payment with the one
  // below, so both report success. With a second CART above, the order is a newer one, and one of
  // the two baskets ends as dismissed. The ledger holds one charge in each case.
  test.each<[string, Scenario, object, object, string[]]>([
    ['a tip', {}, TIP, TIP, ['checkoutSuccess', 'checkoutSuccess']],
    ['a basket', {}, CART, RESUME, ['onCheckoutSuccess', 'onCheckoutSuccess']],
    [
      'a basket whose order is still cached',
      { method: 'PAYPAL' },
      CART,
      RESUME,
      ['onCheckoutSuccess', 'onCheckoutSuccess'],
    ],
    [
      'a basket with a newer order above',
      { method: 'PAYPAL' },
      CART,
      CART,
      ['onCheckoutDismiss', 'onCheckoutSuccess'],
    ],
  ])('%s is not paid again', async (_, scenario, below, above, events) => {
    await open(scenario, below);
    await visit(above, pressPay);
    pressPay();
    await expectEvents(...events);
    expect(ledger()).toEqual(['charge']);
  });

  test('a basket is not cancelled when it is closed', async () => {
    await open({ method: 'PAYPAL' });
    await visit(RESUME, pressPay);
    closeSheet();
    await expectEvents('onCheckoutSuccess', 'onDismiss');
    // The order was paid in the root above, so closing the one below must not send a cancel
    // request for it.
    expect(bodiesOf(paths.cancel)).toEqual([]);
  });
});
