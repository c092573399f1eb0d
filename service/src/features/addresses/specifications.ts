/*
 * Serves and stores building details, kept per customer in a map from address id to details.
 * Reading and saving both go through `ownAddress`, which admits only the id of the customer's
 * current address. Requests arrive in snake case and are stored in camel case, the shape in which
 * they are read back.
 */
import * as v from 'valibot';
import { type ApiRequest, invalidData, nonBlank, route, toCamelCase } from '../../http';
import { defineCustomerState } from '../../state';
import { addressNotFound } from './locate';

const noorsBuilding = {
  addressId: '1018GX-12A',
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
};

/** A customer's building details, by address id. They hold door codes, so nobody else sees them. */
const getSpecifications = defineCustomerState((customerId) => {
  const seed = customerId === 'customer-noor' ? [noorsBuilding] : [];
  // Built anew from the seed for a customer's state, so one customer starts with details and the
  // others with an empty map.
  return new Map<string, unknown>(seed.map((building) => [building.addressId, building]));
});

const enabledFields = [
  'building_type',
  'building_identifier',
  'floor',
  'apartment_number',
  'access_codes',
  'intercom',
  'elevator',
  'delivery_instruction',
];

/**
 * The access code types allowed for each building type; `save` refuses a body with a type from
 * outside its list.
 */
const accessCodeTypes = {
  APARTMENT: ['GATE', 'FIRST_DOOR', 'SECOND_DOOR', 'ELEVATOR'],
  HOUSE: ['HOUSE'],
};

const Specification = v.looseObject({
  address_id: nonBlank,
  delivery_instruction: v.nullable(v.string()),
  address_specification: v.looseObject({
    // Missing when the form was not allowed to ask for it.
    building_type: v.optional(v.picklist(['APARTMENT', 'HOUSE'])),
    building_identifier: v.optional(v.string()),
    floor: v.optional(v.number()),
    apartment_number: v.optional(v.string()),
    front_door_guidance: v.optional(v.string()),
    access_codes: v.array(v.looseObject({ type: nonBlank, code: nonBlank })),
    intercom: v.optional(v.string()),
    elevator: v.boolean(),
  }),
});

/** Another customer's address is reported as not found. */
function ownAddress({ customer }: ApiRequest, id: string | undefined): string {
  if (customer.address.id !== id) {
    throw addressNotFound();
  }
  return id;
}

function save(request: ApiRequest<v.InferOutput<typeof Specification>>) {
  const { body } = request;
  // The default serves only the check below. A body without a building type is stored without one.
  const { building_type = 'APARTMENT', access_codes } = body.address_specification;
  const known = accessCodeTypes[building_type];
  // Runs before the ownership check, so a wrong code type is reported as invalid data even for
  // another customer's address.
  if (access_codes.some(({ type }) => !known.includes(type))) throw invalidData(['access_codes']);
  // Replaces earlier details for the address as a whole; nothing is merged.
  getSpecifications(request).set(ownAddress(request, body.address_id), toCamelCase(body));
}

export const specificationRoutes = [
  route('GET api/address-specifications/enabled-fields', {}, () => enabledFields),
  route('GET api/address-specifications/:id', {}, (request) => {
    const saved = getSpecifications(request).get(ownAddress(request, request.params.id));
    return saved ? [saved] : [];
  }),
  route('GET api/address-specifications/:id/metadata', {}, (request) => ({
    showPrompt: !getSpecifications(request).has(ownAddress(request, request.params.id)),
  })),
  route('POST api/address-specifications', { body: Specification }, save),
];
