import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import axios from 'axios';
import { Color, ToastProvider } from 'lumtor-store-design-system';
import { holdResponse, pressId, pressText } from 'lumtor-store-testing';
import { pressPay, returnToApp, setAppStatus, TIP } from '../checkout/testing/checkoutHarness';
import { dismissDialog, setUpWalletTests } from './testing/walletHarness';

const { bodiesOf, decideAtBank, finalEvents, host, launchWallet, open, openWallet, service } =
  setUpWalletTests();

const TRANSACTIONS = 'wallet/transactions';
const PAYMENTS = 'wallet/debts/payments';

beforeEach(async () => {
  setAppStatus('active');
  await AsyncStorage.clear();
});

const rows = (): { id: string }[] => screen.getByTestId('Wallet.List').props.data;
const reachEnd = () => fireEvent(screen.getByTestId('Wallet.List'), 'endReached');
const amountOf = (id: string) =>
  within(screen.getByTestId(`Wallet.Transaction.${id}`)).getByText(/€/);
const goBack = () => fireEvent.press(screen.getByLabelText('Back'));

const setFlags = (flags: Record<string, boolean>) =>
  axios.post(`${service.url}/_control/flags`, { email: 'noor@example.com', flags });

const openTransaction = async (id: string) => {
  await pressId(`Wallet.Transaction.${id}`);
  await screen.findByText('View full receipt');
};

describe('the overview', () => {
  test('pages to the end of the transactions', async () => {
    await openWallet();
    await waitFor(() => {
      reachEnd();
      expect(rows()).toHaveLength(47);
    });
    reachEnd();
    expect(new Set(rows().map(({ id }) => id)).size).toBe(47);
    expect(bodiesOf(TRANSACTIONS).at(-1)).toEqual({ page_number: 3 });
  });

  test('tells an open chargeback from one that was paid off, and marks refunds', async () => {
    await openWallet();
    expect(amountOf('in-debt')).toHaveStyle({
      color: Color.Red1,
      textDecorationLine: 'line-through',
    });
    expect(amountOf('paid-off')).toHaveStyle({
      color: Color.Grey2,
      textDecorationLine: 'line-through',
    });
    expect(amountOf('refund')).toHaveTextContent('+ € 5.76');
  });

  test('without the flags there are no debts and no saldo, and a failed page stops paging', async () => {
    await setFlags({ WALLET_DEBTS: false, WALLET_PAGE_SALDO_BALANCE_COMPONENT: false });
    launchWallet();
    await screen.findByRole('header', { name: 'Payment overview' });
    expect(amountOf('paid-off')).toHaveStyle({ color: Color.Red1 });

    service.misbehave({ method: 'POST', path: TRANSACTIONS, outcome: 'error' });
    reachEnd();
    await dismissDialog();
    reachEnd();
    expect(rows()).toHaveLength(20);

    await openTransaction('in-debt');
    expect(screen.queryByText('Pay now')).not.toBeOnTheScreen();
    expect(bodiesOf(TRANSACTIONS)).toEqual([{ page_number: 1 }, { page_number: 2 }]);
    expect(service.received().filter(({ path }) => /debts|saldo/.test(path))).toEqual([]);
  });

  test.each([
    ['error', /going wrong/],
    ['drop', 'No connection'],
  ] as const)('after "%s", %s lets the customer load it again', async (outcome, title) => {
    await setFlags({ WALLET_DEBTS: false });
    service.misbehave({ method: 'POST', path: TRANSACTIONS, outcome });
    launchWallet();
    await dismissDialog();
    await screen.findByText(title);
    await pressText('Try again');
    await screen.findByText('Payment overview');
  });

  test('shows the debts although the payment methods failed to load', async () => {
    service.misbehave({ method: 'GET', path: 'payment-profile', outcome: 'error', times: 2 });
    launchWallet();
    await screen.findByText('Still to pay');
  });

  test('tells of a page that fails after an earlier failure, and of each only once', async () => {
    service.misbehave({ method: 'GET', path: 'payment-profile', outcome: 'error', times: 2 });
    await openWallet();
    await dismissDialog();
    service.misbehave({ method: 'POST', path: TRANSACTIONS, outcome: 'error' });
    reachEnd();
    await dismissDialog();

    await openTransaction('refund');
    goBack();
    await waitFor(() => expect(host.received('onNavigationGestureSet').at(-1)).toBe(true));
    expect(screen.queryByText('Oops...')).not.toBeOnTheScreen();
  });

  test('a saldo page that fails can be loaded again', async () => {
    await setFlags({ WALLET_DEBTS: false });
    const consoleError = jest.spyOn(console, 'error').mockImplementation();
    service.misbehave({ method: 'GET', path: 'pages/saldo-balance-page', outcome: 'error' });
    launchWallet();
    await pressId('Wallet.Saldo.Error');
    await waitFor(() => expect(bodiesOf('pages/saldo-balance-page')).toHaveLength(2));
    expect(screen.getByTestId('Wallet.Saldo')).toBeOnTheScreen();
    expect(screen.queryByText('Oops...')).not.toBeOnTheScreen();
    consoleError.mockRestore();
  });

  test('the host may go back only from the overview', async () => {
    await openWallet();
    await openTransaction('refund');
    expect(host.received('onNavigationGestureSet').at(-1)).toBe(false);
    goBack();
    await waitFor(() => expect(host.received('onNavigationGestureSet').at(-1)).toBe(true));
    expect(host.received('onDismiss')).toEqual([]);
    goBack();
    await waitFor(() => expect(host.received('onDismiss')).toHaveLength(1));
  });

  test.each([
    ['an order', undefined, 'Coffee beans'],
    ['a tip', TIP, 'Tip'],
  ])('lists %s that was paid in the app', async (_, properties, line) => {
    const checkout = await open({}, properties);
    pressPay();
    await waitFor(() => expect(finalEvents()).toHaveLength(1));
    checkout.unmount();

    await openWallet();
    await openTransaction('transaction-1');
    expect(screen.getByText(line)).toBeOnTheScreen();
  });
});

