/*
 * Turns the stored building details of an address into localized text in two shapes: one
 * multi-line summary for the address row, and a title with a value for each row of the details
 * screen. Both shapes share the helpers for access codes, floors and yes-or-no answers, so a
 * change there shows in both. They differ on missing data: the summary leaves an empty part out,
 * while a row falls back to a prompt of its own.
 */
import {
  AddressSpecificationAccessCodeApartmentType as ApartmentCode,
  AddressSpecificationAccessCodeHouseType as HouseCode,
  type TextKey,
  type Translate,
} from 'lumtor-store-core';
import { NumberFormatterImpl } from './NumberFormatterImpl';
import {
  type AccessCodeEntry,
  type AddressSpecification,
  type BuildingSpecification,
  BuildingType,
  AddressSpecificationSectionName as Section,
} from './types';

/**
 * Keyed by plain string, so looking up a type without an entry, such as the house code, gives
 * undefined rather than a compile error.
 */
export const accessCodeLocations: Partial<Record<string, TextKey>> = {
  [ApartmentCode.Gate]: 'AddressSpecificationForm.AccessCodeSection.Location.Gate.COPY',
  [ApartmentCode.FirstDoor]: 'AddressSpecificationForm.AccessCodeSection.Location.FirstDoor.COPY',
  [ApartmentCode.SecondDoor]: 'AddressSpecificationForm.AccessCodeSection.Location.SecondDoor.COPY',
  [ApartmentCode.Elevator]: 'AddressSpecificationForm.AccessCodeSection.Location.Elevator.COPY',
};

const buildingTypeTitles: Partial<Record<string, TextKey>> = {
  [BuildingType.Apartment]: 'AddressSpecificationForm.BuildingTypeSection.Apartment.Title.COPY',
  [BuildingType.House]: 'AddressSpecificationForm.BuildingTypeSection.House.Title.COPY',
};

/** Skips empty parts, but not the number 0. */
export const joinParts = (
  parts: readonly (string | number | false | null | undefined)[],
  separator: string,
): string =>
  parts
    .filter((part) => part || part === 0)
    .join(separator)
    .trim();

/**
 * An empty or undefined text comes back as it is, without its label, so that `joinParts` drops the
 * whole line.
 */
const labelled = (label: string, text: string | undefined) => text && `${label}: ${text}`.trim();

/**
 * The first entry of a type wins when there are duplicates. An entry with an empty code gives '',
 * which callers treat like a missing one.
 */
const findCode = (codes: readonly AccessCodeEntry[], type: string) =>
  codes.find((entry) => entry.type === type)?.code;

/**
 * An unanswered question, undefined, reads as No.
 */
const yesOrNo = (answer: boolean | undefined, l10n: Translate) =>
  l10n(answer ? 'Generic.Action.Yes.Value.COPY' : 'Generic.Action.No.Value.COPY');

/**
 * The sign picks the text, but the ordinal is made from the signed number. Floor -2 therefore
 * takes the `Lower` text with the ordinal of -2, and each language decides there whether the minus
 * shows.
 */
export const localizeFloor = (floor: number, l10n: Translate): string =>
  floor === 0
    ? l10n('AddressSpecificationForm.SummarySection.Floor.Ground.COPY')
    : l10n(
        `AddressSpecificationForm.SummarySection.Floor.${floor < 0 ? 'Lower' : 'Upper'}.COPY`,
        NumberFormatterImpl.getInstance().toOrdinal(floor),
      );

/** One line per entrance, in the order a driver passes them. The elevator code is not listed. */
export const formatAccessCodes = (
  codes: readonly AccessCodeEntry[],
  l10n: Translate,
  { displayHouseLabel = false } = {},
): string => {
  // The house code comes first, before the entrances of a flat. Codes of either kind are listed
  // whatever the building type is, since this function does not know it.
  const houseCode = findCode(codes, HouseCode.House);
  // Without the label the bare code is returned, which suits the details row: its title is the
  // same text as this label.
  const houseLine = displayHouseLabel
    ? labelled(l10n('AddressSpecificationForm.AccessCodeSection.Card.House.Title.COPY'), houseCode)
    : houseCode?.trim();
  // This array sets the order, not the stored list. Codes stored as second door 2 and then gate 1
  // come out as "Gate: 1" above "Second door: 2". A type without a code yields an empty item that
  // is dropped below.
  const entranceLines = [ApartmentCode.Gate, ApartmentCode.FirstDoor, ApartmentCode.SecondDoor].map(
    (type) => labelled(l10n(accessCodeLocations[type]), findCode(codes, type)),
  );
  return joinParts([houseLine, ...entranceLines], '\n');
};

export const formatAddressSpecification = (
  { addressSpecification: building }: AddressSpecification,
  l10n: Translate,
  skipFrontDoorGuidance = false,
): string => {
  const { accessCodes, apartmentNumber, buildingIdentifier, floor } = building;
  // Any other type, a missing one included, is treated like a house: no name, floor, number or
  // elevator line.
  const isApartment = building.buildingType === BuildingType.Apartment;
  // The ground floor is left out on purpose.
  const floorText = floor ? localizeFloor(floor, l10n) : undefined;
  // A stored elevator code takes the place of the answer, so code 3 gives "Lift: 3" even if
  // `elevator` is not set. The `||` lets an empty code fall through to Yes or No.
  const elevator =
    findCode(accessCodes, ApartmentCode.Elevator) || yesOrNo(building.elevator, l10n);
  // Conditions that fail leave `false` in the list, and an empty inner join leaves '', both of
  // which are skipped. A flat in "Mill" on floor 2 without a number starts with "Mill - 2nd
  // floor", with no dangling separator.
  return joinParts(
    [
      isApartment && joinParts([buildingIdentifier, floorText, apartmentNumber], ' - '),
      formatAccessCodes(accessCodes, l10n, { displayHouseLabel: true }),
      labelled(
        l10n('AddressSpecificationForm.BuildingFeaturesSection.Feature.Intercom.COPY'),
        building.intercom,
      ),
      isApartment &&
        labelled(
          l10n('AddressSpecificationForm.BuildingFeaturesSection.Feature.Elevator.COPY'),
          elevator,
        ),
      !skipFrontDoorGuidance && building.frontDoorGuidance?.trim(),
    ],
    '\n',
  );
};

