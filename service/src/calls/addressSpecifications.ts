/*
 * Keeps the delivery details that a customer saves for their address. Each call that names an
 * address passes the id through ownAddress, which refuses anything but the customer's current
 * address. The saved body is stored by that id with camel-cased keys, and the two reading calls
 * look it up there. Saving again replaces the earlier details.
 */
import { enabledFields } from '../data/addressSpecifications';
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { invalidData, Refusal } from '../http/refusal';
import {
  anyText,
  camelCased,
  flag,
  listOf,
  nullable,
  number,
  oneOf,
  optional,
  type Passed,
  record,
  text,
} from '../http/shape';

/**
 * The access code types that each building type admits. The request shape accepts any text as a
 * type, so save checks the combination against this table.
 */
const accessCodeTypes = {
  APARTMENT: ['GATE', 'FIRST_DOOR', 'SECOND_DOOR', 'ELEVATOR'],
  HOUSE: ['HOUSE'],
};

const specification = record({
  address_id: text,
  delivery_instruction: nullable(anyText),
  address_specification: record({
    building_type: oneOf('APARTMENT', 'HOUSE'),
    building_identifier: optional(anyText),
    floor: optional(number),
    apartment_number: optional(anyText),
    front_door_guidance: optional(anyText),
    access_codes: listOf(record({ type: text, code: text })),
    intercom: optional(anyText),
    elevator: flag,
  }),
});

/** Addresses of other customers do not exist for this one. */
function ownAddress({ customer }: Incoming, id: string | undefined): string {
  if (customer.address.id !== id) {
    throw new Refusal(errorCodes.addressNotFound, 'There is no such address');
  }
  return id;
}

function save(incoming: Incoming<Passed<typeof specification>>) {
  const { state, body } = incoming;
  const { building_type, access_codes } = body.address_specification;
  const known = accessCodeTypes[building_type];
  // A HOUSE with a GATE code is refused, and an empty list passes. This check and the one in
  // ownAddress both finish before the map is written, so a refused request stores nothing.
  if (access_codes.some(({ type }) => !known.includes(type))) throw invalidData(['access_codes']);
  state.addressSpecifications.set(ownAddress(incoming, body.address_id), camelCased(body));
}

export const addressSpecificationCalls = [
  call('GET api/address-specifications/enabled-fields', {}, () => enabledFields),
  call('GET api/address-specifications/:id', {}, (incoming) => {
    // The answer is a list of one item or none: an address without saved details gives an empty
    // list, not a refusal.
    const held = incoming.state.addressSpecifications.get(ownAddress(incoming, incoming.params.id));
    return held ? [held] : [];
  }),
  call('GET api/address-specifications/:id/metadata', {}, (incoming) => ({
    showPrompt: !incoming.state.addressSpecifications.has(ownAddress(incoming, incoming.params.id)),
  })),
  call('POST api/address-specifications', { body: specification }, save),
];
