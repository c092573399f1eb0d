import { combineEpics, mapResult, showGenericErrorToast } from 'lumtor-store-app-kit';
import { isConflictRequestError, isInvalidCredentialsError } from 'lumtor-store-core';
import { filter, map, mergeMap, switchMap, tap } from 'rxjs';
import { accountSwitchingSlice } from '../accountSwitching/accountSwitchingSlice';
import { fetchUser } from '../shared/sharedEpics';
import { selectUserContactEmail, selectUserProfile } from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic, RootState } from '../store';
import { myProfileSlice } from './myProfileSlice';

const { actions } = myProfileSlice;

const submitDeleteAccountEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, toastProvider },
) =>
  action$.pipe(
    filter(actions.submitDeleteAccount.match),
    switchMap(({ payload: password }) =>
      repositoryProvider.userRepository.deleteUser(password).pipe(
        tap(profileEvents.emitOnDeleteAccount),
        mapResult(
          () => actions.deleteAccountSuccess(),
          ({ serverError }) => {
            if (isConflictRequestError(serverError) || isInvalidCredentialsError(serverError)) {
              return actions.deleteAccountFailure(serverError);
            }
            showGenericErrorToast({ toastProvider });
            return actions.deleteAccountFailure();
          },
        ),
      ),
    ),
  );

/** Otherwise the customer could still switch to the deleted account, whose token no longer works. */
const forgetDeletedAccountEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.deleteAccountSuccess.match),
    map(() => selectUserContactEmail(state$.value)),
    filter((email) => email !== undefined),
    map(accountSwitchingSlice.actions.deleteAccountSwitchingDataWithTheEmail),
  );

const fetchAvatar = (state: RootState) => {
  const userProfile = selectUserProfile(state);
  return userProfile
    ? sharedSlice.actions.retrieveUserProfileSuccess(userProfile)
    : sharedSlice.actions.retrieveAvatar();
};

export const retrieveMyProfileDataEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.retrieveMyProfileData.match),
    mergeMap(() => [fetchUser(state$.value), fetchAvatar(state$.value)]),
  );

export const myProfileEpics = combineEpics(
  submitDeleteAccountEpic,
  forgetDeletedAccountEpic,
  retrieveMyProfileDataEpic,
);
