/*
 * Asks for the phone number as the last form of a registration or as one step of an activation.
 * The shared `PhoneNumberForm` collects the number, and `useSubmit` passes it to
 * `onSavePhoneNumber`. In a registration the server may refuse data from earlier screens, so the
 * error is sorted by field: a refused phone number is shown here, others are reported through
 * callbacks.
 */
import { isLoading, useStayWhile, useSubmit } from 'lumtor-store-app-kit';
import {
  type CustomerType,
  isAddressFieldInvalid,
  isFieldInvalid,
  useLocalization,
} from 'lumtor-store-core';
import type { FullScreenComponentProviderImpl } from 'lumtor-store-design-system';
import { useOnUnmount } from 'lumtor-store-design-system';
import { fieldError, PhoneNumberForm } from 'lumtor-store-profile';
import { withSafeArea } from '../components/withSafeArea';
import type { FormState } from './formStates';
import { serverFieldErrors } from './serverFieldErrors';

interface Props {
  customerType: CustomerType;
  fullScreenComponentProvider: FullScreenComponentProviderImpl;
  state: FormState;
  onComponentWillUnmount: () => void;
  onSavePhoneNumber: (phoneNumber: string) => void;
  // Only the registration passes these: its request is sent from this screen.
  onInvalidAddress?: () => void;
  onInvalidBusinessRegistration?: () => void;
  onInvalidEmail?: () => void;
  /**
   * Its presence also marks the screen as part of a registration and switches on `useStayWhile`
   * below, so leave it out where no account is created.
   */
  onUserRegistered?: (customerType: CustomerType) => void;
}

export const RegistrationPhoneNumberScreen = withSafeArea(
  ({
    customerType,
    fullScreenComponentProvider,
    onComponentWillUnmount,
    onInvalidAddress,
    onInvalidBusinessRegistration,
    onInvalidEmail,
    onSavePhoneNumber,
    onUserRegistered,
    state,
  }: Props) => {
    const { l10n } = useLocalization();
    useOnUnmount(onComponentWillUnmount);
    const [, submit] = useSubmit(state, onSavePhoneNumber, {
      onSuccess: () => onUserRegistered?.(customerType),
      // The checks are independent, not alternatives. A refusal that names both the email and an
      // address field calls `onInvalidEmail` and then `onInvalidAddress`, so a caller that
      // navigates in them must expect more than one call. An error without details matches no
      // specific field.
      onError: ({ data: error }) => {
        if (isFieldInvalid(error?.details, 'email')) onInvalidEmail?.();
        if (isFieldInvalid(error?.details, 'business_registration_number')) {
          onInvalidBusinessRegistration?.();
        }
        if (isAddressFieldInvalid(error?.details)) onInvalidAddress?.();
      },
    });

    // The account is being created, and only this screen can tell the host about it.
    useStayWhile(isLoading(state) && onUserRegistered !== undefined);

    return (
      <PhoneNumberForm
        errors={serverFieldErrors(
          state,
          'phone',
          fieldError('Generic.InputField.PhoneNumberInputField.HelperInvalid'),
        )}
        fullScreenComponentProvider={fullScreenComponentProvider}
        isSubmissionLoading={isLoading(state)}
        onSubmit={submit}
        subtitle={l10n('Entry.RegistrationPhoneNumber.Header.Subtitle.COPY')}
        title={l10n('Entry.RegistrationPhoneNumber.Header.Title.COPY')}
      />
    );
  },
);
