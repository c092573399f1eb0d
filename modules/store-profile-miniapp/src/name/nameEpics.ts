import { mapResult, showGenericErrorToast, submitMap } from 'lumtor-store-app-kit';
import { isInvalidDataError } from 'lumtor-store-core';
import { filter } from 'rxjs';
import { notifyOfChange } from '../shared/notifyOfChange';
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
    submitMap(nameSlice, ({ payload: { firstname, lastname } }) =>
      repositoryProvider.userRepository
        .updateUser({ firstname: firstname.trim(), lastname: lastname.trim() })
        .pipe(
          notifyOfChange(profileEvents.onUserUpdate),
          mapResult(
            () => actions.submitNameSuccess(),
            ({ serverError }) => {
              if (isInvalidDataError(serverError)) return actions.submitNameFailure(serverError);
              showGenericErrorToast({ toastProvider });
              return actions.reset();
            },
          ),
        ),
    ),
  );
