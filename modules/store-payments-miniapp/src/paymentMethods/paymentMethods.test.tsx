/*
 * Runs the payment settings and the checkout against a service that can be told to fail, and
 * checks both what the screens show and which requests arrived. Tests inject a fault with
 * `misbehave`, or park an answer with `holdResponse` and release it later, so that races between a
 * change and a payment play out in a fixed order. The first group starts on the settings screen;
 * several later tests start at the checkout and reach the settings from there. A fault or hold has
 * to be in place before the press it should hit.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { type Fault, getLedger } from 'lumtor-service';
import { LumtorError, RepositoryProviderImpl } from 'lumtor-store-core';
import { expectTextGone, findId, holdResponse, pressId, pressText } from 'lumtor-store-testing';
import { ReplaySubject } from 'rxjs';
import { paths, pressPay } from '../checkout/testing/checkoutHarness';
import {
  addMethod,
  dismissDialog,
  expectSaveToAnnounce,
  OPTIONS,
  save,
  setUpWalletTests,
  typeCard,
} from '../wallet/testing/walletHarness';

const { bodiesOf, finalEvents, launch, ledger, open, openSettings, service } = setUpWalletTests();

const STORED = 'PaymentSettingsScreen.StoredPaymentItem';

/**
 * Narrows queries to one option's cell, because the radio and delete button carry the same test
 * IDs in every cell. It throws when the method has no stored option, or more than one.
 */
const row = (method: string) => within(screen.getByTestId(`${STORED}.${method}`));

/**
 * Waits until the answer's text is gone, so that a following call cannot press the button of the
 * dialog that is just closing. With 'No', the dialog closes and nothing is sent.
 */
const remove = async (method: string, answer = 'Yes') => {
  fireEvent.press(row(method).getByTestId(`${STORED}.DeleteButton`));
  await pressText(answer);
  await expectTextGone(answer);
};

/**
 * Keeps the order of arrival, so the expectations below also check which request came first.
 */
const requests = (method: string) =>
  service.received().flatMap((request) => (request.method === method ? request.path : []));

