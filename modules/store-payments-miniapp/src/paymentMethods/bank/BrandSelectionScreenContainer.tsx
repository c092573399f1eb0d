/*
 * Connects the brand selection screen to the store. It spreads the brandSelection state into the
 * props, adds the brands for the route's method, and binds the slice's actions to onSubmit and
 * onReset. The remaining props reach the screen unchanged.
 */
import { connect } from 'react-redux';
import { PaymentMethod } from '../../paymentProfile/PaymentProfile';
import {
  selectBrands,
  selectIdealBrands,
  selectMaestroBrands,
} from '../../paymentProfile/paymentProfileSelectors';
import type { RootState } from '../../store';
import { brandSelectionSlice } from '../optionCreation';
import { BrandSelectionScreen } from './BrandSelectionScreen';

/**
 * Any method other than iDEAL and Maestro is treated like a missing one.
 */
const selectBrandsOf = (state: RootState, paymentMethod?: PaymentMethod) => {
  if (paymentMethod === PaymentMethod.Ideal) return selectIdealBrands(state);
  return paymentMethod === PaymentMethod.Maestro ? selectMaestroBrands(state) : selectBrands(state);
};

const { createPaymentOption, reset } = brandSelectionSlice.actions;

export const BrandSelectionScreenContainer = connect(
  (state: RootState, { paymentMethod }: { paymentMethod?: PaymentMethod }) => ({
    ...state.brandSelection,
    brands: selectBrandsOf(state, paymentMethod),
  }),
  { onReset: reset, onSubmit: createPaymentOption },
)(BrandSelectionScreen);
