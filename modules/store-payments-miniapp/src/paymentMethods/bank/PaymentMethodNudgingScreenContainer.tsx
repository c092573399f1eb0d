/*
 * Connects the nudging screen to the store: it receives the whole `paymentMethodNudging` state
 * plus the preferred Maestro brand, and its two callbacks dispatch the slice's
 * `createMaestroPaymentOption` and `reset`.
 */
import { connect } from 'react-redux';
import { selectPreferredMaestroBrand } from '../../paymentProfile/paymentProfileSelectors';
import type { RootState } from '../../store';
import { paymentMethodNudgingSlice } from '../optionCreation';
import { PaymentMethodNudgingScreen } from './PaymentMethodNudgingScreen';

const { createMaestroPaymentOption, reset } = paymentMethodNudgingSlice.actions;

export const PaymentMethodNudgingScreenContainer = connect(
  (state: RootState) => ({
    ...state.paymentMethodNudging,
    preferredMaestroBrand: selectPreferredMaestroBrand(state),
  }),
  { onCreateMaestroPaymentOptionPress: createMaestroPaymentOption, onReset: reset },
)(PaymentMethodNudgingScreen);
