/*
 * Derives what the address form shows from its raw state: the sections, their order, their
 * configuration and whether the form can be submitted. Enabled fields and the building type decide
 * the visible features, these decide the enabled sections, and the active section splits that list
 * into previous and next ones. The cards and the submit check build on the next ones. Answers
 * being edited and the stored specification are separate inputs; only the details rows read the
 * stored one.
 */
import { createSelector } from '@reduxjs/toolkit';
import { isSuccess } from 'lumtor-store-app-kit';
import {
  type Address,
  AddressSpecificationAccessCodeApartmentType as ApartmentCode,
  AddressSpecificationAccessCodeHouseType as HouseCode,
} from 'lumtor-store-core';
import {
  APARTMENT_ACCESS_CODE_TYPE_ORDER,
  BUILDING_FEATURES_ORDER,
  SECTION_ORDER_FOR_APARTMENT,
  SECTION_ORDER_FOR_APARTMENT_DETAILS,
  SECTION_ORDER_FOR_HOUSE,
  SECTION_ORDER_FOR_HOUSE_DETAILS,
} from '../model/constants';
import {
  filterBuildingFeatureSections,
  formatFormDataToAddressSpecification,
  isSectionComplete,
} from '../model/formData';
import {
  type AccessCodeType,
  type AddressSpecification,
  type AddressSpecificationEnabledField,
  type AddressSpecificationFormData,
  BuildingFeature,
  BuildingType,
  AddressSpecificationSectionName as Section,
} from '../model/types';
import type { AddressSpecificationRootState as State } from './addressSpecificationFormState';

export interface SummaryConfig extends AddressSpecification {
  address: Address;
  isDeliveryInstructionEnabled: boolean;
}

/**
 * Holds one key per section. The optional `undefined` keys belong to sections that take no
 * configuration, so a lookup by section name still type-checks for them.
 */
export interface AddressSpecificationFormConfig {
  BuildingType?: undefined;
  BuildingName?: undefined;
  FloorNumber: { hasElevatorToggle: boolean };
  ApartmentNumber?: undefined;
  BuildingFeatures: { visibleBuildingFeatures: BuildingFeature[] };
  AccessCode: { visibleAccessCodeTypes: AccessCodeType[] };
  Intercom: { apartmentNumber?: string; lastname?: string };
  Elevator?: undefined;
  Summary: SummaryConfig;
}

/**
 * Maps each section to the server field that enables it. The building features have no field of
 * their own, so `isEnabled` is false for them and their visibility must be worked out from the
 * features. The summary's field governs only the delivery instruction within the form, not the
 * summary card.
 */
const sectionFields: Record<Section, AddressSpecificationEnabledField | undefined> = {
  [Section.AccessCode]: 'access_codes',
  [Section.ApartmentNumber]: 'apartment_number',
  [Section.BuildingFeatures]: undefined,
  [Section.BuildingName]: 'building_identifier',
  [Section.BuildingType]: 'building_type',
  [Section.Elevator]: 'elevator',
  [Section.FloorNumber]: 'floor',
  [Section.Intercom]: 'intercom',
  [Section.Summary]: 'delivery_instruction',
};

/**
 * Takes plain strings, so a field name that this form does not know simply matches no section.
 */
const isEnabled = (fields: readonly string[], section: Section) =>
  fields.some((field) => field === sectionFields[section]);

const isElevatorOnly = (features: BuildingFeature[]) =>
  features.length === 1 && features[0] === BuildingFeature.Elevator;

const selectStoredData = (state: State) => state.addressSpecificationForm.data;

const selectUser = (state: State) => state.addressSpecificationForm.user;

export const selectAddressSpecificationActiveSection = (state: State) =>
  state.addressSpecificationForm.activeSection;

export const selectAddressSpecificationEnabledFields = (state: State) =>
  state.addressSpecificationForm.addressSpecificationEnabledFields;

export const selectAddressSpecificationFormSubmissionState = (state: State) =>
  state.addressSpecificationForm.formSubmissionState;

export const selectAddressSpecificationRemoteDataState = (state: State) =>
  state.addressSpecificationForm.remoteDataState;

export const selectShowAddressSpecificationOnCheckout = (state: State) =>
  state.addressSpecificationForm.showOnCheckout;

/**
 * `undefined` means either that no fetch has succeeded or that one succeeded without finding a
 * specification. Use the remote data state to tell them apart.
 */
export const selectInitialAddressSpecification = (state: State) => {
  const remoteDataState = selectAddressSpecificationRemoteDataState(state);
  return isSuccess(remoteDataState) ? remoteDataState.data : undefined;
};

