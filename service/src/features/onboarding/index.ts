/*
 * Takes a newcomer from an address check to an account or a place on the lead list. The address
 * routes only look things up; register stores a customer and opens a session, and registerLead
 * just sends a message. Both of these accept the address in two shapes, which addressOf reduces to
 * one, and both refuse a taken e-mail address through checkNewEmail. Activation by invitation has
 * its own routes, which are merged in here.
 */
import * as v from 'valibot';
import { type Country, findCustomerByEmail, openSession } from '../../accounts';
import {
  type ApiRequest,
  defineErrors,
  deviceFields,
  email,
  type Feature,
  invalidData,
  md5,
  nonBlank,
  phone,
  route,
} from '../../http';
import {
  AddressInput,
  locate,
  locateServed,
  retrieveAddress,
  suggestAddresses,
} from '../addresses';
import { sendMessage } from '../inbox';
import { hasWaitlist } from '../waitlist';
import { activationRoutes } from './activation';
import { addCustomer, BusinessDetails, checkValue, toBusinessDetails } from './newCustomer';

const errors = defineErrors({ AUTH_CRED_TAKEN: 409 });

/** Despite its name, `waitlistArea` is true where customers can register. */
function registrationProperties(country: Country, address: AddressInput) {
  const { served } = locate(country, address);
  // A served address in France gives true and false; an address that is not served gives false for
  // both.
  return { waitlistArea: served, b2bEnabled: served && country !== 'FR' };
}

/** A typed address or a search result: exactly one of the two. */
const addressFields = {
  address: v.optional(AddressInput),
  registration_address: v.optional(v.object({ address: AddressInput })),
};

const Lead = v.object({ ...deviceFields, ...addressFields, email });

/**
 * The secret arrives as an MD5 hash and is stored as it comes, whereas activation hashes a plain
 * password itself.
 */
const Registration = v.object({
  ...deviceFields,
  ...addressFields,
  email,
  customer_type: v.picklist(['CONSUMER', 'BUSINESS']),
  phone,
  secret: md5,
  tracking: v.optional(
    v.object({
      adjust_id: v.optional(v.nullable(v.string())),
      advertiser_id: v.optional(v.nullable(v.string())),
      tracking_enabled: v.optional(v.boolean()),
    }),
  ),
  business_details: v.optional(BusinessDetails),
});

/**
 * Throws when both shapes are present as well as when neither is, because the schema marks both as
 * optional and can't express the choice. A Registration fits too, since it has all fields of a
 * Lead.
 */
function addressOf(body: v.InferOutput<typeof Lead>): AddressInput {
  const address = body.registration_address?.address ?? body.address;
  if (!address || (body.registration_address && body.address)) throw invalidData(['address']);
  return address;
}

/**
 * A refused pattern is reported before a taken address, so the 409 is given only for an address
 * that passed checkValue.
 */
function checkNewEmail(request: ApiRequest<{ email: string }>) {
  checkValue(request, 'email', request.body.email);
  if (findCustomerByEmail(request, request.body.email)) {
    throw errors.AUTH_CRED_TAKEN('This e-mail address is already registered');
  }
}

/**
 * The order matters: addCustomer stores the customer and uses up an id, so whatever can refuse the
 * request has to run before it.
 */
function register(request: ApiRequest<v.InferOutput<typeof Registration>>) {
  const { country, body } = request;
  const business = body.business_details;
  const address = locateServed(country, addressOf(body));
  checkNewEmail(request);
  checkValue(request, 'business_registration_number', business?.business_registration_number);
  checkValue(request, 'phone', body.phone);
  // The customer type is required here and taken as sent; business details are stored if present
  // but don't decide the type, as they can in activation.
  const customer = addCustomer(request, {
    email: body.email,
    secret: body.secret,
    country,
    phone: body.phone,
    address,
    customerType: body.customer_type,
    isWaitlisted: hasWaitlist(address),
    ...(business && { businessDetails: toBusinessDetails(business) }),
  });
  request.setSessionHeaders(customer, openSession(request, customer));
  return { userId: customer.id };
}

/**
 * Uses locate and ignores its served flag, since a lead may live where nothing is delivered yet.
 * No customer is stored, so the same address can sign up again or register later.
 */
function registerLead(request: ApiRequest<v.InferOutput<typeof Lead>>) {
  const { country, body } = request;
  const { city } = locate(country, addressOf(body)).address;
  checkNewEmail(request);
  const text = `We will let you know when we deliver in ${city}`;
  sendMessage(request, { channel: 'EMAIL', to: body.email, text });
  return { optInToken: `opt-in-${request.nextTimestamp()}` };
}

/**
 * The validate route only applies the e-mail schema. It does not run checkNewEmail, so a taken
 * address passes there and gets its 409 from register.
 */
export const onboardingFeature: Feature = {
  errors,
  routes: [
    ...activationRoutes,
    route(
      'POST public-api/user-onboarding/register-leadlist',
      { country: true, body: Lead },
      registerLead,
    ),
    route(
      'POST public-api/user-onboarding/check-address',
      { country: true, body: AddressInput },
      ({ country, body }) => registrationProperties(country, body),
    ),
    route(
      'POST public-api/user-onboarding/registration-properties',
      { country: true, body: v.object({ address: AddressInput }) },
      ({ country, body }) => registrationProperties(country, body.address),
    ),
    route(
      'POST public-api/user-onboarding/suggest-address',
      { country: true, body: v.object({ ...deviceFields, input: nonBlank }) },
      suggestAddresses,
    ),
    route(
      'POST public-api/user-onboarding/retrieve-address',
      { country: true, body: v.object({ ...deviceFields, address_id: nonBlank }) },
      retrieveAddress,
    ),
    route(
      'POST public-api/user-onboarding/validate',
      { country: true, body: v.object({ email }) },
      () => undefined,
    ),
    route(
      'POST public-api/user-onboarding/register',
      { country: true, body: Registration },
      register,
    ),
    route(
      'POST api/user-onboarding/business_details',
      { body: v.object({ business_details: BusinessDetails }) },
      ({ customer, body }) => {
        // Replaces the details as a whole: an optional field left out of the request becomes
        // undefined, even if it had a value.
        customer.businessDetails = toBusinessDetails(body.business_details);
      },
    ),
  ],
};