export interface AddressSpecificationDisplayData {
  /** Only set when there is no value to show. */
  title?: string;
  /**
   * Undefined without a specification, but '' for one that has nothing to tell, such as a house
   * without codes, intercom or guidance.
   */
  value?: string;
  placeholderValue: string;
  /**
   * The stored text, untrimmed. It is set even when the guidance is kept out of `value`, so that a
   * caller can show it separately.
   */
  frontDoorGuidance?: string;
}

/** The texts of the address row in the checkout and the profile. */
export const formatAddressSpecificationDetails = (
  l10n: Translate,
  specification?: AddressSpecification,
  skipFrontDoorGuidance?: boolean,
): AddressSpecificationDisplayData => {
  // Both undefined and '' count as no value below, so either one brings the title.
  const value =
    specification && formatAddressSpecification(specification, l10n, skipFrontDoorGuidance);
  return {
    title: value ? undefined : l10n('AddressSpecificationForm.MyProfileScreen.Title.COPY'),
    value,
    placeholderValue: l10n('AddressSpecificationForm.MyProfileScreen.Subtitle.COPY'),
    frontDoorGuidance: specification?.addressSpecification.frontDoorGuidance,
  };
};

export interface SectionCellData {
  section: Section;
  title: string;
  value: string;
}

interface Cell {
  title: TextKey;
  empty: TextKey;
  /** Undefined selects the `empty` text. */
  format: (building: BuildingSpecification, l10n: Translate) => string | undefined;
}

/**
 * The record type demands an entry for every section, so a new section does not compile until it
 * is given a row or an explicit undefined.
 */
const cells: Record<Section, Cell | undefined> = {
  [Section.AccessCode]: {
    title: 'AddressSpecificationForm.AccessCodeSection.Card.House.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.AccessCode.EmptySubtitle.COPY',
    format: ({ accessCodes }, l10n) =>
      accessCodes.length > 0 ? formatAccessCodes(accessCodes, l10n) : undefined,
  },
  [Section.ApartmentNumber]: {
    title: 'AddressSpecificationForm.ApartmentNumberSection.Card.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.ApartmentNumber.EmptySubtitle.COPY',
    // The `||` turns an empty string into undefined, which selects the prompt.
    format: ({ apartmentNumber }) => apartmentNumber || undefined,
  },
  [Section.BuildingFeatures]: undefined,
  [Section.BuildingName]: {
    title: 'AddressSpecificationForm.BuildingNameSection.Card.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.BuildingName.EmptySubtitle.COPY',
    format: ({ buildingIdentifier }) => buildingIdentifier || undefined,
  },
  [Section.BuildingType]: {
    title: 'AddressSpecificationForm.BuildingTypeSection.Card.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.BuildingType.EmptySubtitle.COPY',
    // The default lets a missing type be used as a key. Neither '' nor a type that is not listed
    // finds a title, so both end in the prompt.
    format: ({ buildingType = '' }, l10n) => {
      const key = buildingTypeTitles[buildingType];
      return key && l10n(key);
    },
  },
  [Section.Elevator]: {
    title: 'AddressSpecificationForm.BuildingFeaturesSection.Feature.Elevator.COPY',
    empty: 'Generic.Action.No.Value.COPY',
    // This never returns undefined, so the `empty` text appears just when there is no building at
    // all. Both read No.
    format: ({ elevator }, l10n) => yesOrNo(elevator, l10n),
  },
  [Section.FloorNumber]: {
    title: 'AddressSpecificationForm.FloorNumberSection.Card.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.Floor.EmptySubtitle.COPY',
    // Compares with null because floor 0 is a real answer: the row says "Ground floor", where the
    // summary leaves it out.
    format: ({ floor }, l10n) => (floor == null ? undefined : localizeFloor(floor, l10n)),
  },
  [Section.Intercom]: {
    title: 'AddressSpecificationForm.IntercomSection.Card.Title.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.Intercom.EmptySubtitle.COPY',
    format: ({ intercom }) => intercom || undefined,
  },
  [Section.Summary]: {
    title: 'AddressSpecificationForm.SummarySection.Card.InactiveTitle.COPY',
    empty: 'AddressSpecificationForm.DetailsScreen.ExtraInstruction.EmptySubtitle.COPY',
    format: ({ frontDoorGuidance }) => frontDoorGuidance || undefined,
  },
};

/** A row of the details screen; undefined for a section that has none. */
export const getSectionCellData = (
  section: Section,
  l10n: Translate,
  building?: BuildingSpecification,
): SectionCellData | undefined => {
  const cell = cells[section];
  if (!cell) return undefined;
  // The `??` replaces undefined but keeps ''. A list that holds just an elevator code therefore
  // gives an empty value instead of the prompt.
  const value = (building && cell.format(building, l10n)) ?? l10n(cell.empty);
  return { section, title: l10n(cell.title), value };
};