export const selectAddressSpecificationSectionData =
  <Name extends Section>(section: Name) =>
  (state: State) =>
    selectStoredData(state)[section];

/** The answers, with the elevator answer copied into the two sections that can also ask for it. */
export const selectAddressSpecificationFormData = createSelector(
  [selectStoredData],
  (data): AddressSpecificationFormData => {
    // The check is on the `Elevator` entry, not its value, so an answer of false is copied too.
    // That creates a `BuildingFeatures` entry even if the section was never answered. Without an
    // elevator answer, `hasElevator` is set to undefined, whatever the floor entry held.
    const { BuildingFeatures, Elevator, FloorNumber } = data;
    return {
      ...data,
      ...(Elevator && {
        BuildingFeatures: { ...BuildingFeatures, [BuildingFeature.Elevator]: Elevator.value },
      }),
      ...(FloorNumber && { FloorNumber: { ...FloorNumber, hasElevator: Elevator?.value } }),
    };
  },
);

export const selectBuildingType = (state: State) => selectStoredData(state).BuildingType?.value;

const selectIsHouse = (state: State) => selectBuildingType(state) === BuildingType.House;

/**
 * An unanswered floor is not the ground floor, so the elevator stays available until floor 0 is
 * chosen.
 */
export const selectIsGroundFloor = (state: State) =>
  selectStoredData(state).FloorNumber?.value === 0;

/**
 * Reads the merged data, so that an elevator answer counts as a feature when sections are
 * filtered.
 */
export const selectAddressSpecificationBuildingFeatures = (state: State) =>
  selectAddressSpecificationFormData(state).BuildingFeatures;

export const selectAddressSpecificationAccessCode = (state: State) =>
  selectStoredData(state).AccessCode;

export const selectIsDeliveryInstructionEnabled = (state: State) =>
  isEnabled(selectAddressSpecificationEnabledFields(state), Section.Summary);

/**
 * The apartment order also applies while no building type has been chosen.
 */
export const selectAddressSpecificationSectionOrder = (state: State) =>
  selectIsHouse(state) ? SECTION_ORDER_FOR_HOUSE : SECTION_ORDER_FOR_APARTMENT;

export const selectVisibleBuildingFeatures = createSelector(
  [selectAddressSpecificationEnabledFields, selectIsHouse, selectIsGroundFloor],
  (fields, isHouse, isGroundFloor) => {
    // With `access_codes` and `elevator` enabled, an apartment on floor 3 gets both features.
    // Changing the floor to 0 leaves only the access code, and so does changing the type to a
    // house.
    const isVisible = {
      [BuildingFeature.AccessCode]: isEnabled(fields, Section.AccessCode),
      [BuildingFeature.Intercom]: isEnabled(fields, Section.Intercom),
      [BuildingFeature.Elevator]: isEnabled(fields, Section.Elevator) && !isHouse && !isGroundFloor,
    };
    // Filtering the constant gives a fixed display order, independent of the order of the server's
    // fields.
    return BUILDING_FEATURES_ORDER.filter((feature) => isVisible[feature]);
  },
);

/** Always ends with the summary. */
export const selectAddressSpecificationEnabledSections = createSelector(
  [
    selectAddressSpecificationSectionOrder,
    selectAddressSpecificationEnabledFields,
    selectVisibleBuildingFeatures,
  ],
  (order, fields, features) =>
    order.filter((section) => {
      // If the elevator is the only feature, the floor section asks for it.
      if (section === Section.BuildingFeatures)
        return features.length > 0 && !isElevatorOnly(features);
      // The summary is kept even if its field is disabled, because the splitting and card
      // selectors rely on it being last.
      return section === Section.Summary || isEnabled(fields, section);
    }),
);

/** Where a new form starts. The server need not enable the building type. */
export const selectAddressSpecificationFirstSection = (state: State) =>
  selectAddressSpecificationEnabledSections(state)[0] ?? Section.Summary;

/** -1 if the active section is not enabled, which makes `slice` split before the summary. */
const selectActiveIndex = (state: State) => {
  // Take the sections building type, floor and summary, with a disabled section active. The index
  // is -1, so `slice(-1)` gives the summary and `slice(0, -1)` reversed gives floor, then building
  // type. Both navigation directions therefore still work.
  const active = selectAddressSpecificationActiveSection(state);
  return active ? selectAddressSpecificationEnabledSections(state).indexOf(active) : -1;
};