describe('the settings', () => {
  beforeEach(() => openSettings());

  test('a press makes an option the preferred one, unless that fails', async () => {
    const path = 'payment-profile/preferred-payment-option/option-card';
    const select = (method: string) =>
      fireEvent.press(row(method).getByTestId(`${STORED}.RadioButton`));
    // The fault hits one request: the first PUT for CARD fails and the second goes through.
    service.misbehave({ method: 'PUT', path, outcome: 'error' });

    // Direct debit is preferred already, so this press sends nothing. That is why two PUTs are
    // expected below, both for the card.
    select('DIRECT_DEBIT');
    select('CARD');
    await screen.findByText(LumtorError.generic.getMessage());
    // The failure leaves the profile as it was, so the check mark is still on the old option.
    expect(row('DIRECT_DEBIT').getByTestId('RadioButton.Checked')).toBeOnTheScreen();

    select('CARD');
    await row('CARD').findByTestId('RadioButton.Checked');
    expect(row('CARD').getByHintText('Selected')).toBeSelected();
    expect(requests('PUT')).toEqual([path, path]);
  });

  test('of two quick selections, the one that reaches the server last is shown', async () => {
    const { networkClient } = RepositoryProviderImpl.getInstance();
    // Bound before the spy is installed, so that `sendFirst` can still reach the real method.
    const put = networkClient.put.bind(networkClient);
    const response = new ReplaySubject<unknown>();
    let sendFirst = () => {};
    // Cancelling a request that is under way does not keep it from the server.
    const spy = jest.spyOn(networkClient, 'put').mockImplementation((path) => {
      spy.mockRestore();
      // The app gets `response` at once, but the request for CARD starts when the test calls this.
      // The spy has removed itself by then, so the selection of IDEAL goes straight to the server.
      sendFirst = () => put(path).subscribe(response);
      return response;
    });
    fireEvent.press(row('CARD').getByTestId(`${STORED}.RadioButton`));
    fireEvent.press(row('IDEAL').getByTestId(`${STORED}.RadioButton`));
    await row('IDEAL').findByTestId('RadioButton.Checked');
    // CARD now reaches the server after IDEAL has been stored and shown, so the server's last
    // state is CARD and the screen has to follow it.
    sendFirst();
    await row('CARD').findByTestId('RadioButton.Checked');
  });

  test('two quick deletions both take effect', async () => {
    // While this answer is held, the deletion of Apple Pay has to wait in the epic's queue. It
    // must be neither dropped nor allowed to cancel the first one.
    const first = holdResponse('delete', `${OPTIONS}/option-card`);
    await remove('IDEAL', 'No');
    await remove('CARD');
    await remove('APPLE_PAY');
    await first.release();

    // A deleted method is offered again under the available ones. The two DELETE paths below also
    // show that answering 'No' for iDEAL sent nothing.
    await screen.findByTestId('PaymentSettingsScreen.AvailablePaymentMethod.APPLE_PAY');
    expect(screen.queryByText('•••• 4242')).not.toBeOnTheScreen();
    expect(requests('DELETE')).toEqual([`${OPTIONS}/option-card`, `${OPTIONS}/option-apple-pay`]);
  });

  test('a failed deletion keeps the option', async () => {
    service.misbehave({ method: 'DELETE', path: `${OPTIONS}/*`, outcome: 'error', delay: 1000 });
    await remove('CARD');
    await dismissDialog();
    // Unchecked rather than loading: the failure has to take the id off the list of running
    // deletions, or the row would stay blocked.
    expect(row('CARD').getByTestId('RadioButton.Unchecked')).toBeOnTheScreen();
  });

  test('a deletion whose response was lost can be repeated', async () => {
    service.misbehave({ method: 'DELETE', path: `${OPTIONS}/*`, outcome: 'break' });
    await remove('CARD');
    await dismissDialog();
    // The first request may have removed the option although its answer was lost. Asking again
    // must then end like a success, without the error dialog.
    await remove('CARD');
    await expectTextGone('•••• 4242');
    expect(screen.queryByText('Oops...')).not.toBeOnTheScreen();
  });

  test('a deleted option does not return with an older profile', async () => {
    // A selection is followed by a read of the profile. Its answer is held here while the card is
    // deleted, so it still lists the card when it is released.
    const profile = holdResponse('get', 'payment-profile');
    fireEvent.press(row('IDEAL').getByTestId(`${STORED}.RadioButton`));
    await profile.waitUntilHeld();
    await remove('CARD');
    await expectTextGone('•••• 4242');
    await profile.release();
    await row('IDEAL').findByTestId('RadioButton.Checked');
    expect(screen.queryByText('•••• 4242')).not.toBeOnTheScreen();
  });

  test('a method without a form is stored at once and closes the screen', async () => {
    service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
    await addMethod('SOFORT');
    await dismissDialog();
    // Of the three presses, the first fails, the second stores the method and the third sends
    // nothing, hence two bodies below.
    await addMethod('SOFORT');
    await addMethod('SOFORT');
    await screen.findByText('4+');
    expect(bodiesOf(OPTIONS)).toEqual([{ payment_method: 'SOFORT' }, { payment_method: 'SOFORT' }]);
  });

  test('Save sends the bank that was chosen last, also after a failure', async () => {
    service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
    await addMethod('IDEAL');
    expect(screen.queryByText('Save')).not.toBeOnTheScreen();
    await pressText('Grachtenbank');
    await pressText('Polderbank');
    save();
    // Pressed after Save, so it must not take: the repeated request still names POLD, the bank
    // that was chosen when Save was first pressed.
    await pressText('Molen Spaarbank');
    await dismissDialog();
    save();

    await screen.findByText('Add payment method');
    const body = { payment_method: 'IDEAL', selected_bank_id: 'POLD' };
    expect(bodiesOf(OPTIONS)).toEqual([body, body]);
  });

  test('a form can be opened again after going back', async () => {
    // The second round picks the same method again. It opens the form because leaving the settings
    // resets their state; without that, the screen would see no change.
    for (const _ of [1, 2]) {
      await addMethod('MAESTRO');
      await screen.findByText('Molen Spaarbank');
      fireEvent.press(screen.getByLabelText('Back'));
      await screen.findByText('Add payment method');
    }
    expect(bodiesOf(OPTIONS)).toEqual([]);
  });
});

