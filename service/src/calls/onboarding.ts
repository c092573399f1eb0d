/*
 * Leads a new customer from searching an address to having an account. Suggestions carry ids that
 * the retrieve call can resolve, and the address calls and the registration share locate, so they
 * judge an address alike. Registering makes all its checks before it changes the state, then adds
 * the customer and opens a session. Business details can come with the registration or later,
 * through the same conversion.
 */
import type { Country, Customer } from '../data/customers';
import { streets } from '../data/places';
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { invalidData, Refusal } from '../http/refusal';
import {
  anyText,
  count,
  digest,
  email,
  flag,
  nullable,
  oneOf,
  optional,
  type Passed,
  phone,
  record,
  text,
} from '../http/shape';
import { openSession } from '../state';
import { type AnyAddress, addressId, anyAddress, locate, placeWithId } from './address';
import { device } from './device';
import { customerWithEmail } from './user';

/** "waitlistArea" is true where customers can register. */
function registrationProperties(country: Country, address: AnyAddress) {
  // A refusal from locate passes through, so an address that cannot exist gives an error and not a
  // false flag.
  const { served } = locate(country, address);
  return { waitlistArea: served, b2bEnabled: served && country !== 'FR' };
}

/** A street without a number first; with a number typed, the full address. */
function suggestAddresses({ country, body }: Incoming<{ input: string }>) {
  // Splits off a trailing number from 1 to 99: "Kerkstraat 12" gives the name "kerkstraat" and
  // "12". In "Kerkstraat 120" the number does not fit, so the whole text is taken as the name.
  const [, name = '', houseNumber] =
    /^(.*?)(?:\s+([1-9]\d?))?$/.exec(body.input.trim().toLowerCase()) ?? [];
  // The name may occur anywhere in street and city together, so a city alone finds its streets.
  // Without a typed number the id gets house number 1, because placeWithId cannot read an id that
  // has none.
  const results = streets[country]
    .filter((street) => `${street.name} ${street.city}`.toLowerCase().includes(name))
    .map((street) => ({
      addressId: addressId({ street, houseNumber: houseNumber ?? '1' }),
      name: houseNumber ? `${street.name} ${houseNumber}` : street.name,
      postcode: street.postcode,
      place: street.city,
      featureType: houseNumber ? 'address' : 'street',
    }));
  return { results };
}

function retrieveAddress({ country, body }: Incoming<{ address_id: string }>) {
  // Resolves the ids that suggestAddresses gives out. A malformed id and an unknown postcode end
  // in the same refusal.
  const place = placeWithId(country, body.address_id);
  if (!place) throw new Refusal(errorCodes.addressNotFound, 'There is no such address');
  const { name, postcode, city, latitude, longitude } = place.street;
  return {
    address: {
      id: body.address_id,
      formattedAddress: `${name} ${place.houseNumber}, ${postcode} ${city}`,
      coordinates: { latitude, longitude },
    },
  };
}

const businessDetails = record({
  business_name: optional(anyText),
  business_registration_number: text,
  sector: optional(anyText),
  employee_count: optional(count),
});

function toBusinessDetails(details: Passed<typeof businessDetails>): Customer['businessDetails'] {
  return {
    businessName: details.business_name,
    businessRegistrationNumber: details.business_registration_number,
    sector: details.sector,
    employeeCount: details.employee_count,
  };
}

/**
 * Both address fields are optional in the shape, since either may carry the address; register
 * enforces that exactly one is present.
 */
const registration = record({
  ...device,
  customer_type: oneOf('CONSUMER', 'BUSINESS'),
  email,
  phone,
  secret: digest,
  tracking: record({
    adjust_id: optional(nullable(anyText)),
    advertiser_id: optional(nullable(anyText)),
    tracking_enabled: optional(flag),
  }),
  address: optional(anyAddress),
  registration_address: optional(record({ address: anyAddress })),
  business_details: optional(businessDetails),
});

function register(incoming: Incoming<Passed<typeof registration>>) {
  const { state, country, body } = incoming;
  const address = body.registration_address?.address ?? body.address;
  // Refuses a request with no address and one with both, so there is no question of which address
  // counts.
  if (!address || (body.registration_address && body.address)) throw invalidData(['address']);
  const located = locate(country, address);
  if (!located.served) {
    throw new Refusal(errorCodes.addressNotSupported, 'This address is outside the delivery area');
  }
  // The comparison ignores case, so an address that differs from an existing one in capitals alone
  // is taken too.
  if (customerWithEmail(state, body.email)) {
    throw new Refusal(errorCodes.authCredentialsTaken, 'There is an account with this address');
  }
  // Reached after every check has passed, so a refused registration uses up no number. A counter
  // at 4 gives "customer-5". The length of the customer list would not do, because deleting an
  // account shortens it and an id could then come back.
  state.registrations += 1;
  const customer: Customer = {
    id: `customer-${state.registrations}`,
    email: body.email,
    secret: body.secret,
    country,
    firstname: '',
    lastname: '',
    phone: body.phone,
    address: located.address,
    customerType: body.customer_type,
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    ...(body.business_details && { businessDetails: toBusinessDetails(body.business_details) }),
    featureToggles: [],
    totalDeliveries: 0,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
  };
  // The customer joins the list before the session is opened and announced, so a lookup by id
  // already succeeds at that point.
  state.customers.push(customer);
  incoming.announceSession(customer, openSession(state, customer));
  return { userId: customer.id };
}

/**
 * The validate call has an empty handler: the check of the e-mail field in its body shape is all
 * it does.
 */
export const onboardingCalls = [
  call(
    'POST public-api/user-onboarding/check-address',
    { country: true, body: anyAddress },
    ({ country, body }) => registrationProperties(country, body),
  ),
  call(
    'POST public-api/user-onboarding/registration-properties',
    { country: true, body: record({ address: anyAddress }) },
    ({ country, body }) => registrationProperties(country, body.address),
  ),
  call(
    'POST public-api/user-onboarding/suggest-address',
    { country: true, body: record({ ...device, input: text }) },
    suggestAddresses,
  ),
  call(
    'POST public-api/user-onboarding/retrieve-address',
    { country: true, body: record({ ...device, address_id: text }) },
    retrieveAddress,
  ),
  call(
    'POST public-api/user-onboarding/validate',
    { country: true, body: record({ email }) },
    () => undefined,
  ),
  call('POST public-api/user-onboarding/register', { country: true, body: registration }, register),
  call(
    'POST api/user-onboarding/business_details',
    { body: record({ business_details: businessDetails }) },
    ({ customer, body }) => {
      // Replaces the whole record, so optional fields missing from the request do not keep their
      // earlier values.
      customer.businessDetails = toBusinessDetails(body.business_details);
    },
  ),
];
