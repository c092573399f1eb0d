import { useLocalization } from 'lumtor-store-core';
import { Color, KeyboardAwareContentContainer, useOnUnmount } from 'lumtor-store-design-system';
import { type ComponentType, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  formatFormDataToAddressSpecification,
  parseAddressSpecificationToFormData,
} from '../model/formData';
import {
  type AddressSpecification,
  type AddressSpecificationFormData,
  AddressSpecificationSectionName as Section,
} from '../model/types';
import type { AddressSpecificationFormConfig } from '../store/addressSpecificationFormSelectors';
import type { SectionUpdate } from '../store/addressSpecificationFormSlice';
import { FormHeader, SectionCard } from './controls';
import {
  AccessCodeSection,
  ApartmentNumberSection,
  BuildingFeaturesSection,
  BuildingNameSection,
  BuildingTypeSection,
  ElevatorSection,
  FloorNumberSection,
  IntercomSection,
  type SectionProps,
  SummarySection,
} from './sections';

const sectionComponents: { [Name in Section]: ComponentType<SectionProps<Name>> } = {
  [Section.AccessCode]: AccessCodeSection,
  [Section.ApartmentNumber]: ApartmentNumberSection,
  [Section.BuildingFeatures]: BuildingFeaturesSection,
  [Section.BuildingName]: BuildingNameSection,
  [Section.BuildingType]: BuildingTypeSection,
  [Section.Elevator]: ElevatorSection,
  [Section.FloorNumber]: FloorNumberSection,
  [Section.Intercom]: IntercomSection,
  [Section.Summary]: SummarySection,
};

interface Props {
  /** The stored details, if there are any. */
  initialValue?: AddressSpecification;
  /** Edits this section alone. */
  editableSection?: Section;
  /** Active on mount. */
  startSection: Section;
  isSubmitting: boolean;
  /** True if the parent scrolls, and keeps its content above the keyboard and the bottom inset. */
  isKeyboardAwareContentContainer?: boolean;
  /** Called when the answers are cleared, because the customer has changed the building type. */
  onReset: () => void;
  onSubmit: (specification: AddressSpecification) => void;
  onComponentWillUnmount: () => void;

  activeSectionName?: Section;
  data: AddressSpecificationFormData;
  config: AddressSpecificationFormConfig;
  visibleSections: readonly Section[];
  isFormSubmittable: boolean;
  canGoBack: boolean;

  goToNextSection: () => void;
  goToPreviousSection: () => void;
  updateActiveSection: (section: Section) => void;
  updateData: (data: AddressSpecificationFormData) => void;
  updateSectionData: (update: SectionUpdate) => void;
  reset: () => void;
}

export const AddressSpecificationForm = ({
  activeSectionName,
  canGoBack,
  config,
  data,
  editableSection,
  goToNextSection,
  goToPreviousSection,
  initialValue,
  isFormSubmittable,
  isKeyboardAwareContentContainer,
  isSubmitting,
  onComponentWillUnmount,
  onReset,
  onSubmit,
  reset,
  startSection,
  updateActiveSection,
  updateData,
  updateSectionData,
  visibleSections,
}: Props) => {
  const { l10n } = useLocalization();
  const buildingType = data.BuildingType?.value;

  // Layout effects, so that the section left active by the previous visit is never painted.
  useLayoutEffect(() => {
    if (initialValue) updateData(parseAddressSpecificationToFormData(initialValue));
  }, [initialValue, updateData]);
  // Separate, because `initialValue` also changes when the details have been saved.
  useLayoutEffect(() => {
    updateActiveSection(startSection);
  }, [startSection, updateActiveSection]);

  useOnUnmount(() => {
    reset();
    onComponentWillUnmount();
  });

  const renderSection = <Name extends Section>(name: Name) => {
    const Component: ComponentType<SectionProps<Name>> = sectionComponents[name];
    return (
      <Component
        config={config[name]}
        isActive={name === (editableSection ?? activeSectionName)}
        isEditing={name === editableSection}
        isSubmitting={isSubmitting}
        // Remounting drops unsaved input when the type changes, and picks up `initialValue`.
        key={`${name}-${buildingType}`}
        onResetForm={() => {
          onReset();
          reset();
        }}
        onSubmit={(value) =>
          onSubmit(formatFormDataToAddressSpecification({ ...data, [name]: value }, initialValue))
        }
        onUpdateActiveSection={updateActiveSection}
        onUpdateComplete={goToNextSection}
        onUpdateSectionValue={(sectionName, value) =>
          updateSectionData({ sectionName, data: value })
        }
        onUpdateValue={(value) => updateSectionData({ sectionName: name, data: value })}
        value={data[name]}
      />
    );
  };

  // While they are being saved, the answers must stay as they were sent.
  const pointerEvents = isSubmitting ? 'none' : 'auto';
  const isChoosingType = activeSectionName === Section.BuildingType && !buildingType;
  const content = editableSection ? (
    <View pointerEvents={pointerEvents} style={styles.singleSection}>
      {renderSection(editableSection)}
    </View>
  ) : (
    <View pointerEvents={pointerEvents} style={styles.fullForm}>
      <FormHeader onGoBack={canGoBack ? goToPreviousSection : undefined} />
      <View style={styles.sections}>
        {visibleSections.map(renderSection)}
        {activeSectionName !== Section.Summary && !isChoosingType && (
          <SectionCard
            isActive={false}
            isPressable={isFormSubmittable}
            onCardPress={() => updateActiveSection(Section.Summary)}
            title={l10n('AddressSpecificationForm.SummarySection.Card.InactiveTitle.COPY')}
          />
        )}
      </View>
    </View>
  );

  const backgroundColor = editableSection ? Color.White : Color.Grey0;
  const paddingHorizontal = editableSection ? 8 : 16;
  return isKeyboardAwareContentContainer ? (
    <View style={{ backgroundColor, paddingHorizontal }}>{content}</View>
  ) : (
    <KeyboardAwareContentContainer
      backgroundColor={backgroundColor}
      isMainContentScrollDisabled={editableSection !== undefined}
      mainContent={content}
      paddingHorizontal={paddingHorizontal}
    />
  );
};

const styles = StyleSheet.create({
  fullForm: { paddingVertical: 12 },
  sections: { gap: 16 },
  singleSection: { paddingVertical: 4 },
});
