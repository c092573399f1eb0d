/*
 * Turns an invitation into an account. The app first sends the token to learn which fields are
 * missing, then sends it again with those fields to activate. Both routes go through
 * findInvitation, and activate creates the customer and opens a session only after all its checks
 * have passed.
 */
import * as v from 'valibot';
import {
  findCustomerByEmail,
  hashPassword,
  invitations,
  type MissingField,
  openSession,
} from '../../accounts';
import { type ApiRequest, deviceFields, invalidData, nonBlank, phone, route } from '../../http';
import { addressId, locateServed, streets } from '../addresses';
import { userErrors } from '../user';
import { addCustomer, BusinessDetails, checkValue, toBusinessDetails } from './newCustomer';

const Activation = v.object({
  ...deviceFields,
  token: nonBlank,
  customer_type: v.optional(v.picklist(['CONSUMER', 'BUSINESS'])),
  /** Unlike at login and registration, this is the plain password. */
  secret: v.optional(v.pipe(v.string(), v.minLength(6))),
  phone_number: v.optional(phone),
  business_details: v.optional(BusinessDetails),
});
type Activation = v.InferOutput<typeof Activation>;

/** Each missing field's key in the request, and its name in an error. */
const wireNames: Record<MissingField, [key: keyof Activation, name: string]> = {
  'business-registration-number': ['business_details', 'business_registration_number'],
  'customer-type': ['customer_type', 'customer_type'],
  'phone-number': ['phone_number', 'phone'],
  secret: ['secret', 'secret'],
};

/**
 * Also thrown for an unknown token and for an invitation that was already used, so those cases get
 * the same answer.
 */
const linkExpired = () => userErrors.INVALID_TOKEN('This link has expired');

/**
 * The invitations are never marked as used. Whether one is activated follows from whether a
 * customer with its e-mail address exists now.
 */
function findInvitation(request: ApiRequest<{ token: string }>) {
  const invitation = invitations.find(({ token }) => token === request.body.token);
  if (!invitation || invitation.isExpired) throw linkExpired();
  return { ...invitation, isActivated: Boolean(findCustomerByEmail(request, invitation.email)) };
}

function activate(request: ApiRequest<Activation>) {
  const { body } = request;
  const invitation = findInvitation(request);
  const { country, email, firstname, missing, twoFactorAuthentication = false } = invitation;
  if (invitation.isActivated) throw linkExpired();

  // Only fields that the invitation lacks are required. If it lacks a phone number and a secret
  // and the body has just the secret, the error names "phone".
  const absent = missing.map((field) => wireNames[field]).filter(([key]) => !body[key]);
  if (absent.length > 0) throw invalidData(absent.map(([, name]) => name));
  const business = body.business_details;
  // These optional values may be undefined, for which checkValue has a default. The checks come
  // before addCustomer, which stores the customer at once.
  checkValue(request, 'business_registration_number', business?.business_registration_number);
  checkValue(request, 'secret', body.secret);
  checkValue(request, 'phone', body.phone_number);

  // An invitation has no address, so the customer gets number 1 in the first served street of the
  // country. Without such a street the data itself is wrong, hence a plain Error.
  const street = streets[country].find(({ served }) => served);
  if (!street) throw new Error(`No street is served in ${country}`);
  // A type that was sent wins; otherwise the presence of business details makes the customer a
  // business. The secret is hashed here because it arrives as plain text.
  const customer = addCustomer(request, {
    email,
    firstname,
    country,
    twoFactorAuthentication,
    address: locateServed(country, { id: addressId({ street, houseNumber: '1' }) }),
    customerType: body.customer_type ?? (business ? 'BUSINESS' : 'CONSUMER'),
    phone: body.phone_number ?? '+31611111111',
    secret: hashPassword(body.secret ?? ''),
    ...(business && { businessDetails: toBusinessDetails(business) }),
  });
  // The last argument is false when a second factor is still needed, the opposite of what the
  // response reports below.
  request.setSessionHeaders(customer, openSession(request, customer, !twoFactorAuthentication));
  return {
    userId: customer.id,
    secondFactorAuthenticationRequired: twoFactorAuthentication,
    // There is no point in asking whether a number that was just typed is still right.
    showSecondFactorAuthenticationIntro: !body.phone_number,
  };
}

export const activationRoutes = [
  route(
    'POST public-api/user-onboarding/missing-data',
    { country: true, body: v.object({ token: v.string() }) },
    (request) => {
      // A used invitation gives an empty list here, while activate refuses it.
      const { isActivated, missing } = findInvitation(request);
      return { fields: isActivated ? [] : missing };
    },
  ),
  route('POST public-api/user-onboarding/activate', { country: true, body: Activation }, activate),
];
