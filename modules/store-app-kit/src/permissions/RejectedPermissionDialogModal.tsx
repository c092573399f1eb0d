import { useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal } from 'lumtor-store-design-system';
import { useState } from 'react';
import { Platform } from 'react-native';

export type RejectedPermission = 'library' | 'camera';

interface RejectedPermissionDialogModalProps {
  isVisible: boolean;
  permission?: RejectedPermission;
  /** Should open the system settings. */
  onConfirm: () => void;
  onDismiss: () => void;
}

const dialogName = (permission?: RejectedPermission) => {
  if (permission === 'library') return 'OpenLibraryPermissionSettingDialog';
  return Platform.OS === 'android'
    ? 'OpenLibraryAndCameraPermissionDialog'
    : 'OpenCameraPermissionSettingDialog';
};

/** Invites the customer to the system settings after a permission was blocked. */
export const RejectedPermissionDialogModal = ({
  isVisible,
  onConfirm,
  onDismiss,
  permission,
}: RejectedPermissionDialogModalProps) => {
  const { l10n } = useLocalization();
  // Keep the texts while the dialog fades out, when callers have already cleared `permission`.
  const [shownPermission, setShownPermission] = useState(permission);
  if (isVisible && permission !== shownPermission) setShownPermission(permission);
  const key = `Profile.ProfilePicture.${dialogName(shownPermission)}` as const;

  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{
        title: l10n(`${key}.Title.COPY`),
        body: l10n(`${key}.Body.COPY`),
        buttons: [
          { title: l10n('Generic.Action.Cancel.Value.COPY'), onPress: onDismiss },
          { title: l10n(`${key}.AcceptButton.COPY`), onPress: onConfirm },
        ],
      }}
      onDismiss={onDismiss}
    />
  );
};
