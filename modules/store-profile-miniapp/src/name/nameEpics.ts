import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { isInvalidDataError } from 'lumtor-store-core';
import { notifyOfChange } from 'lumtor-store-profile';
import { filter } from 'rxjs';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic } from '../store';
import { nameSlice } from './nameSlice';

const { actions } = nameSlice;

export const submitNameEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.submitName.match),
    submitMap(nameSlice, ({ payload }) => {
      const name = { firstname: payload.firstname.trim(), lastname: payload.lastname.trim() };
      return repositoryProvider.userRepository.updateUser(name).pipe(
        notifyOfChange(profileEvents.onUserUpdate),
        mapResult(
          () => [sharedSlice.actions.updateUser(name), actions.submitNameSuccess()],
          ({ serverError }) => {
            if (isInvalidDataError(serverError)) return actions.submitNameFailure(serverError);
            showGenericErrorToast({ toastProvider });
            return actions.reset();
          },
        ),
      );
    }),
  );
