/** Where a courier needs a code: at a house ... */
export const AddressSpecificationAccessCodeHouseType = {
  House: 'HOUSE',
} as const;
export type AddressSpecificationAccessCodeHouseType =
  (typeof AddressSpecificationAccessCodeHouseType)[keyof typeof AddressSpecificationAccessCodeHouseType];

/** ... and on the way to an apartment. */
export const AddressSpecificationAccessCodeApartmentType = {
  Elevator: 'ELEVATOR',
  FirstDoor: 'FIRST_DOOR',
  Gate: 'GATE',
  SecondDoor: 'SECOND_DOOR',
} as const;
export type AddressSpecificationAccessCodeApartmentType =
  (typeof AddressSpecificationAccessCodeApartmentType)[keyof typeof AddressSpecificationAccessCodeApartmentType];