describe('the details', () => {
  test('of a payment show its lines, refunds, deposits and fees', async () => {
    await openWallet();
    await openTransaction('with-everything');
    for (const text of [
      'Mozzarella',
      'Item damaged',
      'Item not delivered',
      'Replacement',
      'Deposit',
      'Returned empties',
      'Evening delivery',
      /^Paid on/,
      'Have any questions?',
    ]) {
      expect(screen.getByText(text)).toBeOnTheScreen();
    }
    expect(screen.getByLabelText('Refunded, 50 cents')).toBeOnTheScreen();

    await pressText('View full receipt');
    await waitFor(() =>
      expect(host.received('navigate')).toEqual([
        { id: 'DELIVERY_DETAILS', data: { id: 'yesterday' } },
      ]),
    );
  });

  test('of a debt show every failed transaction, with its cancelled lines', async () => {
    await openWallet();
    await pressId('Wallet.Debt.delivery-in-debt-twice');
    await screen.findByText('View full receipt');
    expect(screen.getAllByText('Payment failed')).toHaveLength(2);
    expect(screen.getAllByText('Item not delivered')).toHaveLength(3);
  });

  test('can be loaded again after a failure', async () => {
    await openWallet();
    service.misbehave({ method: 'GET', path: 'cs-contact-info', outcome: 'error' });
    await pressId('Wallet.Transaction.refund');
    await dismissDialog();
    await pressText('Try again');
    await screen.findByText('View full receipt');
  });
});

