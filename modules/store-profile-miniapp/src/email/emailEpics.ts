import { showGenericErrorToast, submitMap, trackAttempts } from 'lumtor-store-app-kit';
import { isFieldInvalid, isInvalidDataError, localizedMessageOfError } from 'lumtor-store-core';
import { filter } from 'rxjs';
import { notifyOfChange } from '../shared/notifyOfChange';
import type { AppEpic } from '../store';
import { emailSlice } from './emailSlice';

const { actions } = emailSlice;

const passwordErrorMessage = (error: unknown) =>
  isInvalidDataError(error) && isFieldInvalid(error.details, 'secret')
    ? localizedMessageOfError(error)
    : undefined;

export const submitEmailEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, toastProvider },
) => {
  const mapAttempt = trackAttempts();
  return action$.pipe(
    filter(actions.submitEmail.match),
    submitMap(emailSlice, ({ payload }) =>
      repositoryProvider.userRepository.updateEmail(payload).pipe(
        notifyOfChange(profileEvents.onUserUpdate),
        mapAttempt(
          payload.newEmail,
          () => actions.submitEmailSuccess(),
          ({ mayHaveSucceeded, serverError }) => {
            const message = passwordErrorMessage(serverError);
            if (message) return actions.submitEmailError({ field: 'password', message });
            if (mayHaveSucceeded) {
              // Once the user has been read again, the form knows whether the address has changed.
              profileEvents.onUserUpdate();
            } else if (serverError) {
              return actions.submitEmailError({ field: 'email' });
            }
            showGenericErrorToast({ toastProvider });
            return actions.reset();
          },
        ),
      ),
    ),
  );
};
