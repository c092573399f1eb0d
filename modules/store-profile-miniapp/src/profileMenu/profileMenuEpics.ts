import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { filter, forkJoin, switchMap } from 'rxjs';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic } from '../store';
import { profileMenuSlice } from './profileMenuSlice';

const { actions } = profileMenuSlice;

const retrieveProfileMenuScreenDataEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveProfileMenuScreenData.match),
    switchMap(() =>
      forkJoin({
        menu: repositoryProvider.profileMenuRepository.getProfile(),
        user: repositoryProvider.userRepository.getUser(),
        openedHighlights: repositoryProvider.highlightMemoryRepository.getReadItems(),
      }).pipe(
        mapResult(
          ({ menu, openedHighlights, user }) => [
            sharedSlice.actions.retrieveUserSuccess(user),
            sharedSlice.actions.retrieveUserProfileSuccess(menu.user),
            actions.retrieveProfileMenuScreenDataSuccess(menu),
            actions.retrieveHighlightMemorySuccess(openedHighlights),
          ],
          actions.retrieveProfileMenuScreenDataFailure,
        ),
      ),
    ),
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
