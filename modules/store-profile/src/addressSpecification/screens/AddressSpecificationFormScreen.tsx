import { hapticUtils, isLoading, isSuccess, useSubmit } from 'lumtor-store-app-kit';
import { type User, useLocalization } from 'lumtor-store-core';
import { BottomSheet, type BottomSheetMethods, Color } from 'lumtor-store-design-system';
import { useLayoutEffect, useRef, useState } from 'react';
import { AddressSpecificationFormContainer } from '../form/AddressSpecificationFormContainer';
import {
  type AddressSpecification,
  AddressSpecificationSectionName as Section,
  type UserWithAddressId,
} from '../model/types';
import type { AddressSpecificationFormState } from '../store/addressSpecificationFormState';

interface Props {
  user: UserWithAddressId;
  /** Edits this section alone. */
  editableSection?: Section;
  showBackdrop?: boolean;
  hasBackgroundFooterColor?: boolean;
  /** Called once the sheet has closed after a successful submission. */
  onSubmitSuccess: () => void;
  /** Called once the sheet has closed in any other way. */
  onDismiss: () => void;

  firstSectionName: Section;
  initialAddressSpecification?: AddressSpecification;
  unconfirmedSpecification?: AddressSpecification;
  addressSpecificationFormSubmissionState: AddressSpecificationFormState['formSubmissionState'];
  submitAddressSpecification: (specification: AddressSpecification) => void;
  onUserUpdate: (user: User) => void;
  onComponentWillUnmount: () => void;
}

export const AddressSpecificationFormScreen = ({
  addressSpecificationFormSubmissionState,
  editableSection,
  firstSectionName,
  hasBackgroundFooterColor,
  initialAddressSpecification,
  onComponentWillUnmount,
  onDismiss,
  onSubmitSuccess,
  onUserUpdate,
  showBackdrop,
  submitAddressSpecification,
  unconfirmedSpecification,
  user,
}: Props) => {
  const { l10n } = useLocalization();
  const sheet = useRef<BottomSheetMethods>(null);
  // All details are sent together. Without those that an earlier visit is still saving, this one
  // would take them back.
  const [unconfirmedAtStart] = useState(unconfirmedSpecification);
  const [valueAtReset, setValueAtReset] = useState<AddressSpecification>();
  const initialValue = valueAtReset ?? unconfirmedAtStart ?? initialAddressSpecification;

  // Stored details that lack the building type start with that question.
  const lacksBuildingType =
    initialValue !== undefined &&
    !initialValue.addressSpecification.buildingType &&
    firstSectionName === Section.BuildingType;
  // Changing the building type clears all answers, so it turns a single section into the full form.
  const [wasReset, setWasReset] = useState(false);
  const singleSection = wasReset || lacksBuildingType ? undefined : editableSection;

  // A layout effect, like the form's start: the intercom section reads the last name on mount.
  useLayoutEffect(() => {
    onUserUpdate(user);
  }, [onUserUpdate, user]);

  const [state, submit] = useSubmit(
    addressSpecificationFormSubmissionState,
    (specification: AddressSpecification) =>
      submitAddressSpecification({ ...specification, addressId: user.address.id }),
    {
      whileUnfocused: true,
      onSuccess: () => {
        hapticUtils.trigger('notificationSuccess');
        sheet.current?.close();
      },
      onError: () => hapticUtils.trigger('notificationError'),
    },
  );

  return (
    <BottomSheet
      accessibilityLabel={l10n('AddressSpecificationForm.Header.Title.COPY')}
      footerBackgroundColor={hasBackgroundFooterColor ? Color.Grey0 : undefined}
      handleBackgroundColor={singleSection ? undefined : Color.Grey0}
      keyboardShouldPersistTaps="handled"
      onClose={() => (isSuccess(state) ? onSubmitSuccess() : onDismiss())}
      ref={sheet}
      renderContent={() => (
        <AddressSpecificationFormContainer
          editableSection={singleSection}
          initialValue={initialValue}
          isKeyboardAwareContentContainer
          isSubmitting={isLoading(state)}
          onComponentWillUnmount={onComponentWillUnmount}
          onReset={() => {
            setWasReset(true);
            // Details that are changed elsewhere meanwhile must not replace the new answers.
            setValueAtReset(initialValue);
          }}
          onSubmit={submit}
          startSection={
            initialValue && !lacksBuildingType
              ? (editableSection ?? Section.Summary)
              : firstSectionName
          }
        />
      )}
      showBackdrop={showBackdrop}
      sizingMode="wrap_content"
    />
  );
};
