import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { isInvalidDataError } from 'lumtor-store-core';
import { notifyOfChange } from 'lumtor-store-profile';
import { filter, mergeMap } from 'rxjs';
import { fetchUser } from '../shared/sharedEpics';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic } from '../store';
import { phoneNumberFormSlice } from './phoneNumberFormSlice';

const { actions } = phoneNumberFormSlice;

export const updatePhoneNumberEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.updatePhoneNumber.match),
    submitMap(phoneNumberFormSlice, ({ payload: phone }) =>
      repositoryProvider.userRepository.updateUser({ phone }).pipe(
        notifyOfChange(profileEvents.onUserUpdate),
        mapResult(
          () => [
            sharedSlice.actions.updateUser({ phone }),
            actions.updatePhoneNumberSuccess(phone),
          ],
          ({ serverError }) => {
            if (isInvalidDataError(serverError)) {
              return actions.updatePhoneNumberFailure(serverError);
            }
            showGenericErrorToast({ toastProvider });
            return actions.reset();
          },
        ),
      ),
    ),
  );

export const resetPhoneNumberFormEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.reset.match),
    mergeMap(() => fetchUser(state$.value)),
  );
