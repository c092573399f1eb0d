/*
 * Connects the coupon form to its slice and prefills it with the checkout's coupon code. The
 * parent still has to pass `onValidCouponCode` and `onNavigationSetOptionsRequest`.
 */
import { connect } from 'react-redux';
import type { RootState } from '../../store';
import { selectCouponCode } from '../state/checkoutSelectors';
import { CouponFormScreen } from './CouponFormScreen';
import { couponFormSlice, selectCouponSubmission } from './couponForm';

export const CouponFormScreenContainer = connect(
  (state: RootState) => ({
    couponSubmission: selectCouponSubmission(state),
    initialCouponCode: selectCouponCode(state),
  }),
  { onReset: couponFormSlice.actions.reset, onSubmit: couponFormSlice.actions.submitCoupon },
)(CouponFormScreen);
