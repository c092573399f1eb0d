/*
 * Sends and checks one-time codes for the second factor, for a phone number entered while signed
 * in, and for a phone reset by link. The flows share one entry per customer, which limits new
 * codes and also tells the check that a code was requested. A phone reset takes three calls in
 * order: request the link, request a code with its token, then verify both.
 */
import * as v from 'valibot';
import { type Customer, openSession } from '../../accounts';
import { type ApiRequest, deviceFields, invalidData, nonBlank, phone, route } from '../../http';
import { defineState } from '../../state';
import { sendMessage } from '../inbox';
import { messages, userErrors } from './errors';
import { customerForLink, getSentLinks, sendLink } from './links';

/** Every one-time code has this value. */
const verificationCode = '123456';
/**
 * The sixth request is refused, unless the count has started over by then.
 */
const maxCodes = 5;
const lockoutMs = 15 * 60_000;
const linkIntervalMs = 5 * 60_000;

/** Codes requested since the last successful verification, by customer id. */
const getCodesSent = defineState(() => new Map<string, { count: number; lastSentAt: number }>());

/**
 * Throws before anything is stored or sent when the customer has used up the codes.
 */
function sendCode(request: ApiRequest, customer: Customer, to: string): void {
  const now = request.now();
  // A customer with `isOutOfCodes` gets a full count dated now, so every request is refused with a
  // wait of 15 minutes from that moment.
  const sent = customer.signIn?.isOutOfCodes
    ? { count: maxCodes, lastSentAt: now }
    : getCodesSent(request).get(customer.id);
  const waitUntil = (sent?.lastSentAt ?? 0) + lockoutMs;
  // The lockout runs from the last code, not the first. With five codes between 10:00 and 10:20,
  // each within 15 minutes of the one before, a request at 10:30 is refused until 10:35. From then
  // on the count is 0 again.
  const count = sent && now < waitUntil ? sent.count : 0;
  if (count >= maxCodes) {
    throw userErrors.OTP_GENERATION_RATE_LIMIT_EXCEEDED('Too many codes requested', {
      wait_until: new Date(waitUntil).toISOString(),
    });
  }
  // Refused requests do not get this far, so asking again during a lockout does not prolong it.
  getCodesSent(request).set(customer.id, { count: count + 1, lastSentAt: now });
  const channel = to === customer.email ? 'EMAIL' : 'SMS';
  sendMessage(request, { channel, to, text: `Your code is ${verificationCode}` });
}

function sendSecondFactor(request: ApiRequest<{ channel: 'EMAIL' | 'SMS' }>) {
  const { body, customer } = request;
  sendCode(request, customer, body.channel === 'EMAIL' ? customer.email : customer.phone);
}

/**
 * A correct code removes the entry, which uses the code up and sets the count back to zero. A
 * wrong one leaves the entry, so the customer can correct a typing error without requesting
 * another code.
 */
function checkCode(request: ApiRequest, customerId: string, code: string): void {
  if (!getCodesSent(request).has(customerId) || code !== verificationCode) {
    const error = invalidData(['otp'], 'Wrong code');
    error.details.localized_message = messages.wrongCode[request.language];
    throw error;
  }
  getCodesSent(request).delete(customerId);
}

function verifySecondFactor(request: ApiRequest<{ otp: string }>) {
  const { customer, session, body } = request;
  checkCode(request, customer.id, body.otp);
  // `checkCode` throws on a mismatch, so this line is reached after a correct code.
  session.verified = true;
  request.setSessionHeaders(customer);
}

function verifyPhone(request: ApiRequest<{ phone_number: string; otp: string }>) {
  const { customer, body } = request;
  checkCode(request, customer.id, body.otp);
  customer.phone = body.phone_number;
}

function requestPhoneReset(request: ApiRequest) {
  const { customer } = request;
  // Repeats the token format of `sendLink`. If the two differ, no earlier link is found and the
  // five-minute interval stops working. After a completed reset the entry is gone, so a new link
  // can be requested at once.
  const lastLink = getSentLinks(request).get(`phone-${customer.id}`);
  if (lastLink && request.now() < lastLink.sentAt + linkIntervalMs) {
    throw userErrors.PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED(
      'A link was sent a moment ago',
    );
  }
  sendLink(request, 'phone', customer);
}

/**
 * Leaves the token in place, because `resetPhone` needs it again together with the code.
 */
function sendResetCode(request: ApiRequest<{ token: string; phone_number: string }>) {
  const { body } = request;
  sendCode(request, customerForLink(request, 'phone', body.token), body.phone_number);
}

/**
 * Link and code are both checked before anything changes. A wrong code therefore leaves the link
 * usable for another try.
 */
function resetPhone(request: ApiRequest<{ token: string; phone_number: string; otp: string }>) {
  const { body } = request;
  const customer = customerForLink(request, 'phone', body.token);
  checkCode(request, customer.id, body.otp);
  customer.phone = body.phone_number;
  getSentLinks(request).delete(body.token);
  // The route is public, so there is no session yet and one is opened here.
  request.setSessionHeaders(customer, openSession(request, customer));
}

/**
 * Requesting a reset code takes just these two device fields, while verifying it, which opens a
 * session, takes the full set.
 */
const { client_id, client_version } = deviceFields;

export const verificationRoutes = [
  route(
    'POST api/user/2fa/generate',
    { access: 'session', body: v.object({ channel: v.picklist(['SMS', 'EMAIL']) }) },
    sendSecondFactor,
  ),
  route(
    'POST api/user/2fa/verify',
    { access: 'session', body: v.object({ otp: nonBlank }) },
    verifySecondFactor,
  ),
  route(
    'POST api/user/phone_verification/generate',
    { body: v.object({ phone_number: phone }) },
    (request) => sendCode(request, request.customer, request.body.phone_number),
  ),
  route(
    'POST api/user/phone_verification/verify',
    { body: v.object({ phone_number: phone, otp: nonBlank }) },
    verifyPhone,
  ),
  route('POST api/user/reset-phone-number', { access: 'session' }, requestPhoneReset),
  route(
    'POST api/user/reset-phone-number/generate',
    {
      access: 'public',
      country: true,
      body: v.object({ phone_number: phone, token: nonBlank, client_id, client_version }),
    },
    sendResetCode,
  ),
  route(
    'POST api/user/reset-phone-number/verify',
    {
      access: 'public',
      country: true,
      body: v.object({ ...deviceFields, otp: nonBlank, phone_number: phone, token: nonBlank }),
    },
    resetPhone,
  ),
];
