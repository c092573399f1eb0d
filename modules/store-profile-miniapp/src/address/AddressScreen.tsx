import { useOnChange } from 'lumtor-store-app-kit';
import { type Address, useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal, useOnUnmount } from 'lumtor-store-design-system';
import { AddressForm } from 'lumtor-store-profile';
import { useState } from 'react';
import { getAddressCountry } from './getAddressCountry';

interface AddressScreenProps {
  initialAddress?: Address;
  isAddressInValid: boolean;
  isLoading: boolean;
  isSubmitted: boolean;
  shouldAskConfirmation: boolean;
  onAddressSubmit: (address: Address) => void;
  onComponentWillUnmount: () => void;
  onSubmitSuccess: () => void;
}

export const AddressScreen = ({
  initialAddress,
  isAddressInValid,
  isLoading,
  isSubmitted,
  onAddressSubmit,
  onComponentWillUnmount,
  onSubmitSuccess,
  shouldAskConfirmation,
}: AddressScreenProps) => {
  const { l10n } = useLocalization();
  const [pendingAddress, setPendingAddress] = useState<Address>();
  useOnUnmount(onComponentWillUnmount);

  // Not on mount: a save that finished after the last visit must not close this one.
  useOnChange(isSubmitted, () => {
    if (isSubmitted) onSubmitSuccess();
  });

  return (
    <>
      <AddressForm
        checkAddress={shouldAskConfirmation ? setPendingAddress : onAddressSubmit}
        country={getAddressCountry()}
        headerSubtitle={l10n('Profile.Address.Header.Subtitle.COPY')}
        headerTitle={l10n('Profile.Address.Header.Title.COPY')}
        initialAddress={initialAddress}
        isAddressInvalid={isAddressInValid}
        isLoading={isLoading}
      />
      <WaitlistChangeAddressConfirmationModal
        city={initialAddress?.city}
        isVisible={pendingAddress !== undefined}
        onConfirm={() => {
          setPendingAddress(undefined);
          if (pendingAddress) onAddressSubmit(pendingAddress);
        }}
        onDismiss={() => setPendingAddress(undefined)}
      />
    </>
  );
};

interface ConfirmationProps {
  /** The city of the current address. */
  city?: string;
  isVisible: boolean;
  onConfirm: () => void;
  onDismiss: () => void;
}

const WaitlistChangeAddressConfirmationModal = ({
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
