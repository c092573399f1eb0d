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
  /** Outlives a reset, since the response still changes the order's total. */
  isRequestPending: boolean;
}

const initialState: CouponFormState = {
  couponSubmission: { state: 'default' },
  isRequestPending: false,
};

/** The form may have been closed or edited in the meantime. */
const finish = (state: CouponFormState, couponSubmission: RemoteData<Coupon>) => {
  state.isRequestPending = false;
  if (state.couponSubmission.state === 'pending') state.couponSubmission = couponSubmission;
};

export const couponFormSlice = createSlice({
  name: 'couponForm',
  initialState,
  reducers: {
    reset: ({ isRequestPending }) => ({ ...initialState, isRequestPending }),
    submitCoupon: (_, _code: PayloadAction<string>): CouponFormState => ({
      couponSubmission: { state: 'pending' },
      isRequestPending: true,
    }),
    submitCouponSuccess(state, { payload }: PayloadAction<Coupon>) {
      finish(state, { state: 'success', value: payload });
    },
    submitCouponFailure(state) {
      finish(state, { state: 'error' });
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