test('an order is not paid before the method chosen for it is stored', async () => {
  await open();
  const choice = holdResponse('put', 'payment-profile/preferred-payment-option/option-card');
  await pressId('Checkout.Details.SelectedPaymentMethod');
  await screen.findByText('Add payment method');
  fireEvent.press(row('CARD').getByTestId(`${STORED}.RadioButton`));
  await pressId('PaymentSettingsScreen.SaveButton');
  // Makes sure that the selection is under way before Pay is pressed; otherwise the payment could
  // start first and the test would prove nothing.
  await choice.waitUntilHeld();
  pressPay();
  await choice.release();
  await screen.findByText('•••• 4242');
  // The first press came before the customer could see the card as the chosen method, so it must
  // not charge. The second press does.
  expect(ledger()).toEqual([]);

  pressPay();
  await waitFor(() => expect(finalEvents()).toHaveLength(1));
  expect(getLedger(service)).toMatchObject([{ option: { paymentMethod: 'CARD' } }]);
});

test('an order is not paid before a new method is stored', async () => {
  await open();
  const creation = holdResponse('post', OPTIONS);
  await pressId('Checkout.Details.SelectedPaymentMethod');
  await addMethod('SOFORT');
  await creation.waitUntilHeld();
  await pressId('Generic.Action.CloseScreen');
  pressPay();
  await creation.release();
  // The button can be used again once the method is stored, but the earlier press has not started
  // a payment by itself.
  await waitFor(() => expect(screen.getByTestId('Checkout.Details.CheckoutButton')).toBeEnabled());
  expect(bodiesOf(paths.initiate)).toEqual([]);
});

test('a change that the server never answers does not hold the next launch up', async () => {
  const root = await open();
  service.misbehave({
    method: 'PUT',
    path: 'payment-profile/preferred-payment-option/option-card',
    outcome: 'silence',
  });
  await pressId('Checkout.Details.SelectedPaymentMethod');
  await screen.findByText('Add payment method');
  fireEvent.press(row('CARD').getByTestId(`${STORED}.RadioButton`));
  await pressId('Generic.Action.CloseScreen');
  // Ends the first run with its PUT still unanswered. The service has stored the choice all the
  // same, so the next launch shows the card and can charge it.
  root.unmount();

  launch();
  await screen.findByText('•••• 4242');
  pressPay();
  await waitFor(() => expect(finalEvents()).toHaveLength(1));
  expect(getLedger(service)).toMatchObject([{ option: { paymentMethod: 'CARD' } }]);
});

test('a screen reader hears at each press what a direct debit lacks', async () => {
  await openSettings();
  await addMethod('DIRECT_DEBIT');
  const iban = await screen.findByTestId('DirectDebitFormScreen.IBAN');
  await expectSaveToAnnounce('Enter your IBAN here');
  // The same message a second time: an announcement made just when the text changes would stay
  // silent here.
  await expectSaveToAnnounce('Enter your IBAN here');
  fireEvent.changeText(iban, 'NL91ABNA0417164300');
  await expectSaveToAnnounce('I agree to pay via direct debit.');
});

/**
 * For selections that are expected to fail: it returns once the error message is shown.
 */
const selectCard = async () => {
  fireEvent.press(row('CARD').getByTestId(`${STORED}.RadioButton`));
  await screen.findByText(LumtorError.generic.getMessage());
};
/**
 * Fills in the whole direct debit form, including the agreement, so that Save submits instead of
 * announcing what is missing. It expects the submission to fail and then goes back to the
 * settings.
 */
const addAccount = async () => {
  await addMethod('DIRECT_DEBIT');
  fireEvent.changeText(
    await screen.findByTestId('DirectDebitFormScreen.IBAN'),
    'NL91ABNA0417164300',
  );
  fireEvent.press(screen.getByRole('checkbox'));
  save();
  await dismissDialog();
  await pressId('Generic.Action.Back');
};

