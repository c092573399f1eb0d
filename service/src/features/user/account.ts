/*
 * Handles login, reading and changing the customer's details, changing the e-mail address and
 * deleting the account. Login looks the customer up by e-mail and opens a session. The other
 * routes receive the customer on the request, and those that update it change that object in
 * place, so their checks come before the first assignment.
 */
import * as v from 'valibot';
import {
  type Customer,
  findCustomerByEmail,
  getAccounts,
  hashPassword,
  openSession,
} from '../../accounts';
import {
  type ApiRequest,
  commonErrors,
  deviceFields,
  email,
  invalidData,
  md5,
  nonBlank,
  phone,
  route,
} from '../../http';
import { defineState, increment } from '../../state';
import { AddressInput, locateServed } from '../addresses';
import { messages, userErrors } from './errors';

const maxLoginAttempts = 5;

/** Failed logins since the last successful one, by e-mail address. */
const getFailedLogins = defineState(() => new Map<string, number>());

const wrongPassword = () => userErrors.AUTH_INVALID_CRED('The e-mail address or password is wrong');

function login(request: ApiRequest<{ key: string; secret: string }>) {
  const { body } = request;
  if (body.key !== request.email) throw invalidData(['lumtor-email']);
  const failedLogins = getFailedLogins(request);
  // Trimmed and lowercased so that variants of one address share a single failure count.
  const account = body.key.trim().toLowerCase();
  const customer = findCustomerByEmail(request, account);
  // Checked before the password, so the right password does not help once the limit is reached:
  // attempts one to five get the credentials error, the sixth is blocked.
  if (customer?.signIn?.isBlocked || (failedLogins.get(account) ?? 0) >= maxLoginAttempts) {
    throw userErrors.AUTH_BLOCKED('Too many failed attempts');
  }
  // An unknown address counts and answers like a wrong password, so the error does not tell which
  // of the two it was.
  if (!customer || customer.secret !== body.secret) {
    increment(failedLogins, account);
    throw wrongPassword();
  }
  failedLogins.delete(account);
  const twoFactor = customer.twoFactorAuthentication;
  // The last argument is false while a second factor is still due.
  request.setSessionHeaders(customer, openSession(request, customer, !twoFactor));
  return {
    userId: customer.id,
    secondFactorAuthenticationRequired: twoFactor,
    showSecondFactorAuthenticationIntro: twoFactor && !customer.signIn?.skipsIntro,
  };
}

/**
 * Fields are taken out by name and the rest is sent, so a private field added to `Customer` must
 * be listed here as well.
 */
function toUserResponse(customer: Customer) {
  const { email, secret, country, twoFactorAuthentication, hasOpenOrder, signIn, ...publicFields } =
    customer;
  return { ...publicFields, contactEmail: email };
}

const UserUpdate = v.object({
  firstname: v.optional(v.string()),
  lastname: v.optional(v.string()),
  phone: v.optional(phone),
  address: v.optional(AddressInput),
  selected_address: v.optional(v.object({ address: AddressInput })),
});

function updateUser({ body, customer, language }: ApiRequest<v.InferOutput<typeof UserUpdate>>) {
  // `selected_address` wins when both are sent.
  const address = body.selected_address?.address ?? body.address;
  const { firstname, lastname, phone } = body;
  for (const [field, name] of Object.entries({ first_name: firstname, last_name: lastname })) {
    // A name that is left out is fine, but an empty or blank one is refused.
    if (name === undefined || name.trim()) continue;
    const error = invalidData([field]);
    error.details.localized_message = messages.blankName[language];
    throw error;
  }
  if (!address && !firstname && !lastname && !phone)
    throw invalidData(['body'], 'Nothing to change');
  // Names change as a pair: a first name alone is refused with `lastname` as the offending field.
  if (Boolean(firstname) !== Boolean(lastname)) {
    throw invalidData([firstname ? 'lastname' : 'firstname']);
  }
  // Comes before the other assignments, so if this throws, name and phone are still unchanged.
  if (address) customer.address = locateServed(customer.country, address);
  if (firstname && lastname) Object.assign(customer, { firstname, lastname });
  if (phone) customer.phone = phone;
}

/** Unlike elsewhere, `secret` is the plain password here. */
function deleteUser(request: ApiRequest<{ secret: string }>) {
  const { body, customer, language } = request;
  if (hashPassword(body.secret) !== customer.secret) throw wrongPassword();
  if (customer.hasOpenOrder) {
    throw commonErrors.CONFLICT('An order is still open', {
      localized_message: messages.orderStillOpen[language],
    });
  }
  const accounts = getAccounts(request);
  // A new array replaces the old one, so code should read `accounts.customers` afresh rather than
  // hold on to it.
  accounts.customers = accounts.customers.filter((other) => other !== customer);
}

function changeEmail(request: ApiRequest<{ email: string; new_email: string; secret: string }>) {
  const { body, customer } = request;
  if (body.email !== customer.email) throw invalidData(['email']);
  if (customer.secret !== body.secret) {
    const error = invalidData(['secret'], 'Wrong password');
    error.details.localized_message = messages.wrongPassword[request.language];
    throw error;
  }
  if (findCustomerByEmail(request, body.new_email)) throw invalidData(['email'], 'Already in use');
  customer.email = body.new_email;
}

/**
 * Keeps the first three and the last two characters: a number of twelve characters gets seven
 * stars in between. It needs at least five characters, since `repeat` throws on a negative count.
 */
function redact(phone: string): string {
  return phone.slice(0, 3) + '*'.repeat(phone.length - 5) + phone.slice(-2);
}

export const accountRoutes = [
  route(
    'POST api/user/login',
    {
      access: 'public',
      email: true,
      body: v.object({ ...deviceFields, key: nonBlank, secret: md5 }),
    },
    login,
  ),
  route('GET api/user', {}, ({ customer }) => toUserResponse(customer)),
  route('POST api/user', { body: UserUpdate }, updateUser),
  route('DELETE api/user', { body: v.object({ secret: nonBlank }) }, deleteUser),
  route(
    'PUT api/user/email',
    { body: v.object({ email, new_email: email, secret: md5 }) },
    changeEmail,
  ),
  route('GET api/user-info', { access: 'session' }, ({ customer }) => ({
    redactedPhoneNumber: redact(customer.phone),
    featureToggles: customer.featureToggles,
  })),
];
