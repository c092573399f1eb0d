/*
 * Carries out what the settings screen asks for: creating, deleting and selecting payment options
 * through the profile repository. A result updates the settings slice, which drives the screen,
 * and on success the shared profile too. While an order is being paid, `unlessPaying` makes these
 * changes fail without a request.
 */
import { combineEpics, mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { concatMap, filter, map } from 'rxjs';
import { unlessPaying } from '../../checkout/state/epicOperators';
import {
  createNewPaymentOptionFromAvailablePaymentMethod,
  isAvailablePaymentMethodWithFollowUp,
} from '../../paymentProfile/PaymentProfile';
import { deletePaymentOption, setPaymentProfile } from '../../shared/sharedSlice';
import type { AppEpic } from '../../store';
import { paymentSettingsSlice } from './paymentSettingsSlice';

const { actions } = paymentSettingsSlice;

/**
 * Sends nothing: the action it emits puts the method into the slice, where the screen sees it and
 * opens the form. The opposite filter in the next epic ensures that one of the two handles a given
 * press.
 */
const followUpEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(actions.createPaymentOption.match),
    filter(({ payload }) => isAvailablePaymentMethodWithFollowUp(payload)),
    map(({ payload }) => actions.createPaymentOptionWithFollowUp(payload)),
  );

const newPaymentOptionCreationEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.createPaymentOption.match),
    filter(({ payload }) => !isAvailablePaymentMethodWithFollowUp(payload)),
    submitMap(paymentSettingsSlice, ({ payload }) =>
      repositoryProvider.paymentProfileRepository
        .createNewPaymentOption(createNewPaymentOptionFromAvailablePaymentMethod(payload))
        .pipe(
          unlessPaying(state$),
          mapResult(
            (profile) => [actions.createPaymentOptionSuccess(), setPaymentProfile(profile)],
            () => actions.createPaymentOptionFailure(),
          ),
        ),
    ),
  );

/**
 * `concatMap` runs deletions one by one in the order of the presses. Errors are turned into
 * actions inside it, since one that got out would end the epic and leave the waiting deletions
 * undone.
 */
const paymentOptionDeletionEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.deletePaymentOption.match),
    concatMap(({ payload: id }) =>
      repositoryProvider.paymentProfileRepository.deletePaymentOption(id).pipe(
        unlessPaying(state$),
        mapResult(
          () => [actions.deletePaymentOptionSuccess(id), deletePaymentOption(id)],
          () => actions.deletePaymentOptionFailure(id),
        ),
      ),
    ),
  );

const paymentOptionSelectionEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(actions.selectPaymentOption.match),
    submitMap(paymentSettingsSlice, ({ payload: id }) =>
      dependencies.repositoryProvider.paymentProfileRepository.setPreferredPaymentOption(id).pipe(
        unlessPaying(state$),
        mapResult(
          (profile) => [actions.selectPaymentOptionFinished(), setPaymentProfile(profile)],
          () => {
            // The slice has no error state for selections, so the failure is reported here. Ending
            // the selection without a new profile moves the radio back to the old option.
            showGenericErrorToast(dependencies);
            return actions.selectPaymentOptionFinished();
          },
        ),
      ),
    ),
  );

export const paymentSettingsEpics: AppEpic = combineEpics(
  followUpEpic,
  newPaymentOptionCreationEpic,
  paymentOptionDeletionEpic,
  paymentOptionSelectionEpic,
);
