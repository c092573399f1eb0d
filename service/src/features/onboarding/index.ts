import * as v from 'valibot';
import {
  type Country,
  type Customer,
  findCustomerByEmail,
  getAccounts,
  openSession,
} from '../../accounts';
import {
  type ApiRequest,
  count,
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
import { defineState } from '../../state';
import {
  AddressInput,
  locate,
  locateServed,
  retrieveAddress,
  suggestAddresses,
} from '../addresses';

const errors = defineErrors({ AUTH_CRED_TAKEN: 409 });

/** Never decreases, so the id of a deleted account is not reused. */
const getRegistrations = defineState(() => ({ count: 0 }));

/** Despite its name, `waitlistArea` is true where customers can register. */
function registrationProperties(country: Country, address: AddressInput) {
  const { served } = locate(country, address);
  return { waitlistArea: served, b2bEnabled: served && country !== 'FR' };
}

const BusinessDetails = v.object({
  business_name: v.optional(v.string()),
  business_registration_number: nonBlank,
  sector: v.optional(v.string()),
  employee_count: v.optional(count),
});

function toBusinessDetails(
  details: v.InferOutput<typeof BusinessDetails>,
): Customer['businessDetails'] {
  return {
    businessName: details.business_name,
    businessRegistrationNumber: details.business_registration_number,
    sector: details.sector,
    employeeCount: details.employee_count,
  };
}

const Registration = v.object({
  ...deviceFields,
  customer_type: v.picklist(['CONSUMER', 'BUSINESS']),
  email,
  phone,
  secret: md5,
  tracking: v.object({
    adjust_id: v.optional(v.nullable(v.string())),
    advertiser_id: v.optional(v.nullable(v.string())),
    tracking_enabled: v.optional(v.boolean()),
  }),
  address: v.optional(AddressInput),
  registration_address: v.optional(v.object({ address: AddressInput })),
  business_details: v.optional(BusinessDetails),
});

function register(request: ApiRequest<v.InferOutput<typeof Registration>>) {
  const { country, body } = request;
  const address = body.registration_address?.address ?? body.address;
  if (!address || (body.registration_address && body.address)) throw invalidData(['address']);
  const servedAddress = locateServed(country, address);
  if (findCustomerByEmail(request, body.email)) {
    throw errors.AUTH_CRED_TAKEN('This e-mail address is already registered');
  }
  const customer: Customer = {
    id: `customer-${++getRegistrations(request).count}`,
    email: body.email,
    secret: body.secret,
    country,
    firstname: '',
    lastname: '',
    phone: body.phone,
    address: servedAddress,
    customerType: body.customer_type,
    householdDetails: { adults: 1, children: 0, dogs: 0, cats: 0 },
    ...(body.business_details && { businessDetails: toBusinessDetails(body.business_details) }),
    featureToggles: [],
    totalDeliveries: 0,
    consentDecisions: {},
    twoFactorAuthentication: false,
    hasOpenOrder: false,
  };
  getAccounts(request).customers.push(customer);
  request.setSessionHeaders(customer, openSession(request, customer));
  return { userId: customer.id };
}

export const onboardingFeature: Feature = {
  errors,
  routes: [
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
        customer.businessDetails = toBusinessDetails(body.business_details);
      },
    ),
  ],
};
