import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Failure,
  type NumericAsyncState,
  numericState,
  type RejectedPermission,
} from 'lumtor-store-app-kit';
import type { PickedImage } from 'lumtor-store-platform';
import type { StandardAvatar } from '../profileMenu/ProfileMenuRepositoryImpl';
import type { UploadedImage } from './ImageServiceRepositoryImpl';

export enum AvatarStateType {
  Default = 'Default',
  /** The permission prompt or the picker is open. */
  WaitForPick = 'WaitForPick',
  Uploading = 'Uploading',
  /** Uploaded. The local file stays the shown avatar, which saves downloading it. */
  WaitForBackendChange = 'WaitForBackendChange',
  Error = 'Error',
}

type WithImage = AvatarStateType.Uploading | AvatarStateType.WaitForBackendChange;

type AvatarState =
  { type: Exclude<AvatarStateType, WithImage> } | { type: WithImage; pickedImage: PickedImage };

type DeleteDialogState =
  { state: 'hidden' | 'showToDelete' } | { state: 'showToAvatarChange'; avatarId: string };

export interface RejectedPermissionDialog {
  isVisible: boolean;
  permission?: RejectedPermission;
}

interface ProfilePictureState {
  avatar: AvatarState;
  deleteDialogState: DeleteDialogState;
  isBottomSheetVisible: boolean;
  rejectedPermissionDialog: RejectedPermissionDialog;
  /** The standard avatars. */
  state: NumericAsyncState<StandardAvatar[]>;
}

const initialState: ProfilePictureState = {
  avatar: { type: AvatarStateType.Default },
  deleteDialogState: { state: 'hidden' },
  isBottomSheetVisible: false,
  rejectedPermissionDialog: { isVisible: false },
  state: numericState.idle(),
};

export const profilePictureSlice = createSlice({
  name: 'profilePicture',
  initialState,
  reducers: {
    resetAvatarState(state) {
      state.avatar = { type: AvatarStateType.Default };
    },
    setIsBottomSheetVisible(state, { payload }: PayloadAction<boolean>) {
      state.isBottomSheetVisible = payload;
    },

    pickImageFromLibrary(state) {
      state.avatar = { type: AvatarStateType.WaitForPick };
    },
    takeCameraImage(state) {
      state.avatar = { type: AvatarStateType.WaitForPick };
    },
    uploadImage(state, { payload }: PayloadAction<PickedImage>) {
      state.avatar = { type: AvatarStateType.Uploading, pickedImage: payload };
    },
    uploadImageSuccess({ avatar }, _action: PayloadAction<UploadedImage>) {
      if (avatar.type === AvatarStateType.Uploading) {
        avatar.type = AvatarStateType.WaitForBackendChange;
      }
    },
    uploadImageFailure(state) {
      state.avatar = { type: AvatarStateType.Error };
    },

    retrieveAvatars(state) {
      state.state = numericState.loading();
    },
    retrieveAvatarsSuccess(state, { payload }: PayloadAction<StandardAvatar[]>) {
      state.state = numericState.success(payload);
    },
    retrieveAvatarsFailure(state, { payload }: PayloadAction<Failure>) {
      state.state = numericState.failure(payload);
    },
    selectLumtorAvatar(state, _action: PayloadAction<{ imageId: string; name: string }>) {
      state.avatar = { type: AvatarStateType.Default };
    },
    /** The payload is the image id of a standard avatar. */
    updateAvatar(_state, _action: PayloadAction<string>) {},
    updateAvatarFailure(_state, _action: PayloadAction<Failure>) {},

    deleteAvatar() {},
    /** The customer has confirmed the deletion. */
    removeAvatar() {},
    deleteAvatarFailure() {},
    setDeleteDialogState(state, { payload }: PayloadAction<DeleteDialogState>) {
      state.deleteDialogState = payload;
    },
    acceptDeleteDialog() {},
    hideDeleteDialog(state) {
      state.deleteDialogState = { state: 'hidden' };
    },

    setRejectedPermissionDialog(state, { payload }: PayloadAction<RejectedPermissionDialog>) {
      state.rejectedPermissionDialog = payload;
    },
    onRejectedPermissionDialogAccept() {},
    onRejectedPermissionDialogCancel() {},
  },
});
