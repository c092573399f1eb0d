/*
 * Gives the address form's elements their test IDs, grouped by section. Fixed elements have plain
 * strings, while repeated ones build their ID from a floor, feature, code type or section name.
 * The generic helpers add a state suffix to an ID that the caller supplies.
 */
import type {
  AccessCodeType,
  AddressSpecificationSectionName,
  BuildingFeature,
} from './model/types';

/**
 * Returns the base ID unchanged while the state is off, and undefined if there is no base ID. For
 * example, `withSuffix('Selected')` turns 'Card' into 'Card.Selected' when on.
 */
const withSuffix = (suffix: string) => (baseId?: string, isOn?: boolean) =>
  baseId && isOn ? `${baseId}.${suffix}` : baseId;

export const AddressSpecificationFormTestIDs = {
  Generic: {
    selectedWithBaseId: withSuffix('Selected'),
    checkedWithBaseId: withSuffix('Checked'),
    toggledWithBaseId: withSuffix('Checked'),
    InputError: {
      MaxLength: 'Generic.InputError.MaxLength',
      Required: 'Generic.InputError.Required',
    },
    Confirmation: {
      YesButton: 'Generic.Confirmation.YesButton',
      NoButton: 'Generic.Confirmation.NoButton',
    },
  },
  SectionCard: {
    Title: 'SectionCard.Title',
    Subtitle: 'SectionCard.Subtitle',
    InactiveTitle: 'SectionCard.InactiveTitle',
    SaveButton: 'SectionCard.Action.SaveButton',
    SkipButton: 'SectionCard.Action.SkipButton',
  },
  BuildingTypeSection: {
    Card: 'BuildingTypeSection.Card',
    HouseButton: 'BuildingTypeSection.HouseButton',
    ApartmentButton: 'BuildingTypeSection.ApartmentButton',
  },
  BuildingNameSection: {
    Card: 'BuildingNameSection.Card',
    TextInput: 'BuildingNameSection.TextInput',
  },
  FloorNumberSection: {
    Card: 'FloorNumberSection.Card',
    // Floor 0 gives 'FloorNumberSection.FloorButton.0', so the ground floor has a distinct ID as
    // well.
    floorButton: (floor: number) => `FloorNumberSection.FloorButton.${floor}`,
    ElevatorToggle: 'FloorNumberSection.ElevatorToggle',
  },
  ElevatorSection: { Card: 'ElevatorSection.Card' },
  ApartmentNumberSection: {
    Card: 'ApartmentNumberSection.Card',
    TextInput: 'ApartmentNumberSection.TextInput',
  },
  BuildingFeaturesSection: {
    Card: 'BuildingFeaturesSection.Card',
    // The feature's value becomes part of the ID, so changing that value also changes what tests
    // must look for.
    toggle: (feature: BuildingFeature) => `BuildingFeaturesSection.Toggle.${feature}`,
  },
  AccessCodeSection: {
    Card: 'AccessCodeSection.Card',
    House: { TextInput: 'AccessCodeSection.House.TextInput' },
    Apartment: {
      // Checkbox and text input share the type as their ending, so a test can go from one to the
      // other.
      checkbox: (type: AccessCodeType) => `AccessCodeSection.Apartment.Checkbox.${type}`,
      textInput: (type: AccessCodeType) => `AccessCodeSection.Apartment.TextInput.${type}`,
    },
  },
  IntercomSection: { Card: 'IntercomSection.Card', TextInput: 'IntercomSection.TextInput' },
  SummarySection: {
    Card: 'SummarySection.Card',
    sectionTag: (section: AddressSpecificationSectionName) =>
      `SummarySection.SectionTag.${section}`,
    ExtraInstruction: { TextInput: 'SummarySection.ExtraInstruction.TextInput' },
  },
} as const;
