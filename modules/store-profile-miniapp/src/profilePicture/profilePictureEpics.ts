import { type Action, isAnyOf } from '@reduxjs/toolkit';
import {
  combineEpics,
  type Failure,
  isError,
  mapResult,
  type RejectedPermission,
  showGenericErrorToast,
} from 'lumtor-store-app-kit';
import {
  IOSPermissions,
  isRequestPermissionError,
  type PickedImage,
  RejectReason,
  SharedPermissions,
} from 'lumtor-store-platform';
import { Platform } from 'react-native';
import {
  catchError,
  EMPTY,
  exhaustMap,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  race,
  startWith,
  switchMap,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { StructuredEventAction, StructuredEventCategory } from '../analytics';
import { AvatarType, type UserAvatar } from '../profileMenu/ProfileMenuRepositoryImpl';
import { selectProfileMenu, selectUserAvatar, selectUserProfile } from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { AppEpic, Dependencies } from '../store';
import { selectHasOwnPhoto, selectProfilePictureState } from './profilePictureSelectors';
import { profilePictureSlice } from './profilePictureSlice';

const { actions } = profilePictureSlice;

/** The refusals that only the system settings can undo. */
const settingsReasons: Record<RejectedPermission, RejectReason[]> = {
  camera: [RejectReason.Blocked],
  library: [RejectReason.Blocked, RejectReason.Limited],
};

const openPicker = (
  permission: RejectedPermission,
  permission$: Observable<void>,
  pick: () => Observable<PickedImage>,
) =>
  permission$.pipe(
    switchMap(() =>
      pick().pipe(
        map(actions.uploadImage),
        // On iOS the option sheet lies above the system's views, and would cover the picker.
        startWith(actions.setIsBottomSheetVisible(false)),
      ),
    ),
    catchError((error: unknown) =>
      of(
        isRequestPermissionError(error) && settingsReasons[permission].includes(error.reason)
          ? actions.setRejectedPermissionDialog({ isVisible: true, permission })
          : actions.uploadImageFailure(),
      ),
    ),
  );

const onAvatarUpdate = ({ profileEvents }: Dependencies, avatar: UserAvatar | undefined) => {
  profileEvents.onAvatarUpdate();
  return sharedSlice.actions.updateAvatar(avatar);
};

// `exhaustMap`: while a picker is open, Android cancels a second one at once, and `switchMap` would
// then drop the photo from the first.

const pickImageFromLibraryEpic: AppEpic = (
  action$,
  _state$,
  { repositoryProvider: { imagePickerRepository, permissionRepository } },
) =>
  action$.pipe(
    filter(actions.pickImageFromLibrary.match),
    exhaustMap(() =>
      openPicker(
        'library',
        // Android's photo picker needs no permission.
        permissionRepository.request(Platform.OS === 'android' ? [] : IOSPermissions.Photos),
        () => imagePickerRepository.selectImage(),
      ),
    ),
  );

const takeCameraImageEpic: AppEpic = (
  action$,
  _state$,
  { repositoryProvider: { imagePickerRepository, permissionRepository } },
) =>
  action$.pipe(
    filter(actions.takeCameraImage.match),
    exhaustMap(() =>
      openPicker('camera', permissionRepository.request(SharedPermissions.Camera), () =>
        imagePickerRepository.takePicture(),
      ),
    ),
  );

const uploadImageEpic: AppEpic = (action$, _state$, dependencies) =>
  action$.pipe(
    filter(actions.uploadImage.match),
    switchMap(({ payload }) => {
      const upload$ = dependencies.repositoryProvider.imageServiceRepository
        .uploadImage('CUSTOMER_AVATAR', payload)
        .pipe(
          tap(({ id }) =>
            dependencies.analyticsHelper.trackStructuredEvent(
              StructuredEventCategory.Account,
              StructuredEventAction.SelectPhoto,
              id,
            ),
          ),
          mapResult(actions.uploadImageSuccess, () => {
            showGenericErrorToast(dependencies);
            return actions.uploadImageFailure();
          }),
        );
      const abandoned$ = action$.pipe(
        filter(actions.acceptDeleteDialog.match),
        take(1),
        map(() => actions.resetAvatarState()),
      );
      // A standard avatar that is chosen meanwhile wins.
      const obsolete$ = action$.pipe(filter(actions.updateAvatar.match));
      return race(upload$, abandoned$).pipe(takeUntil(obsolete$));
    }),
  );

const isSaveFailure = isAnyOf(
  actions.updateAvatarFailure,
  actions.uploadImageFailure,
  actions.deleteAvatarFailure,
);

/** One operator for all three ways to change the avatar, so that the latest choice wins. */
const saveAvatarEpic: AppEpic = (action$, state$, dependencies) => {
  const { profileMenuRepository } = dependencies.repositoryProvider;

  // The failed request has cancelled the one before it, which the server may have saved.
  const loadSavedAvatar = () =>
    profileMenuRepository.getAvatar().pipe(
      filter((avatar) => avatar?.imageUrl !== selectUserAvatar(state$.value)?.imageUrl),
      map((avatar) => onAvatarUpdate(dependencies, avatar)),
      catchError(() => EMPTY),
    );

  const save = (
    request$: Observable<UserAvatar | undefined>,
    createFailure: (failure: Failure) => Action,
    ...onSaved: Action[]
  ) =>
    request$.pipe(
      mapResult(
        (avatar) => [onAvatarUpdate(dependencies, avatar), ...onSaved],
        (failure) => {
          showGenericErrorToast(dependencies);
          return createFailure(failure);
        },
      ),
      mergeMap((action) =>
        isSaveFailure(action) ? loadSavedAvatar().pipe(startWith(action)) : of(action),
      ),
    );

  return action$.pipe(
    filter(isAnyOf(actions.updateAvatar, actions.uploadImageSuccess, actions.removeAvatar)),
    switchMap((action) => {
      if (actions.updateAvatar.match(action)) {
        const request = { imageId: action.payload, type: AvatarType.StandardSelected };
        return save(profileMenuRepository.updateAvatar(request), actions.updateAvatarFailure);
      }
      if (actions.uploadImageSuccess.match(action)) {
        const request = { imageId: action.payload.id, type: AvatarType.UserDefined };
        return save(profileMenuRepository.updateAvatar(request), () =>
          actions.uploadImageFailure(),
        );
      }
      return save(
        profileMenuRepository.deleteAvatar(),
        () => actions.deleteAvatarFailure(),
        actions.resetAvatarState(),
      );
    }),
  );
};

const acceptDeleteAvatarDialogEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(actions.acceptDeleteDialog.match),
    mergeMap(() => {
      const dialog = selectProfilePictureState(state$.value).deleteDialogState;
      const hide = actions.hideDeleteDialog();
      switch (dialog.state) {
        case 'showToAvatarChange':
          return [hide, actions.updateAvatar(dialog.avatarId)];
        case 'showToDelete':
          return [hide, actions.removeAvatar()];
        default:
          return [hide];
      }
    }),
  );

const uploadImageFailureEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(actions.uploadImageFailure.match),
    map(() => actions.setIsBottomSheetVisible(false)),
  );

const deleteAvatarEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(actions.deleteAvatar.match),
    mergeMap(() => [
      actions.setIsBottomSheetVisible(false),
      actions.setDeleteDialogState({ state: 'showToDelete' }),
    ]),
  );

const retrieveAvatarsEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.retrieveAvatars.match),
    switchMap(() =>
      repositoryProvider.profileMenuRepository
        .getAvatars()
        .pipe(mapResult(actions.retrieveAvatarsSuccess, actions.retrieveAvatarsFailure)),
    ),
  );

const selectLumtorAvatarEpic: AppEpic = (action$, state$, { analyticsHelper }) =>
  action$.pipe(
    filter(actions.selectLumtorAvatar.match),
    switchMap(({ payload: { imageId, name } }) => {
      // The avatar failed to load after the screen had opened. Once it has loaded, a tap saves again.
      if (isError(selectProfileMenu(state$.value))) return of(sharedSlice.actions.retrieveAvatar());
      if (!selectUserProfile(state$.value)) return EMPTY;
      analyticsHelper.trackStructuredEvent(
        StructuredEventCategory.Account,
        StructuredEventAction.SelectAvatar,
        name,
      );
      return of(
        selectHasOwnPhoto(state$.value)
          ? actions.setDeleteDialogState({ state: 'showToAvatarChange', avatarId: imageId })
          : actions.updateAvatar(imageId),
      );
    }),
  );

const hidePermissionDialog = () => actions.setRejectedPermissionDialog({ isVisible: false });

const onRejectedPermissionDialogAcceptEpic: AppEpic = (action$, _state$, { repositoryProvider }) =>
  action$.pipe(
    filter(actions.onRejectedPermissionDialogAccept.match),
    tap(() => repositoryProvider.permissionRepository.openSettings()),
    map(hidePermissionDialog),
  );

const onRejectedPermissionDialogCancel: AppEpic = (action$) =>
  action$.pipe(filter(actions.onRejectedPermissionDialogCancel.match), map(hidePermissionDialog));

export const profilePictureEpics = combineEpics(
  pickImageFromLibraryEpic,
  takeCameraImageEpic,
  uploadImageEpic,
  uploadImageFailureEpic,
  deleteAvatarEpic,
  retrieveAvatarsEpic,
  selectLumtorAvatarEpic,
  saveAvatarEpic,
  acceptDeleteAvatarDialogEpic,
  onRejectedPermissionDialogAcceptEpic,
  onRejectedPermissionDialogCancel,
);
