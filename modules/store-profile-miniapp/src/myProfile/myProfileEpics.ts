import type { Action } from '@reduxjs/toolkit';
import {
  combineEpics,
  isLoading,
  isSuccess,
  mapResult,
  showGenericErrorToast,
  submitMap,
} from 'lumtor-store-app-kit';
import { isConflictRequestError, isInvalidCredentialsError } from 'lumtor-store-core';
import { filter, mergeMap, tap } from 'rxjs';
import { fetchUser } from '../shared/sharedEpics';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic, RootState } from '../store';
import { myProfileSlice } from './myProfileSlice';

const { actions } = myProfileSlice;

const submitDeleteAccountEpic: AppEpic = (
  action$,
  _state$,
  { profileEvents, repositoryProvider, sessionManager, toastProvider },
) =>
  action$.pipe(
    filter(actions.submitDeleteAccount.match),
    submitMap(myProfileSlice, ({ payload: password }) => {
      const userId = sessionManager.getUserSession()?.userId;
      return repositoryProvider.userRepository.deleteUser(password).pipe(
        tap(() => {
          repositoryProvider.accountSwitchingRepository.forgetAccount(userId).subscribe();
          profileEvents.emitOnDeleteAccount();
        }),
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
      );
    }),
  );

const fetchAvatar = ({ shared: { userProfile } }: RootState): Action[] => {
  if (isSuccess(userProfile)) {
    return [sharedSlice.actions.retrieveUserProfileSuccess(userProfile.data)];
  }
  return isLoading(userProfile) ? [] : [sharedSlice.actions.retrieveAvatar()];
};

export const retrieveMyProfileDataEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.retrieveMyProfileData.match),
    mergeMap(() => [...fetchUser(state$.value), ...fetchAvatar(state$.value)]),
  );

export const myProfileEpics = combineEpics(submitDeleteAccountEpic, retrieveMyProfileDataEpic);
