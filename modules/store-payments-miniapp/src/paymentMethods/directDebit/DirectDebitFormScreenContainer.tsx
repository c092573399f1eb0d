/*
 * Connects the direct debit form to the store: the slice's request state and the secure-message
 * flag become props, and submitting or resetting the form dispatches the slice's actions.
 */
import { connect } from 'react-redux';
import { selectIsPaymentSecureMessageEnabled } from '../../shared/sharedSelectors';
import type { RootState } from '../../store';
import { directDebitFormSlice } from '../optionCreation';
import { DirectDebitFormScreen } from './DirectDebitFormScreen';

const { createPaymentOption, reset } = directDebitFormSlice.actions;

export const DirectDebitFormScreenContainer = connect(
  (state: RootState) => ({
    ...state.directDebitForm,
    isPaymentSecureMessageEnabled: selectIsPaymentSecureMessageEnabled(state),
  }),
  { onReset: reset, onSubmit: createPaymentOption },
)(DirectDebitFormScreen);
