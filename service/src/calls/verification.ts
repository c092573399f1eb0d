/*
 * Lets a customer prove themselves with a one-time code, for the second factor of a session, for a
 * new phone number and for a phone reset by link. Each flow first counts a code request under the
 * customer's id in `state.codesSent`; the verifying call then needs that entry and uses it up. The
 * two reset calls that need no session find their customer through the link's token instead.
 */
import { messages } from '../data/messages';
import { errorCodes } from '../errorCodes';
import { call, type Incoming } from '../http/call';
import { invalidData, Refusal } from '../http/refusal';
import { oneOf, phone, record, text } from '../http/shape';
import { countUp } from '../state';
import { device } from './device';
import { customerOfLink, sendLink } from './passwords';

/** The code in every text message and e-mail that this service would send. */
export const verificationCode = '123456';
/**
 * The comparison is "greater than": a count of 5 still passes, 6 is refused.
 */
const codesAtOnce = 5;
/**
 * In milliseconds: 15 * 60,000 = 900,000, a quarter of an hour, added to the service's clock for
 * `wait_until`.
 */
const waitingTime = 15 * 60_000;

/**
 * Nothing leaves the service here; the count itself is what `checkCode` later looks for. All flows
 * share one count per customer.
 */
function sendCode({ state, now }: Incoming, customerId: string): void {
  if (countUp(state.codesSent, customerId) > codesAtOnce) {
    throw new Refusal(errorCodes.otpLimitExceeded, 'Too many codes were asked for', {
      wait_until: new Date(now() + waitingTime).toISOString(),
    });
  }
}

function checkCode({ state, language }: Incoming, customerId: string, code: string): void {
  // Even the right code is refused when none was asked for.
  if (!state.codesSent.has(customerId) || code !== verificationCode) {
    const refusal = invalidData(['otp'], 'Wrong code');
    refusal.details.localized_message = messages.wrongCode[language];
    throw refusal;
  }
  // A code works once, and success also clears the count towards the limit. A wrong code throws
  // earlier and leaves the entry for another try.
  state.codesSent.delete(customerId);
}

function verifySecondFactor(incoming: Incoming<{ otp: string }>) {
  const { customer, session, body } = incoming;
  checkCode(incoming, customer.id, body.otp);
  session.verified = true;
  incoming.announceSession(customer);
}

function verifyPhone(incoming: Incoming<{ phone_number: string; otp: string }>) {
  const { customer, body } = incoming;
  // Throws on a wrong code, so the phone stays as it was.
  checkCode(incoming, customer.id, body.otp);
  customer.phone = body.phone_number;
}

function askForPhoneReset({ state, customer }: Incoming) {
  // One open link per customer: while this entry exists, asking again is refused.
  if (state.sentLinks.has(`phone-${customer.id}`)) {
    throw new Refusal(errorCodes.phoneResetLimitExceeded, 'A link was sent a moment ago');
  }
  sendLink(state, 'phone', customer.id);
}

function sendResetCode(incoming: Incoming<{ token: string }>) {
  const { state, body } = incoming;
  sendCode(incoming, customerOfLink(state, 'phone', body.token).id);
}

function resetPhone(incoming: Incoming<{ token: string; phone_number: string; otp: string }>) {
  const { state, body } = incoming;
  // Nobody need be signed in here, so the token decides whose phone changes.
  const customer = customerOfLink(state, 'phone', body.token);
  checkCode(incoming, customer.id, body.otp);
  customer.phone = body.phone_number;
  // Comes last, so that a wrong code does not cost the customer the link.
  state.sentLinks.delete(body.token);
}

/**
 * Asking for the reset code takes just these two fields of the device, while the verifying call
 * spreads the whole record.
 */
const { client_id, client_version } = device;

export const verificationCalls = [
  call(
    'POST api/user/2fa/generate',
    { access: 'session', body: record({ channel: oneOf('SMS', 'EMAIL') }) },
    (incoming) => sendCode(incoming, incoming.customer.id),
  ),
  call(
    'POST api/user/2fa/verify',
    { access: 'session', body: record({ otp: text }) },
    verifySecondFactor,
  ),
  call(
    'POST api/user/phone_verification/generate',
    { body: record({ phone_number: phone }) },
    (incoming) => sendCode(incoming, incoming.customer.id),
  ),
  call(
    'POST api/user/phone_verification/verify',
    { body: record({ phone_number: phone, otp: text }) },
    verifyPhone,
  ),
  call('POST api/user/reset-phone-number', { access: 'session' }, askForPhoneReset),
  call(
    'POST api/user/reset-phone-number/generate',
    {
      access: 'anyone',
      country: true,
      body: record({ phone_number: phone, token: text, client_id, client_version }),
    },
    sendResetCode,
  ),
  call(
    'POST api/user/reset-phone-number/verify',
    {
      access: 'anyone',
      country: true,
      body: record({ ...device, otp: text, phone_number: phone, token: text }),
    },
    resetPhone,
  ),
];
