import { useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal } from 'lumtor-store-design-system';

interface ConfirmationProps {
  /** The city of the current address. */
  city?: string;
  isVisible: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

/** Warns that moving can cost the place on the waitlist. */
export const WaitlistChangeAddressConfirmationModal = ({
  city,
  isVisible,
  onConfirm,
  onDismiss,
}: ConfirmationProps) => {
  const { l10n } = useLocalization();
  const key = 'Profile.Address.WaitlistChangeAddressConfirmationDialog';
  return (
    <ConfirmationDialogModal
      isVisible={isVisible}
      model={{
        title: l10n(`${key}.Title.COPY`),
        body: city ? l10n(`${key}.CityKnownBody.COPY`, city) : l10n(`${key}.CityUnKnownBody.COPY`),
        buttons: [
          { title: l10n(`${key}.CancelButton.Title.COPY`), onPress: onDismiss },
          { title: l10n(`${key}.ConfirmButton.Title.COPY`), onPress: onConfirm },
        ],
      }}
      onDismiss={onDismiss}
    />
  );
};
