/*
 * Converts between the stored address specification and the form's answers, which have one entry
 * per section. It also decides from those answers whether a section is complete and which sections
 * remain in a list. Yes/no flags are derived from the stored texts on the way in, and on the way
 * out they decide whether a text is kept.
 */
import {
  type AddressSpecification,
  type AddressSpecificationFormData,
  BuildingFeature,
  type BuildingSpecification,
  BuildingType,
  AddressSpecificationSectionName as Section,
  type WithEveryKey,
} from './types';

/**
 * A missing name, apartment number or intercom becomes an explicit "there is none", while a
 * missing floor stays unanswered. The `== null` test keeps floor 0 as `{ value: 0 }`. Access codes
 * become a record by type, so if two share a type, the last one wins.
 */
export const parseAddressSpecificationToFormData = ({
  addressSpecification: building,
}: AddressSpecification): WithEveryKey<AddressSpecificationFormData> => {
  const { accessCodes, apartmentNumber, buildingIdentifier, floor, frontDoorGuidance, intercom } =
    building;
  // A building type that is set but is not an apartment counts as a house.
  const isApartment = building.buildingType === BuildingType.Apartment;
  return {
    BuildingType: building.buildingType
      ? { value: isApartment ? BuildingType.Apartment : BuildingType.House }
      : undefined,
    BuildingName: buildingIdentifier
      ? { hasName: true, value: buildingIdentifier }
      : { hasName: false },
    FloorNumber: floor == null ? undefined : { value: floor },
    ApartmentNumber: apartmentNumber
      ? { hasNumber: true, value: apartmentNumber }
      : { hasNumber: false },
    BuildingFeatures: {
      [BuildingFeature.AccessCode]: accessCodes.length > 0,
      [BuildingFeature.Intercom]: Boolean(intercom),
    },
    AccessCode: Object.fromEntries(
      accessCodes
        .filter(({ code }) => code)
        .map(({ code, type }) => [type, { hasCode: true, value: code }]),
    ),
    Intercom: intercom ? { hasIntercom: true, value: intercom } : { hasIntercom: false },
    Elevator: { value: building.elevator },
    Summary: frontDoorGuidance ? { value: frontDoorGuidance } : undefined,
  };
};

/** `base` is the stored specification, which supplies the fields that the form does not edit. */
export const formatFormDataToAddressSpecification = (
  data: AddressSpecificationFormData,
  base?: AddressSpecification,
): AddressSpecification => {
  // A flag that is off beats a leftover text: `{ hasName: false, value: 'A' }` gives undefined. An
  // access code needs both its flag and a text, and an unanswered elevator counts as false.
  const addressSpecification: WithEveryKey<BuildingSpecification> = {
    buildingType: data.BuildingType?.value,
    buildingIdentifier: data.BuildingName?.hasName ? data.BuildingName.value : undefined,
    floor: data.FloorNumber?.value,
    apartmentNumber: data.ApartmentNumber?.hasNumber ? data.ApartmentNumber.value : undefined,
    frontDoorGuidance: data.Summary?.value,
    accessCodes: Object.entries(data.AccessCode ?? {}).flatMap(([type, { hasCode, value }]) =>
      hasCode && value ? [{ type, code: value }] : [],
    ),
    intercom: data.Intercom?.hasIntercom ? data.Intercom.value : undefined,
    elevator: data.Elevator?.value ?? false,
  };
  return {
    addressId: base?.addressId ?? '',
    deliveryInstruction: base?.deliveryInstruction ?? null,
    addressSpecification,
  };
};

export const isSectionComplete = <Name extends Section>(
  section: Name,
  entry: AddressSpecificationFormData[Name],
): boolean => {
  // The instruction is optional, so the summary is complete even without an entry.
  if (section === Section.Summary) return true;
  if (!entry) return false;
  // The cast lets one test serve all sections. `{ hasName: true, value: '' }` is incomplete and `{
  // hasName: false }` is complete. An entry with none of these flags, such as the building
  // features, is complete as soon as it exists.
  const { hasIntercom, hasName, hasNumber, value } = entry as Record<string, unknown>;
  // Floor 0 is a valid answer, so only null and undefined count as missing.
  if (section === Section.FloorNumber) return value != null;
  // "Yes, there is one" is only an answer together with its text.
  return !(hasName || hasNumber || hasIntercom) || Boolean(value);
};

/**
 * Sections that are not listed here, the elevator among them, do not depend on a feature and are
 * kept by the filter below.
 */
const requiredFeatures: Partial<Record<Section, BuildingFeature>> = {
  [Section.AccessCode]: BuildingFeature.AccessCode,
  [Section.Intercom]: BuildingFeature.Intercom,
};

/** Drops the sections whose feature is off. Keeps all until the features have been answered. */
export const filterBuildingFeatureSections = (
  sections: readonly Section[],
  features: AddressSpecificationFormData['BuildingFeatures'],
): Section[] =>
  sections.filter((section) => {
    const feature = requiredFeatures[section];
    // With the access code on and the intercom off, only the intercom section is dropped. A
    // feature without a value counts as off once `features` exists.
    return !features || !feature || features[feature];
  });
