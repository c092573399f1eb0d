/*
 * Handles the two invitation actions. A request for the profile is answered from the store or
 * passed on to the server, in both cases through the shared slice that the screen reads from. A
 * copied code only shows a toast.
 */
import { combineEpics } from 'lumtor-store-app-kit';
import { filter, ignoreElements, map, tap } from 'rxjs';
import { selectUserProfile } from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic } from '../store';
import { mgmSlice } from './mgmSlice';

export const retrieveMyProfileDataEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(mgmSlice.actions.retrieveMyProfileData.match),
    map(() => {
      // Read when the action arrives, so a retry sees the latest profile. An undefined mgm passes
      // the check below, since having no invitation is a valid answer; only null or a missing
      // profile leads to a request.
      const profile = selectUserProfile(state$.value);
      // Unusable invitation data shows the error view, whose retry must ask the server again.
      return profile && profile.mgm !== null
        ? sharedSlice.actions.retrieveUserProfileSuccess(profile)
        : sharedSlice.actions.retrieveUserProfile();
    }),
  );

/**
 * ignoreElements keeps the action from leaving the epic. Otherwise it would be dispatched again,
 * match the filter again and show toasts without end.
 */
export const onCopyMGMCode: AppEpic = (action$, _state$, { toastProvider, translationProvider }) =>
  action$.pipe(
    filter(mgmSlice.actions.onCopyMGMCode.match),
    tap(() =>
      toastProvider.show(translationProvider.translate('Profile.MGM.MGMCopiedToast.Title.COPY')),
    ),
    ignoreElements(),
  );

export const mgmEpics = combineEpics(retrieveMyProfileDataEpic, onCopyMGMCode);
