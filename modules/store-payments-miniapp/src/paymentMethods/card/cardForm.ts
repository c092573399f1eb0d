/*
 * Keeps the state of the new-card form in a Redux slice and runs the request that stores the card.
 * A createPaymentOption action marks the request as pending and starts the repository call. The
 * result comes back as two actions: one settles the request, the other replaces the shared payment
 * profile or records which kind of denial to show. The reset action puts the initial state back
 * and is also given to submitMap as a stream of its own.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter } from 'rxjs';
import { unlessPaying } from '../../checkout/state/epicOperators';
import { PaymentMethod } from '../../paymentProfile/PaymentProfile';
import type { RemoteData } from '../../RemoteData';
import { setPaymentProfile } from '../../shared/sharedSlice';
import type { AppEpic } from '../../store';
import {
  type FieldErrors,
  getValidationPayload,
  getVaultErrorBody,
  isBackendValidationError,
  isCardDetailsError,
  isUnsupportedCardError,
} from './enrollmentErrors';

export interface CardFormState {
  paymentOptionCreation: RemoteData;
  cardDetailsSubmissionState: FieldErrors;
  cardDetailsValidationState: { invalidCardDetails: boolean };
  unsupportedCardState: boolean;
  genericErrorState: boolean;
}

const initialState: CardFormState = {
  paymentOptionCreation: { state: 'default' },
  cardDetailsSubmissionState: {
    cardNumber: { validationErrors: [] },
    expDate: { validationErrors: [] },
    cvc: { validationErrors: [] },
  },
  cardDetailsValidationState: { invalidCardDetails: false },
  unsupportedCardState: false,
  genericErrorState: false,
};

export const cardFormSlice = createSlice({
  name: 'cardForm',
  initialState,
  reducers: {
    createPaymentOption(state) {
      state.paymentOptionCreation = { state: 'pending' };
    },
    createPaymentOptionSuccess(state) {
      state.paymentOptionCreation = { state: 'success' };
      state.unsupportedCardState = false;
    },
    // Clearing the flag here matters when an unsupported card is denied twice: classify's action
    // comes next and sets it again, so the second denial is also a change of state.
    createPaymentOptionFailure(state) {
      state.paymentOptionCreation = { state: 'error' };
      state.unsupportedCardState = false;
    },
    // The payload names one field, so errors stored for the other fields stay as they are.
    handleFieldValidation(state, { payload }: PayloadAction<FieldErrors>) {
      Object.assign(state.cardDetailsSubmissionState, payload);
      state.cardDetailsValidationState.invalidCardDetails = false;
      state.genericErrorState = false;
    },
    handleInvalidCardDetails(state) {
      state.cardDetailsValidationState.invalidCardDetails = true;
      state.genericErrorState = false;
    },
    handleUnsupportedCard(state) {
      state.unsupportedCardState = true;
      state.genericErrorState = false;
    },
    handleGenericError(state) {
      state.genericErrorState = true;
    },
    reset: () => initialState,
  },
});

const { actions } = cardFormSlice;

/**
 * Field denials are tried first and the generic error is what remains. A failure that is not a
 * vault error has an undefined body, thus no denial type to match, and ends as the generic error.
 */
const classify = (error: unknown) => {
  const body = getVaultErrorBody(error);
  if (isBackendValidationError(error))
    return actions.handleFieldValidation(getValidationPayload(body));
  if (isCardDetailsError(body)) return actions.handleInvalidCardDetails();
  if (isUnsupportedCardError(body)) return actions.handleUnsupportedCard();
  return actions.handleGenericError();
};

/**
 * The action has no payload, so the request names just the payment method and no card data passes
 * through the store.
 */
export const cardFormEpics: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.createPaymentOption.match),
    submitMap(
      cardFormSlice,
      () =>
        repositoryProvider.paymentProfileRepository
          .createNewPaymentOption({ paymentMethod: PaymentMethod.Card })
          .pipe(
            unlessPaying(state$),
            mapResult(
              (profile) => [actions.createPaymentOptionSuccess(), setPaymentProfile(profile)],
              (_failure, error) => [actions.createPaymentOptionFailure(), classify(error)],
            ),
          ),
      action$.pipe(filter(actions.reset.match)),
    ),
  );
