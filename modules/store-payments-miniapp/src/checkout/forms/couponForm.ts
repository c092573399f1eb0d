/*
 * Holds the state of one coupon submission and sends the code to the server. `submitCoupon` sets
 * the state to pending and starts the epic, whose result comes back as a success or failure
 * action. A success also replaces the checkout in the shared state, so the overview and the form
 * work from the same response.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter } from 'rxjs';
import type { RemoteData } from '../../RemoteData';
import { setCheckout } from '../../shared/sharedSlice';
import type { AppEpic, RootState } from '../../store';
import type { Coupon } from '../repository/checkoutSchemas';
import { unlessPaying, untilOver } from '../state/epicOperators';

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
    // Drops the previous result at once. The code itself is not stored; the epic takes it from the
    // action.
    submitCoupon: (_, _code: PayloadAction<string>): CouponFormState => ({
      couponSubmission: { state: 'pending' },
    }),
    submitCouponSuccess: (_, { payload }: PayloadAction<Coupon>): CouponFormState => ({
      couponSubmission: { state: 'success', value: payload },
    }),
    submitCouponFailure: (): CouponFormState => ({ couponSubmission: { state: 'error' } }),
  },
});

const { reset, submitCoupon, submitCouponFailure, submitCouponSuccess } = couponFormSlice.actions;

export const selectCouponSubmission = (state: RootState) => state.couponForm.couponSubmission;

export const couponSubmissionEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(submitCoupon.match),
    submitMap(
      couponFormSlice,
      ({ payload: code }) =>
        repositoryProvider.checkoutRepository.setCouponCode(code).pipe(
          unlessPaying(state$),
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
      action$.pipe(filter(reset.match)),
    ),
  );
