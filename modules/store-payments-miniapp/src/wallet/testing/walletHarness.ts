import { fireEvent, screen } from '@testing-library/react-native';
import { expectTextGone, pressId, waitForNextAnnouncement } from 'lumtor-store-testing';
import { AccessibilityInfo } from 'react-native';
import { setUpCheckoutTests } from '../../checkout/testing/checkoutHarness';

export const OPTIONS = 'payment-profile/payment-options';

export const dismissDialog = async (title = 'Oops...') => {
  await screen.findByText(title);
  fireEvent.press(screen.getByText('Okay'));
  await expectTextGone(title);
};

export const addMethod = (method: string) =>
  pressId(`PaymentSettingsScreen.AvailablePaymentMethod.${method}`);

export const save = () => fireEvent.press(screen.getByText('Save'));

/** Presses Save, and expects the screen reader to say only `message`. */
export const expectSaveToAnnounce = async (message: string) => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  await waitForNextAnnouncement();
  announce.mockClear();
  save();
  expect(announce.mock.calls.map(([text]) => text)).toEqual([message]);
};

export const typeInVault = (field: 'cardNumber' | 'cvc' | 'expDate', text: string) => {
  const input = screen.getByTestId(`VaultField.${field}`);
  fireEvent(input, 'focus');
  fireEvent.changeText(input, text);
  fireEvent(input, 'blur');
};

export const typeCard = (number: string, cvc = '737') => {
  typeInVault('cardNumber', number);
  typeInVault('expDate', `12${String(new Date().getFullYear() + 2).slice(2)}`);
  typeInVault('cvc', cvc);
};

/** The checkout's harness, with ways into the wallet. Call it at the top of a suite. */
export const setUpWalletTests = () => {
  const harness = setUpCheckoutTests();

  const launchWallet = (properties?: object) =>
    harness.launch({ state: 'WALLET_START', ...properties });

  /** Resolves once the debts show, which come last. */
  const openWallet = async (properties?: object) => {
    const root = launchWallet(properties);
    await screen.findByText('Still to pay');
    return root;
  };

  return {
    ...harness,
    launchWallet,
    openWallet,

    /** Opens the payment settings, and from there the form of `method`. */
    async openSettings(method?: string) {
      const root = await openWallet();
      await pressId('Wallet.PaymentMethods');
      await screen.findByText('Add payment method');
      if (method) await addMethod(method);
      return root;
    },
  };
};
