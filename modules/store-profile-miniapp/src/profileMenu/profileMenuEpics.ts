import { isAnyOf } from '@reduxjs/toolkit';
import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { filter, forkJoin, map, merge, of, startWith, switchMap, take, withLatestFrom } from 'rxjs';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic } from '../store';
import { profileMenuSlice } from './profileMenuSlice';

const { actions } = profileMenuSlice;
const {
  retrieveUser,
  retrieveUserFailure,
  retrieveUserProfileSuccess,
  retrieveUserSuccess,
  updateAvatar,
} = sharedSlice.actions;

const retrieveProfileMenuScreenDataEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveProfileMenuScreenData.match),
    switchMap(() => {
      const menu$ = forkJoin({
        menu: repositoryProvider.profileMenuRepository.getProfile(),
        openedHighlights: repositoryProvider.highlightMemoryRepository.getReadItems(),
        // Not loaded here: a change announced meanwhile must win over the older response.
        userOutcome: action$.pipe(
          filter(isAnyOf(retrieveUserSuccess, retrieveUserFailure)),
          take(1),
        ),
      }).pipe(
        // After a deep link, the avatar can be changed while the menu loads.
        withLatestFrom(
          action$.pipe(
            filter(updateAvatar.match),
            map((change) => [change]),
            startWith([]),
          ),
        ),
        mapResult(
          ([{ menu, openedHighlights }, avatarChange]) => [
            retrieveUserProfileSuccess(menu.user),
            ...avatarChange,
            actions.retrieveProfileMenuScreenDataSuccess(menu),
            actions.retrieveHighlightMemorySuccess(openedHighlights),
          ],
          actions.retrieveProfileMenuScreenDataFailure,
        ),
      );
      return merge(menu$, of(retrieveUser()));
    }),
  );

const onHighlightOpenedEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.onHighlightOpened.match),
    switchMap(({ payload }) =>
      repositoryProvider.highlightMemoryRepository
        .setItemAsRead(payload)
        .pipe(mapResult(actions.retrieveHighlightMemorySuccess, () => [])),
    ),
  );

export const profileMenuEpics = combineEpics(
  retrieveProfileMenuScreenDataEpic,
  onHighlightOpenedEpic,
);
