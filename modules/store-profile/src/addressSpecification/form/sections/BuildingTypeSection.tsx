import { useLocalization } from 'lumtor-store-core';
import { ConfirmationDialogModal } from 'lumtor-store-design-system';
import { useState } from 'react';
import { BuildingTypeIcons } from '../../model/constants';
import { BuildingType, type AddressSpecificationSectionName as Section } from '../../model/types';
import { AddressSpecificationFormTestIDs as TestIDs } from '../../testIDs';
import { IconButtonSelector, SectionCard } from '../controls';
import type { SectionProps } from './section';

export const BuildingTypeSection = ({
  isActive,
  isEditing,
  onResetForm,
  onSubmit,
  onUpdateComplete,
  onUpdateValue,
  value,
}: SectionProps<Section.BuildingType>) => {
  const { l10n } = useLocalization();
  /** The type that the dialog asks the customer to confirm. */
  const [pendingType, setPendingType] = useState<BuildingType>();
  const closeDialog = () => setPendingType(undefined);

  const continueWith = (type: BuildingType) => {
    onUpdateValue({ value: type });
    onUpdateComplete();
  };
  const choose = (type: BuildingType) => {
    if (value && value.value !== type) setPendingType(type);
    else if (value && isEditing) onSubmit(value);
    else continueWith(type);
  };
  const confirm = () => {
    closeDialog();
    if (!pendingType) return;
    onResetForm();
    continueWith(pendingType);
  };

  const options = (['House', 'Apartment'] as const).map((name) => ({
    title: l10n(`AddressSpecificationForm.BuildingTypeSection.${name}.Title.COPY`),
    accessibilityLabel: l10n(
      `AddressSpecificationForm.BuildingTypeSection.${name}.Title.ACCESSIBILITY.LABEL`,
    ),
    accessibilityHint: l10n(
      `AddressSpecificationForm.BuildingTypeSection.${name}.Title.ACCESSIBILITY.HINT`,
    ),
    iconKey: BuildingTypeIcons[BuildingType[name]],
    selected: value?.value === BuildingType[name],
    testID: TestIDs.BuildingTypeSection[`${name}Button`],
    onPress: () => choose(BuildingType[name]),
  }));

  return (
    <>
      <SectionCard
        isActive={isActive}
        isShadowVisible={!isEditing}
        testID={TestIDs.BuildingTypeSection.Card}
        title={l10n('AddressSpecificationForm.BuildingTypeSection.Card.Title.COPY')}
      >
        <IconButtonSelector options={options} />
      </SectionCard>
      <ConfirmationDialogModal
        isVisible={pendingType !== undefined}
        model={{
          title: l10n('AddressSpecificationForm.Dialog.BuildingTypeChange.Title.COPY'),
          body: l10n('AddressSpecificationForm.Dialog.BuildingTypeChange.Body.COPY'),
          buttons: [
            { title: l10n('Generic.Action.No.Value.COPY'), onPress: closeDialog },
            { title: l10n('Generic.Action.Yes.Value.COPY'), onPress: confirm },
          ],
        }}
        onDismiss={closeDialog}
      />
    </>
  );
};
