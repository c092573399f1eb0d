/*
 * Gathers the fixed limits, section orders and icon keys of the address form. The sections take
 * their text limits and the floor range from here. The orders for a house leave out the building
 * name, floor and apartment number.
 */
import { AddressSpecificationAccessCodeApartmentType as CodeType } from 'lumtor-store-core';
import { BuildingFeature, BuildingType, AddressSpecificationSectionName as Section } from './types';

export const FORM_HEADER_SIZE = 24;
export const BUTTON_FIXED_WIDTH = 60;

export const BUILDING_NAME_MAX_LENGTH = 35;
export const APARTMENT_NUMBER_MAX_LENGTH = 8;
export const ACCESS_CODE_MAX_LENGTH = 8;
export const INTERCOM_MAX_LENGTH = 20;
export const EXTRA_INSTRUCTION_MAX_LENGTH = 150;

export const MIN_FLOOR_NUMBER = -4;
export const MAX_FLOOR_NUMBER = 50;
/**
 * Must lie between the two limits above. The floor row looks up its index, 3 for floor -1 when the
 * row starts at -4; a floor outside the range would give the index -1.
 */
export const INITIAL_VISIBLE_FLOOR_NUMBER = -1;

export const SECTION_ORDER_FOR_APARTMENT: readonly Section[] = [
  Section.BuildingType,
  Section.BuildingName,
  Section.FloorNumber,
  Section.ApartmentNumber,
  Section.BuildingFeatures,
  Section.AccessCode,
  Section.Intercom,
  Section.Summary,
];

export const SECTION_ORDER_FOR_HOUSE: readonly Section[] = [
  Section.BuildingType,
  Section.BuildingFeatures,
  Section.AccessCode,
  Section.Intercom,
  Section.Summary,
];

/**
 * Has the elevator as a section of its own where the form order has the building features.
 */
export const SECTION_ORDER_FOR_APARTMENT_DETAILS: readonly Section[] = [
  Section.BuildingType,
  Section.BuildingName,
  Section.FloorNumber,
  Section.ApartmentNumber,
  Section.Elevator,
  Section.AccessCode,
  Section.Intercom,
  Section.Summary,
];

export const SECTION_ORDER_FOR_HOUSE_DETAILS: readonly Section[] = [
  Section.BuildingType,
  Section.AccessCode,
  Section.Intercom,
  Section.Summary,
];

export const BUILDING_FEATURES_ORDER: readonly BuildingFeature[] = [
  BuildingFeature.AccessCode,
  BuildingFeature.Intercom,
  BuildingFeature.Elevator,
];

export const APARTMENT_ACCESS_CODE_TYPE_ORDER: readonly CodeType[] = [
  CodeType.Gate,
  CodeType.FirstDoor,
  CodeType.SecondDoor,
  CodeType.Elevator,
];

/**
 * `as const` keeps the exact icon names as types instead of widening them to string.
 */
export const BuildingTypeIcons = {
  [BuildingType.Apartment]: 'apartment',
  [BuildingType.House]: 'house',
} as const;
