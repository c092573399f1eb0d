/** What customers have told about their building, by address id. */
export const addressSpecifications = {
  'address-tulpstraat-12': {
    addressId: 'address-tulpstraat-12',
    deliveryInstruction: null,
    addressSpecification: {
      buildingType: 'APARTMENT',
      buildingIdentifier: 'De Bloemhof',
      floor: 3,
      apartmentNumber: '12A',
      frontDoorGuidance: 'The green door beside the bakery',
      accessCodes: [{ type: 'FIRST_DOOR', code: '2468' }],
      intercom: 'Visser',
      elevator: true,
    },
  },
};

/**
 * Snake-case names of fields that the records above hold in camel case: `building_type` goes with
 * `buildingType`. `delivery_instruction` belongs to `deliveryInstruction`, which sits beside
 * `addressSpecification`, not in it.
 */
export const enabledFields = [
  'building_type',
  'building_identifier',
  'floor',
  'apartment_number',
  'access_codes',
  'intercom',
  'elevator',
  'delivery_instruction',
];
