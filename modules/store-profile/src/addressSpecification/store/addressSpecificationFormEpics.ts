/*
 * Sends a submitted address specification to the user repository and turns the outcome into slice
 * actions. On success the payload itself becomes the stored specification, so no new fetch is
 * needed, and the checkout prompt is switched off before the submission is marked successful.
 * Errors leave the entered answers untouched.
 */
import { combineEpics, type Epic, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import { isInvalidDataError, isRefusal, type UserRepository } from 'lumtor-store-core';
import type { ToastProvider } from 'lumtor-store-design-system';
import { filter, switchMap } from 'rxjs';
import { notifyOfChange } from '../../profileApi';
import { addressSpecificationFormSlice } from './addressSpecificationFormSlice';

interface Dependencies {
  profileEvents: { onUserUpdate: () => void };
  repositoryProvider: { userRepository: Pick<UserRepository, 'updateAddressSpecification'> };
  toastProvider: Pick<ToastProvider, 'show'>;
}

const { actions } = addressSpecificationFormSlice;

export const addressSpecificationFormSubmissionEpic: Epic<unknown, Dependencies> = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.submitAddressSpecification.match),
    // Not `submitMap`: each submission holds all details, also those of the one that it cancels.
    switchMap(({ payload }) =>
      repositoryProvider.userRepository.updateAddressSpecification(payload).pipe(
        notifyOfChange(profileEvents.onUserUpdate),
        mapResult(
          () => [
            actions.fetchAddressSpecificationSuccess(payload),
            actions.setShowOnCheckout(false),
            actions.submitAddressSpecificationSuccess(),
          ],
          ({ serverError }, error) => {
            // Only a refusal removes the submission from the unconfirmed list; after other errors
            // it stays there, since its outcome is unknown. The slice drops the last entry, which
            // is the right one because `switchMap` ignores responses to earlier submissions.
            const refusal = isRefusal(error) ? [actions.dropRefusedSpecification()] : [];
            if (isInvalidDataError(serverError))
              return [...refusal, actions.submitAddressSpecificationFailure(serverError)];
            // Invalid data returned above with its error kept in state; the rest get a toast and
            // an idle form.
            showGenericErrorToast({ toastProvider });
            return [...refusal, actions.submitAddressSpecificationReset()];
          },
        ),
      ),
    ),
  );

export const addressSpecificationFormEpics = combineEpics(addressSpecificationFormSubmissionEpic);
