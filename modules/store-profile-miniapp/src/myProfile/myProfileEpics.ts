import { type Action, isAnyOf } from '@reduxjs/toolkit';
import {
  combineEpics,
  isLoading,
  isSuccess,
  showGenericErrorToast,
  submitMap,
  trackAttempts,
} from 'lumtor-store-app-kit';
import {
  isConflictRequestError,
  isHttpResponseError,
  isInvalidCredentialsError,
} from 'lumtor-store-core';
import { filter, mergeMap } from 'rxjs';
import { profilePictureSlice } from '../profilePicture/profilePictureSlice';
import { fetchUser } from '../shared/sharedEpics';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic, RootState } from '../store';
import { myProfileSlice } from './myProfileSlice';

const { actions } = myProfileSlice;

const submitDeleteAccountEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, sessionManager, toastProvider },
) => {
  const mapAttempt = trackAttempts();
  return action$.pipe(
    filter(actions.submitDeleteAccount.match),
    submitMap(myProfileSlice, ({ payload: password }) => {
      const userId = sessionManager.getUserSession()?.userId;
      const forgetAccount = () =>
        repositoryProvider.accountSwitchingRepository.forgetAccount(userId).subscribe();
      return repositoryProvider.userRepository.deleteUser(password).pipe(
        mapAttempt(
          userId ?? '',
          () => {
            forgetAccount();
            profileEvents.emitOnDeleteAccount();
            return actions.deleteAccountSuccess();
          },
          ({ mayHaveSucceeded, serverError }, error) => {
            if (isConflictRequestError(serverError) || isInvalidCredentialsError(serverError)) {
              return actions.deleteAccountFailure(serverError);
            }
            // The session is over: the account was deleted, or the session has merely expired.
            if (mayHaveSucceeded && isHttpResponseError(error) && error.response.status === 401) {
              forgetAccount();
              profileEvents.emitOnUserLogoutRequest();
            }
            showGenericErrorToast({ toastProvider });
            return actions.deleteAccountFailure();
          },
        ),
      );
    }),
  );
};

const fetchAvatar = ({ shared: { userProfile } }: RootState): Action[] => {
  if (isSuccess(userProfile)) {
    return [sharedSlice.actions.retrieveUserProfileSuccess(userProfile.data)];
  }
  return isLoading(userProfile) ? [] : [sharedSlice.actions.retrieveAvatar()];
};

/** The profile picture also needs the avatar, so its screen tries again after a failure. */
export const retrieveMyProfileDataEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(actions.retrieveMyProfileData, profilePictureSlice.actions.retrieveAvatars)),
    mergeMap(() => [...fetchUser(state$.value), ...fetchAvatar(state$.value)]),
  );

export const myProfileEpics = combineEpics(submitDeleteAccountEpic, retrieveMyProfileDataEpic);
