import { AvatarType } from '../profileMenu/ProfileMenuRepositoryImpl';
import {
  selectAvatarSource,
  selectAvatarState,
  selectUserAvatar,
  selectUserProfile,
} from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { AvatarStateType } from './profilePictureSlice';

export const selectProfilePictureState = (state: RootState) => state.profilePicture;

export const selectScreenState = (state: RootState) => state.profilePicture.state;

export const selectIsBottomSheetVisible = (state: RootState) =>
  state.profilePicture.isBottomSheetVisible;

export const selectIsDeleteDialogVisible = (state: RootState) =>
  state.profilePicture.deleteDialogState.state !== 'hidden';

export const selectRejectedPermissionDialog = (state: RootState) =>
  state.profilePicture.rejectedPermissionDialog;

export const selectMaybeUserProfile = (state: RootState) => selectUserProfile(state) ?? null;

export const selectHasOwnPhoto = (state: RootState) =>
  selectUserAvatar(state)?.type === AvatarType.UserDefined;

export const selectIsDeleteAvatarButtonVisible = selectHasOwnPhoto;

export const selectIsUploadingUserImage = (state: RootState) =>
  selectAvatarState(state).type === AvatarStateType.Uploading;

/** A standard avatar is marked in the grid instead. */
export const selectAvatarSourceOrEmptyIfStandard = (state: RootState) => {
  const source = selectAvatarSource(state);
  return source?.type === 'local' || selectHasOwnPhoto(state) ? source : undefined;
};
