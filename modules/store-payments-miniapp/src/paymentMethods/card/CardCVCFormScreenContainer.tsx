/*
 * Connects the CVC form to the store. The screen gets the slice's state together with the
 * preferred payment option, which is the card to confirm, and the available card method with the
 * vault's settings. Submitting dispatches `updatePaymentOption`, which starts the update and then
 * the payment.
 */
import { connect } from 'react-redux';
import {
  selectAvailableCardPaymentMethod,
  selectPreferredPaymentOption,
} from '../../paymentProfile/paymentProfileSelectors';
import { selectIsPaymentSecureMessageEnabled } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { CardCVCFormScreen } from './CardCVCFormScreen';
import { cardCVCFormSlice } from './cardCVCForm';

const { handleFieldValidation, reset, updatePaymentOption } = cardCVCFormSlice.actions;

export const CardCVCFormScreenContainer = connect(
  (state: RootState) => ({
    ...state.cardCVCForm,
    availablePaymentMethod: selectAvailableCardPaymentMethod(state),
    isPaymentSecureMessageEnabled: selectIsPaymentSecureMessageEnabled(state),
    paymentOption: selectPreferredPaymentOption(state),
  }),
  { onFieldValidation: handleFieldValidation, onReset: reset, onSubmit: updatePaymentOption },
)(CardCVCFormScreen);
