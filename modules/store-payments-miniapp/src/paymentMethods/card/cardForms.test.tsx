/*
 * Drives the card form and the repeated entry of the CVC through rendered screens, against a test
 * service that picks its denial by card number or CVC. The tests type into the vault fields, press
 * Save or the pay button, and then compare the error ids on screen, the request bodies the service
 * received, the accessibility announcements and the ledger of charges. Counting bodies and charges
 * is how they show that a press sent nothing or that a payment happened once.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { holdResponse, pressText } from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { pressPay, TIP } from '../../checkout/testing/checkoutHarness';
import {
  dismissDialog,
  expectSaveToAnnounce,
  OPTIONS,
  save,
  setUpWalletTests,
  typeCard,
  typeInVault,
} from '../../wallet/testing/walletHarness';

const { bodiesOf, finalEvents, ledger, open, openSettings, service } = setUpWalletTests();

const errorId = (name: string) => `Checkout.ExtendedCheckout.PaymentMethodCard.${name}`;

/**
 * Reduces each test id to its last part, so an id ending in PaymentMethodCard.InvalidCVC gives
 * InvalidCVC. The list follows the order on screen, which the comparisons check too.
 */
const shownErrors = () =>
  screen.queryAllByTestId(/PaymentMethodCard\./).map(({ props }) => props.testID.split('.').at(-1));

describe('the card form', () => {
  beforeEach(() => openSettings('CARD'));

  // The second round has a wrong check digit (the valid number ends in 4444), a month in the past
  // and four CVC digits where this kind of card has three. The single body at the end shows that
  // the first two presses sent nothing.
  test('sends nothing until every field is valid, then stores the card', async () => {
    save();
    expect(shownErrors()).toEqual(['EmptyCardNumber', 'EmptyExpiryDate', 'EmptyCVC']);
    typeInVault('cardNumber', '5555555555554445');
    typeInVault('expDate', '0120');
    typeInVault('cvc', '1234');
    save();
    expect(shownErrors()).toEqual(['InvalidCardNumber', 'InvalidExpiryDate', 'InvalidCVC']);

    typeCard('5555555555554444');
    save();
    await screen.findByText('•••• 4444');
    const token = expect.stringMatching(/^token-/);
    expect(bodiesOf(OPTIONS)).toEqual([
      {
        payment_method: 'CARD',
        tokenized_number: token,
        expiration_date: token,
        tokenized_cvc: token,
      },
    ]);
  });

  // Each denial must appear as exactly one error on the form, without the general dialog on top of
  // it.
  test.each([
    ['4000000000000010', '737', 'InvalidCardNumber'],
    ['4000000000000028', '737', 'InvalidCardNumber'],
    ['4000000000000036', '737', 'InvalidExpiryDate'],
    ['4242424242424242', '000', 'InvalidCVC'],
    ['4242424242424242', '001', 'InvalidCVC'],
    ['4000000000000044', '737', 'InvalidCardDetails'],
  ])('shows the denial of %s with CVC %s as %s', async (number, cvc, error) => {
    typeCard(number, cvc);
    save();
    await screen.findByTestId(errorId(error));
    expect(shownErrors()).toEqual([error]);
    expect(screen.queryByText('Oops...')).not.toBeOnTheScreen();
  });

  // The second attempt presses Save again with nothing retyped. The number of bodies must equal
  // the attempt, so each press sends a request and each denial opens the dialog anew.
  test.each([
    ['6011111111111117', 'Card not supported'],
    ['4000000000000051', 'Oops...'],
  ])('shows a dialog every time that %s is denied', async (number, title) => {
    typeCard(number);
    for (const attempt of [1, 2]) {
      save();
      await dismissDialog(title);
      expect(bodiesOf(OPTIONS)).toHaveLength(attempt);
    }
  });

  test('a denied field blocks Save until its second change', async () => {
    typeCard('4000000000000028');
    save();
    await screen.findByTestId(errorId('InvalidCardNumber'));

    const input = screen.getByTestId('VaultField.cardNumber');
    // Focus alone neither removes the denial nor lets Save send. The final count of 2 proves it:
    // one body for the denied number and one for 4111111111111111.
    fireEvent(input, 'focus');
    save();
    expect(shownErrors()).toEqual(['InvalidCardNumber']);
    fireEvent.changeText(input, '4111111111111111');
    expect(shownErrors()).toEqual([]);

    save();
    await screen.findByText('•••• 1111');
    expect(bodiesOf(OPTIONS)).toHaveLength(2);
  });

  test('another card number clears the denial of the expiry date, but tapping the fields does not', async () => {
    typeCard('4000000000000036');
    save();
    await screen.findByTestId(errorId('InvalidExpiryDate'));
    // Visits both fields twice without changing any text, so a handler that took focus or blur for
    // an edit would wrongly clear the denial.
    for (const field of ['expDate', 'cardNumber', 'expDate', 'cardNumber']) {
      fireEvent(screen.getByTestId(`VaultField.${field}`), 'focus');
      fireEvent(screen.getByTestId(`VaultField.${field}`), 'blur');
    }
    expect(shownErrors()).toEqual(['InvalidExpiryDate']);

    // The error sits on the expiry date, yet a new card number removes it, since the denial was
    // about the combination that was sent.
    typeInVault('cardNumber', '4242424242424242');
    expect(shownErrors()).toEqual([]);
    save();
    await screen.findByText('•••• 4242');
  });
});

