import type { Action } from '@reduxjs/toolkit';
import { brandSelectionSlice, directDebitFormSlice } from '../../paymentMethods/optionCreation';
import { paymentSettingsSlice } from '../../paymentMethods/settings/paymentSettingsSlice';
import { PaymentMethod } from '../../paymentProfile/PaymentProfile';
import {
  selectAvailablePaymentMethods,
  selectStoredPaymentOptions,
} from '../../paymentProfile/paymentProfileSelectors';
import type { RootState } from '../../store';
import { couponFormSlice } from '../forms/couponForm';

const coupon = couponFormSlice.actions;
const settings = paymentSettingsSlice.actions;
const bank = brandSelectionSlice.actions;
const account = directDebitFormSlice.actions;

/** What the checkout's forms dispatch to change the total or the method, and when they are left. */
export const getOrderChanges = (state: RootState): [submit: Action, leave: Action][] => {
  const coupons = state.shared.checkout ? ['WELCOME', 'FRESH10', 'unknown'] : [];
  const ids = selectStoredPaymentOptions(state)?.map(({ id }) => id) ?? [];
  const sofort = selectAvailablePaymentMethods(state)?.filter(
    ({ paymentMethod }) => paymentMethod === PaymentMethod.Sofort,
  );
  const inSettings = [
    ...ids.map((id) => settings.selectPaymentOption(id)),
    ...ids.slice(0, 1).map((id) => settings.deletePaymentOption(id)),
    ...(sofort ?? []).map((method) => settings.createPaymentOption(method)),
  ];
  const newBank = { paymentMethod: PaymentMethod.Ideal, selectedBankId: 'POLD' };
  const newAccount = {
    paymentMethod: PaymentMethod.DirectDebit,
    iban: 'NL91ABNA0417164300',
    directDebitAgreed: true,
  };
  return [
    ...coupons.map((code): [Action, Action] => [coupon.submitCoupon(code), coupon.reset()]),
    ...inSettings.map((submit): [Action, Action] => [submit, settings.reset()]),
    [bank.createPaymentOption(newBank), bank.reset()],
    [account.createPaymentOption(newAccount), account.reset()],
  ];
};