describe('paying a debt', () => {
  const payFirstDebt = () =>
    fireEvent.press(
      within(screen.getByTestId('Wallet.Debt.delivery-in-debt')).getByText('Pay now'),
    );
  const isDebtsRequest = ({ path }: { path: string }) => path.endsWith('wallet/debts');
  const expectBankPages = (count: number) =>
    waitFor(() => expect(host.received('openUrl')).toHaveLength(count));

  test.each([
    ['pay', "All done, you've paid!", 1],
    ['fail', 'Sorry, your payment failed', 2],
  ] as const)(
    'after "%s" at the bank, the next launch tells the outcome once',
    async (decision, toast, debtCount) => {
      const wallet = await openWallet();
      payFirstDebt();
      await expectBankPages(1);
      const deeplink = await decideAtBank(host.received('openUrl')[0], decision);
      expect(deeplink).toBe('example.lumtor.app://payments/wallet;action=complete-debt-payment');
      wallet.unmount();

      // The user's flags arrive after the first status, and make the overview ask again.
      const user = holdResponse('get', 'user');
      const showToast = jest.spyOn(ToastProvider.getInstance(), 'show');
      launchWallet({ deeplink });
      await screen.findByText(toast);
      const status = holdResponse('get', 'wallet/transactions/transaction-1/summary');
      await user.release();
      await status.waitUntilHeld();
      await status.release();

      expect(await screen.findAllByText('Pay now')).toHaveLength(debtCount);
      expect(showToast).toHaveBeenCalledTimes(1);
      showToast.mockRestore();
    },
  );

  test.each<[string, string | undefined, () => void]>([
    ['the wallet is shown again', undefined, returnToApp],
    ['it would be paid again', undefined, payFirstDebt],
    ['its details would pay it again', 'in-debt', () => fireEvent.press(screen.getByRole('link'))],
  ])(
    'a debt that was paid, but whose return link never came, is gone once %s',
    async (_, details, step) => {
      await openWallet();
      payFirstDebt();
      await expectBankPages(1);
      if (details) await openTransaction(details);
      await decideAtBank(host.received('openUrl')[0], 'pay', true);
      step();

      await waitFor(() => expect(screen.getAllByText('Pay now')).toHaveLength(1));
      expect(screen.getByTestId('Wallet.List')).toBeOnTheScreen();
      expect(bodiesOf(PAYMENTS)).toHaveLength(1);
    },
  );

  test('opens the bank’s page on return, if the customer left before the response', async () => {
    await openWallet();
    const initiation = holdResponse('post', PAYMENTS);
    payFirstDebt();
    await initiation.waitUntilHeld();
    setAppStatus('background');
    await initiation.release();
    expect(host.received('openUrl')).toEqual([]);
    setAppStatus('active');
    await expectBankPages(1);
  });

  test('details that still ask for a payment under way open no second bank page', async () => {
    await openWallet();
    await openTransaction('in-debt');
    await pressText('Pay now');
    await expectBankPages(1);
    returnToApp();
    await waitFor(() => expect(service.received().filter(isDebtsRequest)).toHaveLength(3));
    await pressText('Pay now');

    await screen.findByText('Still to pay');
    expect(bodiesOf(PAYMENTS)).toHaveLength(1);
  });

  test('opens the bank’s page once from stacked details, and not again on the way back', async () => {
    await openWallet();
    await openTransaction('in-debt-second');
    await pressText('View order');
    await pressText('Pay now');
    await expectBankPages(1);

    goBack();
    await screen.findByText('View order');
    goBack();
    await screen.findByText('Still to pay');
    await openTransaction('refund');
    expect(host.received('openUrl')).toHaveLength(1);
    expect(bodiesOf(PAYMENTS)).toMatchObject([{ delivery_id: 'delivery-in-debt-twice' }]);
  });

  test('can be tried again after a failure, and through the link while it is pending', async () => {
    const wallet = await openWallet();
    service.misbehave({ method: 'POST', path: PAYMENTS, outcome: 'error' });
    payFirstDebt();
    await dismissDialog();
    payFirstDebt();
    await expectBankPages(1);
    await openTransaction('refund');
    goBack();
    await screen.findByText('Still to pay');
    wallet.unmount();
    expect(host.received('openUrl')).toHaveLength(1);

    await openWallet();
    fireEvent.press(within(screen.getByTestId('Wallet.Debt.delivery-in-debt')).getByRole('link'));
    await expectBankPages(2);
  });
});
