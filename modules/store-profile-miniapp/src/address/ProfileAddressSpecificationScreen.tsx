import { useSubmit } from 'lumtor-store-app-kit';
import type { Address } from 'lumtor-store-core';
import {
  AddressSpecificationScreen,
  type AddressSpecificationScreenProps,
} from 'lumtor-store-profile';
import { useState } from 'react';
import { WaitlistChangeAddressConfirmationModal } from './WaitlistChangeAddressConfirmationModal';

interface ProfileAddressSpecificationScreenProps extends AddressSpecificationScreenProps {
  initialAddress?: Address;
  shouldAskConfirmation: boolean;
}

export const ProfileAddressSpecificationScreen = ({
  initialAddress,
  shouldAskConfirmation,
  ...props
}: ProfileAddressSpecificationScreenProps) => {
  const [isAsking, setIsAsking] = useState(false);
  // The map screen counts a submission from the press on Save. Without this, it would take the
  // response to an earlier one, which can arrive while the dialog is open, for its own.
  const [state, submit] = useSubmit(props.checkAddressState, props.onAddressSpecificationSubmit);

  return (
    <>
      <AddressSpecificationScreen
        {...props}
        checkAddressState={state}
        onAddressSpecificationSubmit={shouldAskConfirmation ? () => setIsAsking(true) : submit}
      />
      <WaitlistChangeAddressConfirmationModal
        city={initialAddress?.city}
        isVisible={isAsking}
        onConfirm={() => {
          setIsAsking(false);
          submit();
        }}
        onDismiss={() => setIsAsking(false)}
      />
    </>
  );
};