describe('after a lost response, the customer sees the method before it is charged:', () => {
  const lose = (method: Fault['method'], path: string) =>
    service.misbehave({ method, path, outcome: 'break' });

  // The columns are the request whose answer is lost, the method that is preferred at the start,
  // the change to make and the account that must be shown in the end. In the second row the
  // selection itself succeeds, but the read of the profile after it is lost.
  test.each([
    [
      'a selection',
      'PUT',
      'payment-profile/preferred-payment-option/option-card',
      'DIRECT_DEBIT',
      selectCard,
      /4242/,
    ],
    ['its profile', 'GET', 'payment-profile', 'DIRECT_DEBIT', selectCard, /4242/],
    ['a new account', 'POST', OPTIONS, 'CARD', addAccount, /ABNA/],
  ] as const)('%s', async (_, verb, path, method, change, account) => {
    await open({ method });
    await pressId('Checkout.Details.SelectedPaymentMethod');
    await screen.findByText('Add payment method');
    // Set up after the settings have opened, so that the requests made on the way there do not use
    // the fault up.
    lose(verb, path);
    await change();
    await pressId('Generic.Action.CloseScreen');
    await findId('Checkout.Details.CheckoutButton');
    expect(screen.queryByText(account)).not.toBeOnTheScreen();

    // The read that Pay starts is lost as well, which brings up 'Check again'. Nothing may be
    // initiated until that shows the account; the next press then charges it.
    lose('GET', 'payment-profile');
    pressPay();
    await pressText('Check again');
    await screen.findByText(account);
    expect(bodiesOf(paths.initiate)).toEqual([]);

    pressPay();
    await waitFor(() => expect(finalEvents()).toHaveLength(1));
    expect(getLedger(service)).toMatchObject([
      { option: { account: expect.stringMatching(account) } },
    ]);
  });
});

describe('a form that was already open when Pay was pressed', () => {
  const openAndPay = async (openForm: () => Promise<unknown>) => {
    await open();
    const initiation = holdResponse('post', paths.initiate);
    // Looked up before the form opens, so that the press below goes to the checkout's button even
    // while the form is in front.
    const payButton = screen.getByTestId('Checkout.Details.CheckoutButton');
    await openForm();
    fireEvent.press(payButton);
    await initiation.waitUntilHeld();
    return initiation;
  };

  test('cannot change the method', async () => {
    // The initiation stays held during all attempts, so they run against a payment under way. Each
    // must end in an error without a request being sent, and the payment still completes after the
    // release.
    const initiation = await openAndPay(() => pressId('Checkout.Details.SelectedPaymentMethod'));
    await screen.findByText('Add payment method');
    await selectCard();
    await remove('DIRECT_DEBIT');
    await dismissDialog();
    await addMethod('SOFORT');
    await dismissDialog();
    await addAccount();
    await addMethod('CARD');
    await findId('VaultField.cvc');
    typeCard('5555555555554444');
    save();
    await dismissDialog();
    expect([...requests('PUT'), ...requests('DELETE'), ...bodiesOf(OPTIONS)]).toEqual([]);

    await initiation.release();
    await waitFor(() => expect(finalEvents()).toHaveLength(1));
  });

  test('cannot change the total', async () => {
    await openAndPay(() => pressText('Redeem it here'));
    fireEvent.changeText(await screen.findByLabelText('Your code'), 'WELCOME');
    save();
    await dismissDialog();
    expect(bodiesOf(paths.coupon)).toEqual([]);
  });
});

describe('the checkout’s banner', () => {
  test('sets Maestro up at the bank of the preferred iDEAL option', async () => {
    await open({ method: 'IDEAL' });
    service.misbehave({ method: 'POST', path: OPTIONS, outcome: 'error' });
    await pressText('Check out faster with Maestro');
    await pressText('Set up debit card');
    await dismissDialog();
    await pressText('Set up debit card');
    await waitFor(() =>
      expect(screen.getByTestId('Checkout.Details.SelectedPaymentMethod')).toHaveTextContent(
        'Maestro',
      ),
    );
    // The bank is taken from the preferred iDEAL option without asking the customer, and the
    // repeated attempt after the failure sends the same body.
    const body = { payment_method: 'MAESTRO', selected_bank_id: 'DUIN' };
    expect(bodiesOf(OPTIONS)).toEqual([body, body]);
  });

  test('leads to the direct debit form', async () => {
    await open({ method: null });
    await pressText('Pay after delivery with direct debit');
    await pressText('Set up direct debit');
    await screen.findByTestId('DirectDebitFormScreen.IBAN');
  });
});
