import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { isFieldInvalid, isInvalidDataError, localizedMessageOfError } from 'lumtor-store-core';
import { filter, tap } from 'rxjs';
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
) =>
  action$.pipe(
    filter(actions.submitEmail.match),
    submitMap(emailSlice, ({ payload }) =>
      repositoryProvider.userRepository.updateEmail(payload).pipe(
        tap(profileEvents.onUserUpdate),
        mapResult(
          () => actions.submitEmailSuccess(),
          ({ serverError }) => {
            if (!serverError) {
              showGenericErrorToast({ toastProvider });
              return actions.reset();
            }
            const message = passwordErrorMessage(serverError);
            return actions.submitEmailError(
              message ? { field: 'password', message } : { field: 'email' },
            );
          },
        ),
      ),
    ),
  );
