/*
 * Keeps the state of the CVC form and runs its request. `updatePaymentOption` sets the state to
 * pending and makes an epic update the stored option. On success the new payment profile is stored
 * first, then the success action leads a second epic to start the payment. On failure the error is
 * sorted into a denial of the CVC or a generic error. `reset` restores the initial state and also
 * tells the running update that the form is closed.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { combineEpics, mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter, map } from 'rxjs';
import { pay } from '../../checkout/state/checkoutOverviewSlice';
import type { AppInput } from '../../launchProperties';
import { PaymentMethod, type StoredPaymentOption } from '../../paymentProfile/PaymentProfile';
import type { RemoteData } from '../../RemoteData';
import { setPaymentProfile } from '../../shared/sharedSlice';
import type { AppEpic } from '../../store';
import {
  type FieldErrors,
  getValidationPayload,
  getVaultErrorBody,
  isBackendValidationError,
} from './enrollmentErrors';

export interface CardCVCFormState {
  paymentOptionUpdateState: RemoteData;
  /**
   * The server's denials by field. An entry with an empty list means there is none.
   */
  vgsFormSubmissionState: FieldErrors;
  genericErrorState: boolean;
}

export interface CVCUpdate {
  paymentOption: StoredPaymentOption;
  appInput: AppInput;
}

const initialState: CardCVCFormState = {
  paymentOptionUpdateState: { state: 'default' },
  vgsFormSubmissionState: { cvc: { validationErrors: [] } },
  genericErrorState: false,
};

export const cardCVCFormSlice = createSlice({
  name: 'cardCVCForm',
  initialState,
  reducers: {
    // The reducer ignores the payload; it is there for the epic that listens to the same action.
    updatePaymentOption(state, _: PayloadAction<CVCUpdate>) {
      state.paymentOptionUpdateState = { state: 'pending' };
    },
    // Carries `appInput` on to the payment, since the state doesn't keep it.
    updatePaymentOptionSuccess(state, _: PayloadAction<AppInput>) {
      state.paymentOptionUpdateState = { state: 'success' };
    },
    updatePaymentOptionFailure(state) {
      state.paymentOptionUpdateState = { state: 'error' };
    },
    handleFieldValidation(state, { payload }: PayloadAction<FieldErrors>) {
      // Replaces whole entries, not single errors: `{ cvc: { validationErrors: [] } }` removes all
      // denials of the CVC, whereas fields absent from the payload keep theirs. The same action
      // thus records denials from the server and clears them after an edit.
      Object.assign(state.vgsFormSubmissionState, payload);
      state.genericErrorState = false;
    },
    handleGenericError(state) {
      state.genericErrorState = true;
    },
    reset: () => initialState,
  },
});

const { actions } = cardCVCFormSlice;

/** The screen has no field that could show or clear a denial of the number or the expiry date. */
const classify = (error: unknown) => {
  // Both conditions must hold. A validation error that names only the expiry date has no `cvc`
  // entry, so it becomes a generic error and opens the dialog.
  const fields = getValidationPayload(getVaultErrorBody(error));
  return isBackendValidationError(error) && fields.cvc
    ? actions.handleFieldValidation(fields)
    : actions.handleGenericError();
};

/**
 * The order within each list matters. The profile is stored before the success that triggers the
 * payment, so the payment finds the updated profile. A failure is followed at once by its
 * classification, which the screen reads when it reacts to the error.
 */
const paymentOptionUpdateEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.updatePaymentOption.match),
    submitMap(
      cardCVCFormSlice,
      ({ payload: { appInput, paymentOption } }) =>
        repositoryProvider.paymentProfileRepository
          .updatePaymentOption(paymentOption.id, { paymentMethod: PaymentMethod.Card })
          .pipe(
            mapResult(
              (profile) => [
                setPaymentProfile(profile),
                actions.updatePaymentOptionSuccess(appInput),
              ],
              (_failure, error) => [actions.updatePaymentOptionFailure(), classify(error)],
            ),
          ),
      action$.pipe(filter(actions.reset.match)),
    ),
  );

/** Does not run once the customer has closed the form: that drops the late success. */
const paymentRetryEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(actions.updatePaymentOptionSuccess.match),
    map(({ payload: appInput }) => pay({ appInput, isConnected: true })),
  );

/**
 * Both epics must be registered: without the second, the option would be updated but not paid
 * with.
 */
export const cardCVCFormEpics: AppEpic = combineEpics(paymentOptionUpdateEpic, paymentRetryEpic);
