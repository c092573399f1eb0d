/*
 * Asks for the customer's name and decides where the checkout goes once it is saved. The form's
 * submit runs through `useRemoteSubmit`, which gets the submission's state and calls back on its
 * result; an error is handed to the form for display.
 */
import type { LumtorNetworkError } from 'lumtor-store-core';
import { NameForm } from 'lumtor-store-profile';
import { useRemoteSubmit, withHaptics } from '../../paymentMethods/forms';
import { type RemoteData, remoteError } from '../../RemoteData';

interface NameFormScreenProps {
  initialFullName?: { firstName: string; lastName: string };
  isFirstCheckoutAutomationEnabled: boolean;
  nameSubmission: RemoteData<undefined, LumtorNetworkError>;
  preferredPaymentOptionId?: string;
  shouldSelectBrandDirectly: boolean;
  onComponentWillUnmount: () => void;
  onSelectBrandPress: () => void;
  onSelectPaymentMethodPress: () => void;
  onSubmitSuccess: () => void;
  submitName: (name: { firstname: string; lastname: string }) => void;
}

export const NameFormScreen = ({
  initialFullName,
  nameSubmission,
  ...props
}: NameFormScreenProps) => {
  /** An automated first checkout runs on into choosing a payment method. */
  const proceed = () => {
    // Automation applies only without a preferred payment option. With the flag on and no option,
    // the customer goes to the brand or the method choice; with the flag on and an option already
    // set, the name form simply ends.
    if (!props.isFirstCheckoutAutomationEnabled || props.preferredPaymentOptionId) {
      props.onSubmitSuccess();
    } else if (props.shouldSelectBrandDirectly) {
      props.onSelectBrandPress();
    } else {
      props.onSelectPaymentMethodPress();
    }
  };

  const [isSubmitting, submit] = useRemoteSubmit(
    nameSubmission,
    props.submitName,
    withHaptics({ onError: () => {}, onSuccess: proceed }),
  );

  return (
    <NameForm
      error={remoteError(nameSubmission)}
      firstname={initialFullName?.firstName}
      isKeyboardAwareContentContainer
      isSubmitting={isSubmitting}
      lastname={initialFullName?.lastName}
      onComponentWillUnmount={props.onComponentWillUnmount}
      onSubmit={submit}
      onSubmitSuccess={proceed}
    />
  );
};
