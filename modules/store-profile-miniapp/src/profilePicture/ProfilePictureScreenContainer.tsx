import { connect } from 'react-redux';
import type { RootState } from '../store';
import { ProfilePictureScreen } from './ProfilePictureScreen';
import {
  selectAvatarSourceOrEmptyIfStandard,
  selectIsBottomSheetVisible,
  selectIsDeleteAvatarButtonVisible,
  selectIsDeleteDialogVisible,
  selectIsUploadingUserImage,
  selectMaybeUserProfile,
  selectRejectedPermissionDialog,
  selectScreenState,
} from './profilePictureSelectors';
import { profilePictureSlice } from './profilePictureSlice';

const { actions } = profilePictureSlice;

const mapStateToProps = (state: RootState) => ({
  avatarSource: selectAvatarSourceOrEmptyIfStandard(state),
  isBottomSheetVisible: selectIsBottomSheetVisible(state),
  isDeleteAvatarButtonVisible: selectIsDeleteAvatarButtonVisible(state),
  isDeleteDialogVisible: selectIsDeleteDialogVisible(state),
  isUploading: selectIsUploadingUserImage(state),
  rejectedPermissionDialog: selectRejectedPermissionDialog(state),
  state: selectScreenState(state),
  userProfile: selectMaybeUserProfile(state),
});

export const ProfilePictureScreenContainer = connect(mapStateToProps, {
  onComponentDidMount: actions.retrieveAvatars,
  onConfirmDeleteDialogPressed: actions.acceptDeleteDialog,
  onDeleteAvatarPressed: actions.deleteAvatar,
  onErrorRetryPress: actions.retrieveAvatars,
  onHideDeleteDialogPressed: actions.hideDeleteDialog,
  onLumtorAvatarSelected: actions.selectLumtorAvatar,
  onPickFromLibraryPressed: actions.pickImageFromLibrary,
  onRejectedPermissionDialogAccept: actions.onRejectedPermissionDialogAccept,
  onRejectedPermissionDialogCancel: actions.onRejectedPermissionDialogCancel,
  onTakePicturePressed: actions.takeCameraImage,
  setIsBottomSheetVisible: actions.setIsBottomSheetVisible,
})(ProfilePictureScreen);