/** Starts with the active section, unless that is disabled or its feature is off. */
export const selectAddressSpecificationNextSections = createSelector(
  [
    selectAddressSpecificationEnabledSections,
    selectActiveIndex,
    selectAddressSpecificationBuildingFeatures,
  ],
  (sections, index, features) => filterBuildingFeatureSections(sections.slice(index), features),
);

/** Nearest first. */
export const selectAddressSpecificationPreviousSections = createSelector(
  [
    selectAddressSpecificationEnabledSections,
    selectActiveIndex,
    selectAddressSpecificationBuildingFeatures,
  ],
  (sections, index, features) =>
    filterBuildingFeatureSections(sections.slice(0, index).reverse(), features),
);

export const selectAddressSpecificationCanGoBack = (state: State) =>
  selectAddressSpecificationPreviousSections(state).length > 0;

/** The cards of the full form: the summary, the active section, and the sections after it. */
export const selectAddressSpecificationVisibleSections = createSelector(
  [selectAddressSpecificationNextSections, selectBuildingType],
  (next, buildingType) => {
    // Later sections depend on the building type, so they wait until it is chosen. If next holds
    // building type, floor and summary, the cards are summary and building type at first, and
    // summary, building type and floor afterwards. The -1 cuts off the trailing summary, which
    // would otherwise appear twice.
    const isChoosingType = next[0] === Section.BuildingType && !buildingType;
    return [Section.Summary, ...next.slice(0, isChoosingType ? 1 : -1)];
  },
);

/**
 * Checks just the visible cards. Sections before the active one do not block submission, whereas
 * those after it do.
 */
export const selectIsFormSubmittable = createSelector(
  [selectAddressSpecificationVisibleSections, selectAddressSpecificationFormData],
  (sections, data) => sections.every((section) => isSectionComplete(section, data[section])),
);

/**
 * For apartments, the elevator code type is offered only once the elevator answer is true; an
 * unanswered elevator hides it just as false does.
 */
export const selectVisibleAccessCodeTypes = createSelector(
  [selectIsHouse, (state: State) => selectStoredData(state).Elevator?.value],
  (isHouse, hasElevator): AccessCodeType[] =>
    isHouse
      ? [HouseCode.House]
      : APARTMENT_ACCESS_CODE_TYPE_ORDER.filter(
          (type) => type !== ApartmentCode.Elevator || hasElevator,
        ),
);

/**
 * Formats the merged answers as they stand, so the summary follows unsaved edits. Until a user is
 * set, the address is a placeholder object, as the type requires one.
 */
export const selectSummaryConfig = createSelector(
  [selectAddressSpecificationFormData, selectIsDeliveryInstructionEnabled, selectUser],
  (data, isDeliveryInstructionEnabled, user): SummaryConfig => ({
    ...formatFormDataToAddressSpecification(data),
    address: user?.address ?? { id: '' },
    isDeliveryInstructionEnabled,
  }),
);

/**
 * The floor's elevator toggle uses the same condition that removes the features section from the
 * enabled sections. Keep the two in step, or the elevator question appears twice or not at all.
 * The intercom takes the apartment number from the formatted summary rather than from the raw
 * answer.
 */
export const selectAddressSpecificationFormConfig = createSelector(
  [selectVisibleBuildingFeatures, selectVisibleAccessCodeTypes, selectSummaryConfig, selectUser],
  (
    visibleBuildingFeatures,
    visibleAccessCodeTypes,
    summary,
    user,
  ): AddressSpecificationFormConfig => ({
    FloorNumber: { hasElevatorToggle: isElevatorOnly(visibleBuildingFeatures) },
    BuildingFeatures: { visibleBuildingFeatures },
    AccessCode: { visibleAccessCodeTypes },
    Intercom: {
      apartmentNumber: summary.addressSpecification.apartmentNumber,
      lastname: user?.lastname,
    },
    Summary: summary,
  }),
);

/** The rows of the details screen. */
export const selectAddressSpecificationDetailsSections = createSelector(
  [selectInitialAddressSpecification, selectAddressSpecificationEnabledFields],
  (stored, fields) => {
    // Without a stored building type neither order can be picked, so the single row is the
    // building type, even if its field is disabled.
    const buildingType = stored?.addressSpecification.buildingType;
    if (!buildingType) return [Section.BuildingType];
    const order =
      buildingType === BuildingType.House
        ? SECTION_ORDER_FOR_HOUSE_DETAILS
        : SECTION_ORDER_FOR_APARTMENT_DETAILS;
    // Unlike in the form, the summary gets no exception here: its row needs the delivery
    // instruction field.
    return order.filter((section) => isEnabled(fields, section));
  },
);
