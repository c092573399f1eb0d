import { hapticUtils, isLoading, useOnStateChange } from 'lumtor-store-app-kit';
import { type User, useLocalization } from 'lumtor-store-core';
import { BottomSheet, type BottomSheetMethods, Color } from 'lumtor-store-design-system';
import { useLayoutEffect, useRef } from 'react';
import { AddressSpecificationFormContainer } from '../form/AddressSpecificationFormContainer';
import type {
  AddressSpecification,
  AddressSpecificationSectionName,
  UserWithAddressId,
} from '../model/types';
import type { AddressSpecificationFormState } from '../store/addressSpecificationFormState';

interface Props {
  user: UserWithAddressId;
  /** Edits this section alone. */
  editableSection?: AddressSpecificationSectionName;
  showBackdrop?: boolean;
  hasBackgroundFooterColor?: boolean;
  /** Called once the sheet has closed after a successful submission. */
  onSubmitSuccess: () => void;
  /** Called once the sheet has closed in any other way. */
  onDismiss: () => void;

  initialAddressSpecification?: AddressSpecification;
  addressSpecificationFormSubmissionState: AddressSpecificationFormState['formSubmissionState'];
  submitAddressSpecification: (specification: AddressSpecification) => void;
  onUserUpdate: (user: User) => void;
  onComponentWillUnmount: () => void;
}

export const AddressSpecificationFormScreen = ({
  addressSpecificationFormSubmissionState: submissionState,
  editableSection,
  hasBackgroundFooterColor,
  initialAddressSpecification,
  onComponentWillUnmount,
  onDismiss,
  onSubmitSuccess,
  onUserUpdate,
  showBackdrop,
  submitAddressSpecification,
  user,
}: Props) => {
  const { l10n } = useLocalization();
  const sheet = useRef<BottomSheetMethods>(null);
  const hasSucceeded = useRef(false);
  const lastSubmitted = useRef<string>(undefined);
  const isSubmitting = isLoading(submissionState);

  // A layout effect, like the form's start: the intercom section reads the last name on mount.
  useLayoutEffect(() => {
    onUserUpdate(user);
  }, [onUserUpdate, user]);

  useOnStateChange(submissionState, {
    whileUnfocused: true,
    onSuccess: () => {
      // The late response to an earlier sheet, which was closed while it was saving.
      if (lastSubmitted.current === undefined) return;
      hapticUtils.trigger('notificationSuccess');
      hasSucceeded.current = true;
      sheet.current?.close();
    },
    onError: () => hapticUtils.trigger('notificationError'),
  });

  const submit = (specification: AddressSpecification) => {
    // Tiles and the return key stay usable during a request. Only a changed answer replaces it.
    const json = JSON.stringify(specification);
    if (hasSucceeded.current || (isSubmitting && json === lastSubmitted.current)) return;
    lastSubmitted.current = json;
    submitAddressSpecification({ ...specification, addressId: user.address.id });
  };

  return (
    <BottomSheet
      accessibilityLabel={l10n('AddressSpecificationForm.Header.Title.COPY')}
      footerBackgroundColor={hasBackgroundFooterColor ? Color.Grey0 : undefined}
      keyboardShouldPersistTaps="handled"
      onClose={() => (hasSucceeded.current ? onSubmitSuccess() : onDismiss())}
      ref={sheet}
      renderContent={() => (
        <AddressSpecificationFormContainer
          editableSection={editableSection}
          initialValue={initialAddressSpecification}
          isKeyboardAwareContentContainer
          isSubmitting={isSubmitting}
          onComponentWillUnmount={onComponentWillUnmount}
          onSubmit={submit}
        />
      )}
      showBackdrop={showBackdrop}
      sizingMode="wrap_content"
    />
  );
};
