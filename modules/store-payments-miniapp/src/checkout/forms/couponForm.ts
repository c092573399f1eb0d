import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { mapResult } from 'lumtor-store-app-kit';
import { filter, switchMap } from 'rxjs';
import type { RemoteData } from '../../RemoteData';
import { setCheckout } from '../../shared/sharedSlice';
import type { AppEpic, RootState } from '../../store';
import type { Coupon } from '../repository/checkoutSchemas';
import { untilOver } from '../state/epicOperators';

interface CouponFormState {
  /** An unknown code is a success too, with `valid` false. */
  couponSubmission: RemoteData<Coupon>;
}

const initialState: CouponFormState = { couponSubmission: { state: 'default' } };

export const couponFormSlice = createSlice({
  name: 'couponForm',
  initialState,
  reducers: {
    reset: () => initialState,
    submitCoupon(state, _code: PayloadAction<string>) {
      state.couponSubmission = { state: 'pending' };
    },
    submitCouponSuccess(state, { payload }: PayloadAction<Coupon>) {
      state.couponSubmission = { state: 'success', value: payload };
    },
    submitCouponFailure(state) {
      state.couponSubmission = { state: 'error' };
    },
  },
});

const { submitCoupon, submitCouponFailure, submitCouponSuccess } = couponFormSlice.actions;

export const selectCouponSubmission = (state: RootState) => state.couponForm.couponSubmission;

export const couponSubmissionEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(submitCoupon.match),
    switchMap(({ payload: code }) =>
      repositoryProvider.checkoutRepository.setCouponCode(code).pipe(
        mapResult(
          (checkout) =>
            checkout.couponCode
              ? [submitCouponSuccess(checkout.couponCode), setCheckout(checkout)]
              : submitCouponFailure(),
          () => submitCouponFailure(),
        ),
        // A late response would cache this order over the next launch's.
        untilOver(state$),
      ),
    ),
  );
