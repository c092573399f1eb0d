import type {
  AddressSpecificationAccessCodeApartmentType,
  AddressSpecificationAccessCodeHouseType,
  AddressSpecification as AddressSpecificationResponse,
  User,
} from 'lumtor-store-core';

export enum BuildingType {
  Apartment = 'APARTMENT',
  House = 'HOUSE',
}

export enum BuildingFeature {
  AccessCode = 'ACCESS_CODE',
  Elevator = 'ELEVATOR',
  Intercom = 'INTERCOM',
}

export enum AddressSpecificationSectionName {
  BuildingType = 'BuildingType',
  BuildingName = 'BuildingName',
  FloorNumber = 'FloorNumber',
  ApartmentNumber = 'ApartmentNumber',
  BuildingFeatures = 'BuildingFeatures',
  AccessCode = 'AccessCode',
  Intercom = 'Intercom',
  Elevator = 'Elevator',
  Summary = 'Summary',
}

export type AccessCodeType =
  AddressSpecificationAccessCodeApartmentType | AddressSpecificationAccessCodeHouseType;

/** The names that mean something to the form. The server may send others. */
export type AddressSpecificationEnabledField =
  | 'access_codes'
  | 'apartment_number'
  | 'building_identifier'
  | 'building_type'
  | 'delivery_instruction'
  | 'elevator'
  | 'floor'
  | 'intercom';

export type BuildingSpecification = AddressSpecificationResponse['addressSpecification'];
export type AccessCodeEntry = BuildingSpecification['accessCodes'][number];

/** The building details of one address, as fetched and as posted. */
export interface AddressSpecification {
  addressId: string;
  /** Not editable in the form, which sends the stored value back, or null. */
  deliveryInstruction?: string | null;
  addressSpecification: BuildingSpecification;
}

/** Names every key, so that a new one that is left out does not compile. */
export type WithEveryKey<T> = { [Key in keyof Required<T>]: T[Key] };

export type UserWithAddressId = User & { address: { id: string } };

interface AccessCodeAnswer {
  hasCode: boolean;
  value?: string;
}

/** The answers by section. A missing entry is a section that has not been answered yet. */
export interface AddressSpecificationFormData {
  BuildingType?: { value: BuildingType };
  BuildingName?: { hasName: boolean; value?: string };
  /** `hasElevator` is never stored: the form data selector copies it from `Elevator`. */
  FloorNumber?: { value: number; hasElevator?: boolean };
  ApartmentNumber?: { hasNumber: boolean; value?: string };
  BuildingFeatures?: Partial<Record<BuildingFeature, boolean>>;
  /** Keyed by access code type. Types that only a newer server knows are passed through. */
  AccessCode?: Record<string, AccessCodeAnswer>;
  Intercom?: { hasIntercom: boolean; value?: string };
  Elevator?: { value?: boolean };
  Summary?: { value: string };
}
