import {
  combineEpics,
  mapResult,
  showGenericErrorToast,
  submitMap,
  trackAttempts,
} from 'lumtor-store-app-kit';
import { isInvalidDataError } from 'lumtor-store-core';
import { filter } from 'rxjs';
import { isInvalidTokenError } from '../repositories/serverErrors';
import type { AppEpic } from '../store';
import { forgotPasswordSlice, updatePasswordSlice } from './passwordSlices';

const forgot = forgotPasswordSlice.actions;
const update = updatePasswordSlice.actions;

const requestPasswordEpic: AppEpic = (action$, _state$, { repositoryProvider, toastProvider }) =>
  action$.pipe(
    filter(forgot.requestPassword.match),
    submitMap(forgotPasswordSlice, ({ payload: email }) =>
      repositoryProvider.userRepository.forgotPassword(email.trim()).pipe(
        mapResult(
          () => forgot.requestPasswordSuccess(),
          (failure) => {
            if (isInvalidDataError(failure.serverError)) {
              return forgot.requestPasswordFailure(failure);
            }
            showGenericErrorToast({ toastProvider });
            return forgot.reset();
          },
        ),
      ),
    ),
  );

const updatePasswordEpic: AppEpic = (
  action$,
  _state$,
  { repositoryProvider, toastProvider, translationProvider: { translate } },
) => {
  const mapAttempt = trackAttempts();
  return action$.pipe(
    filter(update.updateForgottenPassword.match),
    submitMap(updatePasswordSlice, ({ payload: { country, password, token } }) =>
      repositoryProvider.userRepository.updateForgottenPassword(password, token, country).pipe(
        mapAttempt(
          token,
          () => update.updateForgottenPasswordSuccess(),
          ({ mayHaveSucceeded, serverError }) => {
            if (!isInvalidTokenError(serverError)) {
              showGenericErrorToast({ toastProvider });
              return update.reset();
            }
            toastProvider.show(translate('Entry.UpdatePassword.InvalidTokenToast.Title.COPY'));
            // The new password may work already, so go on as after a success.
            return mayHaveSucceeded ? update.updateForgottenPasswordSuccess() : update.reset();
          },
        ),
      ),
    ),
  );
};

export const passwordEpics = combineEpics(requestPasswordEpic, updatePasswordEpic);
