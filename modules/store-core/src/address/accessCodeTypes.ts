/** Where the driver needs an access code at a house. */
export const AddressSpecificationAccessCodeHouseType = {
  House: 'HOUSE',
} as const;
export type AddressSpecificationAccessCodeHouseType =
  (typeof AddressSpecificationAccessCodeHouseType)[keyof typeof AddressSpecificationAccessCodeHouseType];

/** Where the driver needs an access code in an apartment building. */
export const AddressSpecificationAccessCodeApartmentType = {
  Elevator: 'ELEVATOR',
  FirstDoor: 'FIRST_DOOR',
  Gate: 'GATE',
  SecondDoor: 'SECOND_DOOR',
} as const;
export type AddressSpecificationAccessCodeApartmentType =
  (typeof AddressSpecificationAccessCodeApartmentType)[keyof typeof AddressSpecificationAccessCodeApartmentType];
