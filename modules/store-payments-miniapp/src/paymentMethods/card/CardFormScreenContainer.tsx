/*
 * Connects the card form to the store. The slice's state is spread into the props, so a field
 * added to it reaches the screen by itself. `onSubmit` dispatches `createPaymentOption`, while the
 * method and the secure message flag come from selectors.
 */
import { connect } from 'react-redux';
import { selectAvailableCardPaymentMethod } from '../../paymentProfile/paymentProfileSelectors';
import { selectIsPaymentSecureMessageEnabled } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { CardFormScreen } from './CardFormScreen';
import { cardFormSlice } from './cardForm';

const { createPaymentOption, handleFieldValidation, reset } = cardFormSlice.actions;

export const CardFormScreenContainer = connect(
  (state: RootState) => ({
    ...state.cardForm,
    availablePaymentMethod: selectAvailableCardPaymentMethod(state),
    isPaymentSecureMessageEnabled: selectIsPaymentSecureMessageEnabled(state),
  }),
  { onFieldValidation: handleFieldValidation, onReset: reset, onSubmit: createPaymentOption },
)(CardFormScreen);
