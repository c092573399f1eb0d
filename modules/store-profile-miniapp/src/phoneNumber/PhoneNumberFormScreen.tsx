import { isError, isLoading, useSubmit } from 'lumtor-store-app-kit';
import { localizedMessageOfError, useLocalization } from 'lumtor-store-core';
import { useOnUnmount } from 'lumtor-store-design-system';
import { fieldError, PhoneNumberForm } from 'lumtor-store-profile';
import { useRef } from 'react';
import type { FullScreenComponentProvider } from '../overlay';
import { MissingUserView } from '../shared/MissingUserView';
import type { PhoneNumberSubmission } from './phoneNumberFormSlice';

interface PhoneNumberFormScreenProps {
  state: PhoneNumberSubmission;
  /** Undefined while loading; empty if the customer has none. */
  phoneNumber?: string;
  /** The host then verifies and saves the number. */
  isPhoneVerificationEnabled: boolean;
  fullScreenComponentProvider: FullScreenComponentProvider;
  onComponentWillUnmount: () => void;
  onPhoneNumberSave: (phoneNumber: string, isPhoneVerificationEnabled: boolean) => void;
  updatePhoneNumber: (phoneNumber: string) => void;
}

/** The host covers the form only some time after it was asked to verify the number. */
const VERIFICATION_OPENING_MS = 1000;

const toErrors = (state: PhoneNumberSubmission) => {
  if (!isError(state)) return [];
  const { message, testID } = fieldError('Generic.InputField.PhoneNumberInputField.HelperInvalid');
  return [{ message: localizedMessageOfError(state.data) ?? message, testID }];
};

export const PhoneNumberFormScreen = ({
  fullScreenComponentProvider,
  isPhoneVerificationEnabled,
  onComponentWillUnmount,
  onPhoneNumberSave,
  phoneNumber,
  updatePhoneNumber,
  ...props
}: PhoneNumberFormScreenProps) => {
  const { l10n } = useLocalization();
  useOnUnmount(onComponentWillUnmount);
  const [state, submit] = useSubmit(props.state, updatePhoneNumber, {
    onSuccess: ({ data }) => onPhoneNumberSave(data, isPhoneVerificationEnabled),
  });

  const verificationRequestedAt = useRef(Number.NEGATIVE_INFINITY);
  const requestVerification = (number: string) => {
    const now = performance.now();
    if (now - verificationRequestedAt.current < VERIFICATION_OPENING_MS) return;
    verificationRequestedAt.current = now;
    onPhoneNumberSave(number, true);
  };

  if (phoneNumber === undefined) return <MissingUserView />;
  return (
    <PhoneNumberForm
      errors={toErrors(state)}
      fullScreenComponentProvider={fullScreenComponentProvider}
      isProfileRoute
      isSubmissionLoading={isLoading(state)}
      onSubmit={isPhoneVerificationEnabled ? requestVerification : submit}
      subtitle={l10n('Profile.PhoneNumber.Header.Subtitle.COPY')}
      title={l10n('Profile.PhoneNumber.Header.Title.COPY')}
      value={phoneNumber}
    />
  );
};
