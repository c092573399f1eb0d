import { showGenericErrorToast, submitMap, trackAttempts } from 'lumtor-store-app-kit';
import { isFieldInvalid, isInvalidDataError, localizedMessageOfError } from 'lumtor-store-core';
import { filter, tap } from 'rxjs';
import { sharedSlice } from '../shared/sharedSlice';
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
        // Also after a refusal: a device can resend a request whose response was lost, and the server
        // refuses the second one. The form finds out from the user whether the address has changed.
        tap({ next: profileEvents.onUserUpdate, error: profileEvents.onUserUpdate }),
        mapAttempt(
          // Not the new address: it is the current one that can be replaced only once.
          payload.email,
          () => [
            sharedSlice.actions.updateUser({ contactEmail: payload.newEmail }),
            actions.submitEmailSuccess(),
          ],
          ({ mayHaveSucceeded, serverError }) => {
            const message = passwordErrorMessage(serverError);
            if (message) return actions.submitEmailError({ field: 'password', message });
            if (serverError && !mayHaveSucceeded) {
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
