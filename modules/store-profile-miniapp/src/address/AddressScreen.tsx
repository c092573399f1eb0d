import { isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import { type Address, isAddressInvalidError, useLocalization } from 'lumtor-store-core';
import { useOnUnmount } from 'lumtor-store-design-system';
import { AddressForm } from 'lumtor-store-profile';
import { useState } from 'react';
import type { AddressSubmission } from './addressSlice';
import { getAddressCountry } from './getAddressCountry';
import { WaitlistChangeAddressConfirmationModal } from './WaitlistChangeAddressConfirmationModal';

interface AddressScreenProps {
  initialAddress?: Address;
  shouldAskConfirmation: boolean;
  submission: AddressSubmission;
  onAddressSubmit: (address: Address) => void;
  onComponentWillUnmount: () => void;
  onSubmitSuccess: () => void;
}

export const AddressScreen = ({
  initialAddress,
  onAddressSubmit,
  onComponentWillUnmount,
  onSubmitSuccess,
  shouldAskConfirmation,
  submission,
}: AddressScreenProps) => {
  const { l10n } = useLocalization();
  const [pendingAddress, setPendingAddress] = useState<Address>();
  useOnUnmount(onComponentWillUnmount);

  const [state, submit] = useSubmit(submission, onAddressSubmit, {
    onSuccess: () => onSubmitSuccess(),
  });

  return (
    <>
      <AddressForm
        checkAddress={shouldAskConfirmation ? setPendingAddress : submit}
        country={getAddressCountry()}
        headerSubtitle={l10n('Profile.Address.Header.Subtitle.COPY')}
        headerTitle={l10n('Profile.Address.Header.Title.COPY')}
        initialAddress={initialAddress}
        isAddressInvalid={isError(state) && isAddressInvalidError(state.data)}
        isLoading={isLoading(state)}
      />
      <WaitlistChangeAddressConfirmationModal
        city={initialAddress?.city}
        isVisible={pendingAddress !== undefined}
        onConfirm={() => {
          setPendingAddress(undefined);
          if (pendingAddress) submit(pendingAddress);
        }}
        onDismiss={() => setPendingAddress(undefined)}
      />
    </>
  );
};
