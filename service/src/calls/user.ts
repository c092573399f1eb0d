/*
 * Handles login and the customer's own account: reading, changing and deleting it. Login counts
 * failures per e-mail address and opens a session on success; the other calls work on the customer
 * that the request already carries. Changes are written straight to that customer object, so each
 * handler makes its checks before it assigns anything.
 */
import type { Customer } from '../data/customers';
import { messages } from '../data/messages';
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { invalidData, Refusal } from '../http/refusal';
import { digest, email, optional, type Passed, phone, record, text } from '../http/shape';
import { countUp, openSession, type State, secretOf } from '../state';
import { anyAddress, locate } from './address';
import { device } from './device';

const loginAttempts = 5;

/**
 * Ignores case on both sides, and outer spaces in the address asked for.
 */
export function customerWithEmail(state: State, address: string): Customer | undefined {
  const wanted = address.trim().toLowerCase();
  return state.customers.find((customer) => customer.email.toLowerCase() === wanted);
}

/**
 * The address in the body must equal the one in the header exactly, capitals included.
 */
function refuseOtherEmail(named: string, header: string): void {
  if (named !== header) throw invalidData(['lumtor-email']);
}

const wrongPassword = () =>
  new Refusal(errorCodes.authInvalidCredentials, 'The e-mail address or password is wrong');

function login(incoming: Incoming<{ key: string; secret: string }>) {
  const { state, body, email: header } = incoming;
  refuseOtherEmail(body.key, header);
  const account = body.key.trim().toLowerCase();
  // Checked before the password, so after five failures even the right one is refused. The count
  // is kept under the trimmed, lowercase address, so another spelling does not start a new count.
  if ((state.failedLogins.get(account) ?? 0) >= loginAttempts) {
    throw new Refusal(errorCodes.authBlocked, 'Too many failed attempts');
  }
  const customer = customerWithEmail(state, account);
  // An unknown address and a wrong password are counted and answered alike, so the answer does not
  // tell which it was.
  if (!customer || customer.secret !== body.secret) {
    countUp(state.failedLogins, account);
    throw wrongPassword();
  }
  state.failedLogins.delete(account);
  const twoFactor = customer.twoFactorAuthentication;
  // The last argument is false while a second factor is still due.
  incoming.announceSession(customer, openSession(state, customer, !twoFactor));
  return {
    userId: customer.id,
    secondFactorAuthenticationRequired: twoFactor,
    showSecondFactorAuthenticationIntro: twoFactor,
  };
}

/** What the app sees of a customer. */
function profileOf(customer: Customer) {
  // Names the fields to hold back; a field added to the customer type is shown unless it is listed
  // here.
  const { email, secret, country, twoFactorAuthentication, hasOpenOrder, ...shown } = customer;
  return { ...shown, contactEmail: email };
}

const changes = record({
  firstname: optional(text),
  lastname: optional(text),
  phone: optional(phone),
  address: optional(anyAddress),
  selected_address: optional(record({ address: anyAddress })),
});

function change({ body, customer }: Incoming<Passed<typeof changes>>) {
  // The selected address wins when both are sent.
  const address = body.selected_address?.address ?? body.address;
  const { firstname, lastname, phone } = body;
  if (!address && !firstname && !lastname && !phone)
    throw invalidData(['body'], 'Nothing to change');
  // Names change as a pair: a first name alone is refused with "lastname" as the faulty field.
  if (Boolean(firstname) !== Boolean(lastname)) {
    throw invalidData([firstname ? 'lastname' : 'firstname']);
  }
  // The address comes first because it can still be refused; at that point neither name nor phone
  // has been changed.
  if (address) {
    const located = locate(customer.country, address);
    if (!located.served) {
      throw new Refusal(
        errorCodes.addressNotSupported,
        'This address is outside the delivery area',
      );
    }
    customer.address = located.address;
  }
  if (firstname && lastname) Object.assign(customer, { firstname, lastname });
  if (phone) customer.phone = phone;
}

function remove({ state, body, customer, language }: Incoming<{ secret: string }>) {
  // The shape of this call takes any text, where login takes a digest, so the value goes through
  // secretOf before it is compared.
  if (secretOf(body.secret) !== customer.secret) throw wrongPassword();
  if (customer.hasOpenOrder) {
    throw new Refusal(errorCodes.conflict, 'An order is still open', {
      localized_message: messages.orderStillOpen[language],
    });
  }
  state.customers = state.customers.filter((other) => other !== customer);
}

function changeEmail({
  state,
  body,
  customer,
}: Incoming<{ email: string; new_email: string; secret: string }>) {
  if (body.email !== customer.email) throw invalidData(['email']);
  if (customer.secret !== body.secret) throw invalidData(['secret']);
  // The search includes the customer, so a new address equal to the current one, or differing in
  // case alone, counts as in use.
  if (customerWithEmail(state, body.new_email)) throw invalidData(['email'], 'Already in use');
  customer.email = body.new_email;
}

function redacted(phone: string): string {
  // A number of 12 characters keeps the first 3 and the last 2, with 7 stars between. It needs at
  // least 5 characters, since repeat throws on a negative count.
  return phone.slice(0, 3) + '*'.repeat(phone.length - 5) + phone.slice(-2);
}

export const userCalls = [
  call(
    'POST api/user/login',
    { access: 'anyone', email: true, body: record({ ...device, key: text, secret: digest }) },
    login,
  ),
  call('GET api/user', {}, ({ customer }) => profileOf(customer)),
  call('POST api/user', { body: changes }, change),
  call('DELETE api/user', { body: record({ secret: text }) }, remove),
  call(
    'PUT api/user/email',
    { body: record({ email, new_email: email, secret: digest }) },
    changeEmail,
  ),
  call('GET api/user-info', { access: 'session' }, ({ customer }) => ({
    redactedPhoneNumber: redacted(customer.phone),
    featureToggles: customer.featureToggles,
  })),
];
