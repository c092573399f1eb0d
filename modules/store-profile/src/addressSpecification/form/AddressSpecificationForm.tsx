import { useLocalization } from 'lumtor-store-core';
import {
  Color,
  KeyboardAwareContentContainer,
  ScreenContentContainer,
  useOnUnmount,
} from 'lumtor-store-design-system';
import { type ComponentType, useLayoutEffect, useState } from 'react';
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
  isSubmitting: boolean;
  /** True if the parent already keeps its content above the keyboard. */
  isKeyboardAwareContentContainer?: boolean;
  onSubmit: (specification: AddressSpecification) => void;
  onComponentWillUnmount: () => void;

  activeSectionName?: Section;
  firstSectionName: Section;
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
  firstSectionName,
  goToNextSection,
  goToPreviousSection,
  initialValue,
  isFormSubmittable,
  isKeyboardAwareContentContainer,
  isSubmitting,
  onComponentWillUnmount,
  onSubmit,
  reset,
  updateActiveSection,
  updateData,
  updateSectionData,
  visibleSections,
}: Props) => {
  const { l10n } = useLocalization();
  // Changing the building type clears all answers, so it turns a single section into the full form.
  const [wasReset, setWasReset] = useState(false);
  // Stored details that lack the building type start with that question.
  const lacksBuildingType =
    initialValue !== undefined &&
    !initialValue.addressSpecification.buildingType &&
    firstSectionName === Section.BuildingType;
  const singleSection = wasReset || lacksBuildingType ? undefined : editableSection;
  const buildingType = data.BuildingType?.value;

  const startSection =
    initialValue && !lacksBuildingType ? (editableSection ?? Section.Summary) : firstSectionName;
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
        isActive={name === (singleSection ?? activeSectionName)}
        isEditing={name === singleSection}
        isSubmitting={isSubmitting}
        // Remounting drops unsaved input when the type changes, and picks up `initialValue`.
        key={`${name}-${buildingType}`}
        onResetForm={() => {
          setWasReset(true);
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
  const content = singleSection ? (
    <View pointerEvents={pointerEvents} style={styles.singleSection}>
      {renderSection(singleSection)}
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

  const Container = isKeyboardAwareContentContainer
    ? ScreenContentContainer
    : KeyboardAwareContentContainer;
  return (
    <Container
      backgroundColor={singleSection ? Color.White : Color.Grey0}
      isMainContentScrollDisabled={singleSection !== undefined}
      mainContent={content}
      paddingHorizontal={singleSection ? 8 : 16}
    />
  );
};

const styles = StyleSheet.create({
  fullForm: { paddingVertical: 12 },
  sections: { gap: 16 },
  singleSection: { paddingVertical: 4 },
});
