import { type FeatureFlag, isFeatureEnabled } from 'lumtor-store-core';
import type { RootState } from '../store';

export const selectUser = (state: RootState) => state.shared.user;

export const selectDebtPaymentInitiation = (state: RootState) => state.shared.debtPaymentInitiation;

const flag = (name: FeatureFlag) => (state: RootState) =>
  isFeatureEnabled(selectUser(state)?.featureToggles ?? [], name);

export const selectIsCheckoutPaymentLoadingEnabled = flag('CHECKOUT_PAYMENT_LOADING');
export const selectIsExtendedAddressSpecificationEnabled = flag('EXTENDED_ADDRESS_SPECIFICATION');
export const selectIsFirstCheckoutAutomationEnabled = flag('AUTOMATED_FIRST_CHECKOUT');
export const selectIsInappBrowserEnabled = flag('CHECKOUT_INAPP_BROWSER');
export const selectIsPaymentIconGlareEnabled = flag('PAYMENT_ICON_GLARE');
export const selectIsPaymentSecureMessageEnabled = flag('PAYMENT_SECURE_MESSAGE');
export const selectIsSaldoInWalletEnabled = flag('WALLET_PAGE_SALDO_BALANCE_COMPONENT');
export const selectIsWalletDebtsEnabled = flag('WALLET_DEBTS');