describe('each press of Save announces', () => {
  beforeEach(() => openSettings('CARD'));

  test('the first invalid field', async () => {
    // The same message is expected twice because nothing changes between the presses, and an
    // announcement tied to a change of state would stay silent the second time.
    await expectSaveToAnnounce('Enter your card number here');
    await expectSaveToAnnounce('Enter your card number here');
    typeInVault('cardNumber', '5555555555554444');
    await expectSaveToAnnounce('Enter the expiry date here');
  });

  test('a field that the server denied', async () => {
    typeCard('4242424242424242', '000');
    save();
    // The text under the field is what the next press has to announce.
    const { children } = await screen.findByTestId(errorId('InvalidCVC'));
    await expectSaveToAnnounce(String(children));
  });

  test('that the server denied the card again', async () => {
    const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
    typeCard('4000000000000044');
    for (const _attempt of [1, 2]) {
      // Without this, the call counted for the first press would satisfy the second wait at once.
      announce.mockClear();
      save();
      await waitFor(() => expect(announce).toHaveBeenCalledTimes(1));
    }
  });
});

describe('entering the CVC again', () => {
  // Opens a checkout whose payment is denied for an expired CVC, so that pressing pay leads to the
  // CVC field instead of a finished order.
  const askForCVC = async (properties?: object) => {
    await open({ method: 'CARD', denial: 'EXPIRED_CVC' }, properties);
    pressPay();
    await screen.findByTestId('VaultField.cvc');
  };
  const confirm = (cvc: string) => {
    typeInVault('cvc', cvc);
    return pressText('Confirm and pay');
  };
  // Expects one final event and one charge, so an earlier denied attempt must not have added to
  // the ledger.
  const expectPaid = async (event: string) => {
    await waitFor(() => expect(finalEvents().map(({ name }) => name)).toEqual([event]));
    expect(ledger()).toEqual(['charge']);
  };

  test.each([
    ['the basket', undefined, 'onCheckoutSuccess'],
    ['a tip', TIP, 'checkoutSuccess'],
  ])('pays %s, after a denied CVC', async (_, properties, event) => {
    await askForCVC(properties);
    await confirm('000');
    await screen.findByTestId(errorId('InvalidCVC'));
    await confirm('737');
    await expectPaid(event);

    // The new CVC goes to the stored option's own path, not to the path that creates an option.
    // The search runs from the end because the denied CVC was sent there before.
    expect(service.received().findLast(({ path }) => path.startsWith(OPTIONS))).toMatchObject({
      method: 'POST',
      path: `${OPTIONS}/option-card`,
      body: { payment_method: 'CARD', tokenized_cvc: expect.stringMatching(/^token-/) },
    });
  });

  test('pays nothing if the form is closed before the CVC is stored', async () => {
    await askForCVC();
    // The hold has to be in place before Confirm is pressed. The form is then closed while the
    // profile is still awaited, and the late response must not start a charge.
    const profile = holdResponse('get', 'payment-profile');
    await confirm('737');
    await profile.waitUntilHeld();
    fireEvent.press(screen.getByTestId('Generic.Action.CloseScreen'));
    const button = await screen.findByTestId('Checkout.Details.CheckoutButton');
    await profile.release();
    expect(button).toBeEnabled();
    expect(ledger()).toEqual([]);
  });

  // This form has no field for the number or the expiry date, so these denials have nowhere to be
  // shown but a dialog.
  test.each([
    ['number', '002'],
    ['expiry date', '003'],
  ])('a denial of the %s shows a dialog and leaves the button working', async (_, cvc) => {
    await askForCVC();
    await confirm(cvc);
    await dismissDialog();
    expect(shownErrors()).toEqual([]);
    await confirm('737');
    await expectPaid('onCheckoutSuccess');
  });
});
