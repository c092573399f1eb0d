/*
 * Connects the settings screen to the store: the settings slice supplies the progress of changes,
 * selectors supply the profile data, and callbacks dispatch the slice's actions.
 */
import { connect } from 'react-redux';
import {
  selectAvailablePaymentMethods,
  selectIdealBrands,
  selectPaymentMethodZML,
  selectPreferredPaymentOptionId,
  selectStoredPaymentOptions,
} from '../../paymentProfile/paymentProfileSelectors';
import type { RootState } from '../../store';
import { PaymentSettingsScreen } from './PaymentSettingsScreen';
import { paymentSettingsSlice } from './paymentSettingsSlice';

const { createPaymentOption, deletePaymentOption, reset, selectPaymentOption } =
  paymentSettingsSlice.actions;

/**
 * Given as an object, the action creators are bound to dispatch once. The screen relies on
 * `onReset` staying the same function, as a new one would trigger its reset.
 */
export const PaymentSettingsScreenContainer = connect(
  (state: RootState) => ({
    ...state.paymentSettings,
    availablePaymentMethods: selectAvailablePaymentMethods(state),
    idealBrands: selectIdealBrands(state),
    paymentMethodZML: selectPaymentMethodZML(state),
    preferredPaymentOptionId: selectPreferredPaymentOptionId(state),
    storedPaymentOptions: selectStoredPaymentOptions(state),
  }),
  {
    onCreatePaymentOption: createPaymentOption,
    onDeletePaymentOptionPress: deletePaymentOption,
    onReset: reset,
    onStoredPaymentOptionPress: selectPaymentOption,
  },
)(PaymentSettingsScreen);
