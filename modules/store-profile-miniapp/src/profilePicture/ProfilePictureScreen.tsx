import {
  isSuccess,
  type NumericAsyncState,
  RejectedPermissionDialogModal,
  UnloadedView,
} from 'lumtor-store-app-kit';
import { type Translate, useLocalization } from 'lumtor-store-core';
import {
  ConfirmationDialogModal,
  type MenuOption,
  MenuOptionSheetContent,
  MenuOptionType,
  ToggleBottomSheet,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import type { StandardAvatar, UserProfile } from '../profileMenu/ProfileMenuRepositoryImpl';
import type { AvatarSource } from '../shared/sharedSelectors';
import { AvatarList } from './AvatarList';
import type { RejectedPermissionDialog } from './profilePictureSlice';

interface MenuProps {
  isDeleteAvatarButtonVisible: boolean;
  onDeleteAvatarPressed: () => void;
  onPickFromLibraryPressed: () => void;
  onTakePicturePressed: () => void;
  setIsBottomSheetVisible: (isVisible: boolean) => void;
}

interface ProfilePictureScreenProps extends MenuProps {
  state: NumericAsyncState<StandardAvatar[]>;
  avatarSource?: AvatarSource;
  isBottomSheetVisible: boolean;
  isDeleteDialogVisible: boolean;
  isUploading: boolean;
  rejectedPermissionDialog: RejectedPermissionDialog;
  userProfile: UserProfile | null;
  onComponentDidMount: () => void;
  onConfirmDeleteDialogPressed: () => void;
  onErrorRetryPress: () => void;
  onHideDeleteDialogPressed: () => void;
  onLumtorAvatarSelected: (avatar: { imageId: string; name: string }) => void;
  onRejectedPermissionDialogAccept: () => void;
  onRejectedPermissionDialogCancel: () => void;
}

/** The library and camera rows leave the sheet open until the permission is granted. */
const createMenuOptions = (l10n: Translate, props: MenuProps): MenuOption[] => {
  const option = (
    name: 'ChooseFromLibraryButton' | 'RemovePictureButton' | 'TakePictureButton',
    onPress: () => void,
    type = MenuOptionType.Normal,
  ) => {
    const testID = `Profile.ProfilePicture.BottomSheet.${name}` as const;
    return {
      accessibilityHint: l10n(`${testID}.Title.ACCESSIBILITY.HINT`),
      onPress: () => onPress(),
      testID,
      title: l10n(`${testID}.Title.COPY`),
      type,
    };
  };

  return [
    option('ChooseFromLibraryButton', props.onPickFromLibraryPressed),
    option('TakePictureButton', props.onTakePicturePressed),
    ...(props.isDeleteAvatarButtonVisible
      ? [option('RemovePictureButton', props.onDeleteAvatarPressed, MenuOptionType.Destructive)]
      : []),
    {
      accessibilityHint: l10n('Generic.Action.Cancel.Value.ACCESSIBILITY.HINT'),
      onPress: () => props.setIsBottomSheetVisible(false),
      testID: 'Generic.Action.Cancel',
      title: l10n('Generic.Action.Cancel.Value.COPY'),
      type: MenuOptionType.Cancel,
    },
  ];
};

export const ProfilePictureScreen = (props: ProfilePictureScreenProps) => {
  const { avatarSource, onComponentDidMount, setIsBottomSheetVisible, state } = props;
  const { l10n } = useLocalization();
  useEffect(() => {
    onComponentDidMount();
  }, [onComponentDidMount]);

  if (!isSuccess(state)) return <UnloadedView onRetry={props.onErrorRetryPress} state={state} />;

  return (
    <>
      <AvatarList
        avatarSource={avatarSource}
        avatars={state.data}
        isUploading={props.isUploading}
        onAvatarPress={() => setIsBottomSheetVisible(true)}
        onStandardAvatarPress={({ imageId, name }) =>
          props.onLumtorAvatarSelected({ imageId, name })
        }
        selectedImageUrl={
          avatarSource?.type === 'local' ? undefined : props.userProfile?.avatar?.imageUrl
        }
      />
      <ToggleBottomSheet
        accessibilityLabel={l10n('Profile.ProfilePicture.Header.Title.COPY')}
        onDismiss={() => setIsBottomSheetVisible(false)}
        renderContent={() => (
          <MenuOptionSheetContent menuOptions={createMenuOptions(l10n, props)} />
        )}
        show={props.isBottomSheetVisible}
      />
      <DeleteAvatarDialogModal
        isVisible={props.isDeleteDialogVisible}
        onConfirm={props.onConfirmDeleteDialogPressed}
        onDismiss={props.onHideDeleteDialogPressed}
      />
      <RejectedPermissionDialogModal
        {...props.rejectedPermissionDialog}
        onConfirm={props.onRejectedPermissionDialogAccept}
        onDismiss={props.onRejectedPermissionDialogCancel}
      />
    </>
  );
};

interface DeleteAvatarDialogModalProps {
  isVisible: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

/** Confirms removing the customer's photo, and replacing it with a standard avatar. */
const DeleteAvatarDialogModal = ({
  isVisible,
  onConfirm,
  onDismiss,
}: DeleteAvatarDialogModalProps) => {
  const { l10n } = useLocalization();
  const key = 'Profile.ProfilePicture.RemovePhotoConfirmationDialog';
  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{
        title: l10n(`${key}.Title.COPY`),
        body: l10n(`${key}.Body.COPY`),
        buttons: [
          { title: l10n(`${key}.CancelButton.COPY`), onPress: onDismiss },
          { title: l10n(`${key}.ConfirmButton.COPY`), onPress: onConfirm },
        ],
      }}
      onDismiss={onDismiss}
    />
  );
};
