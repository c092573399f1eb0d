/*
 * Defines the store state and the requests for creating a payment option from the brand selection,
 * direct debit and Maestro forms. Each form has its own slice with one RemoteData, and an epic
 * built by a shared factory. A request action sets the slice to pending and starts the repository
 * call; the outcome returns as a success action followed by the new payment profile, or as a
 * failure action.
 */
import {
  type Action,
  type ActionCreatorWithPayload,
  createSlice,
  type PayloadAction,
} from '@reduxjs/toolkit';
import { mapResult, submitMap } from 'lumtor-store-app-kit';
import { filter } from 'rxjs';
import { unlessPaying } from '../checkout/state/epicOperators';
import type { NewPaymentOption } from '../paymentProfile/PaymentProfile';
import type { RemoteData } from '../RemoteData';
import { setPaymentProfile } from '../shared/sharedSlice';
import type { AppEpic } from '../store';

export interface OptionCreationState {
  paymentOptionCreation: RemoteData;
}

const initialState: OptionCreationState = { paymentOptionCreation: { state: 'default' } };

/**
 * Builds a new object each time, which replaces the slice's whole state and lets useRemoteSubmit
 * notice a repeated outcome.
 */
const withState = (state: RemoteData['state']): OptionCreationState => ({
  paymentOptionCreation: { state },
});

const createOptionCreationSlice = <Name extends string>(name: Name) =>
  createSlice({
    name,
    initialState,
    reducers: {
      // The option is not kept in the state. The parameter is declared so that the action creator
      // demands a payload, which the epic reads from the action.
      createPaymentOption: (_, _option: PayloadAction<NewPaymentOption>) => withState('pending'),
      createPaymentOptionSuccess: () => withState('success'),
      createPaymentOptionFailure: () => withState('error'),
      reset: () => initialState,
    },
  });

export const brandSelectionSlice = createOptionCreationSlice('brandSelection');
export const directDebitFormSlice = createOptionCreationSlice('directDebitForm');

/**
 * Its actions have names of their own, so the slice factory does not fit, but the state and its
 * transitions are the same.
 */
export const paymentMethodNudgingSlice = createSlice({
  name: 'paymentMethodNudging',
  initialState,
  reducers: {
    createMaestroPaymentOption: (_, _option: PayloadAction<NewPaymentOption>) =>
      withState('pending'),
    createMaestroPaymentOptionSuccess: () => withState('success'),
    createMaestroPaymentOptionFailure: () => withState('error'),
    reset: () => initialState,
  },
});

/**
 * Takes the action creators one by one because their names differ between the slices. The success
 * action goes out before the profile is replaced. The reason of a failure is dropped, since these
 * forms have one general error to show.
 */
const createOptionCreationEpic =
  (
    slice: { name: string },
    request: ActionCreatorWithPayload<NewPaymentOption>,
    success: () => Action,
    failure: () => Action,
  ): AppEpic =>
  (action$, state$, { repositoryProvider }) =>
    action$.pipe(
      filter(request.match),
      submitMap(slice, ({ payload }) =>
        repositoryProvider.paymentProfileRepository.createNewPaymentOption(payload).pipe(
          unlessPaying(state$),
          mapResult(
            (profile) => [success(), setPaymentProfile(profile)],
            () => failure(),
          ),
        ),
      ),
    );

/**
 * Accepts just the two slices that share the action names read here.
 */
const createEpicOf = (slice: typeof brandSelectionSlice | typeof directDebitFormSlice) =>
  createOptionCreationEpic(
    slice,
    slice.actions.createPaymentOption,
    slice.actions.createPaymentOptionSuccess,
    slice.actions.createPaymentOptionFailure,
  );

/**
 * Action types begin with the slice's name, as in brandSelection/createPaymentOption, so the two
 * epics do not answer each other's requests despite the equal action names.
 */
export const brandSelectionEpics: AppEpic = createEpicOf(brandSelectionSlice);
export const directDebitFormEpics: AppEpic = createEpicOf(directDebitFormSlice);

export const paymentMethodNudgingEpics: AppEpic = createOptionCreationEpic(
  paymentMethodNudgingSlice,
  paymentMethodNudgingSlice.actions.createMaestroPaymentOption,
  paymentMethodNudgingSlice.actions.createMaestroPaymentOptionSuccess,
  paymentMethodNudgingSlice.actions.createMaestroPaymentOptionFailure,
);
