/*
 * Checks that each route in a table accepts a complete request and answers 400, naming the field,
 * when a top-level body key or a required header is left out. A case first sends its preparing
 * requests, then the incomplete ones, and the complete one last. The cases share one running
 * service, which is reset before each test. A second list checks that routes answer 401 without a
 * valid token.
 */
import { hashPassword } from '../accounts';
import { type Client, device, errorBody, startWithClient } from '../testClient';

const noor = 'noor@example.com';
const country = { 'lumtor-country': 'NL' };
const phone_number = '+31687654321';
/**
 * As the whole body of `check-address` both keys are tested as required. Nested under `address`,
 * as in `register`, they are not left out one by one.
 */
const typedAddress = { postcode: '1018 GX', house_number: '12' };
const declaration = {
  consent_request_locale: 'nl',
  consent_request_text_id: 'commercial-emails-1',
  agreement: true,
};
const building = {
  building_type: 'HOUSE',
  access_codes: [{ type: 'HOUSE', code: '1234' }],
  elevator: false,
};

interface Case {
  /**
   * Top-level keys are left out in turn, so a nested object is dropped as a whole.
   */
  body: Record<string, unknown>;
  /**
   * The header check leaves out this whole object at once and expects the error to name the
   * header, so a case should list a single one, as those below do.
   */
  headers?: Record<string, string>;
  /** Requests to send first. */
  before?: [string, Record<string, unknown>, Record<string, string>?][];
}

/**
 * The body is empty because the link goes to the signed-in customer.
 */
const requestPhoneLink: NonNullable<Case['before']> = [['POST api/user/reset-phone-number', {}]];
/**
 * Must equal the token that `sendLink` builds from the purpose `phone` and the id `customer-noor`.
 */
const phoneLink = { token: 'phone-customer-noor' };
/**
 * The order counts: the second request looks up the token that the first one stores.
 */
const requestPhoneCode: NonNullable<Case['before']> = [
  ...requestPhoneLink,
  [
    'POST api/user/reset-phone-number/generate',
    { ...phoneLink, phone_number, client_id: '3000', client_version: '1' },
    country,
  ],
];

/** A valid request for each route with a body. Every key and header in it is required. */
const cases: Record<string, Case> = {
  'POST api/user/login': {
    body: { ...device, key: noor, secret: hashPassword('pannenkoek') },
    headers: { 'lumtor-email': noor },
  },
  'DELETE api/user': { body: { secret: 'pannenkoek' } },
  'PUT api/user/email': {
    body: { email: noor, new_email: 'noor.visser@example.com', secret: hashPassword('pannenkoek') },
  },
  'POST api/user/forgot_password': { body: { email: noor }, headers: { 'lumtor-email': noor } },
  'POST api/user/forgot_password/update': {
    body: { new_secret: hashPassword('poffertjes'), token: 'password-customer-noor' },
    headers: country,
    before: [['POST api/user/forgot_password', { email: noor }, { 'lumtor-email': noor }]],
  },
  'POST api/user/2fa/generate': { body: { channel: 'SMS' } },
  'POST api/user/2fa/verify': {
    body: { otp: '123456' },
    before: [['POST api/user/2fa/generate', { channel: 'EMAIL' }]],
  },
  'POST api/user/phone_verification/generate': { body: { phone_number } },
  'POST api/user/phone_verification/verify': {
    body: { phone_number, otp: '123456' },
    before: [['POST api/user/phone_verification/generate', { phone_number }]],
  },
  'POST api/user/reset-phone-number/generate': {
    body: { ...phoneLink, phone_number, client_id: '3000', client_version: '1' },
    headers: country,
    before: requestPhoneLink,
  },
  'POST api/user/reset-phone-number/verify': {
    body: { ...phoneLink, ...device, phone_number, otp: '123456' },
    headers: country,
    before: requestPhoneCode,
  },
  'POST public-api/user-onboarding/check-address': { body: typedAddress, headers: country },
  'POST public-api/user-onboarding/registration-properties': {
    body: { address: typedAddress },
    headers: country,
  },
  'POST public-api/user-onboarding/suggest-address': {
    body: { ...device, input: 'tulp' },
    headers: country,
  },
  'POST public-api/user-onboarding/retrieve-address': {
    body: { ...device, address_id: '1018GX-8' },
    headers: country,
  },
  'POST public-api/user-onboarding/validate': {
    body: { email: 'new@example.com' },
    headers: country,
  },
  'POST public-api/user-onboarding/register': {
    body: {
      ...device,
      customer_type: 'CONSUMER',
      email: 'new@example.com',
      phone: phone_number,
      secret: hashPassword('stroopwafel'),
      address: typedAddress,
    },
    headers: country,
  },
  'POST api/user-onboarding/business_details': {
    body: { business_details: { business_registration_number: '12345678', employee_count: 10 } },
  },
  'POST api/address-specifications': {
    body: {
      address_id: '1018GX-12A',
      delivery_instruction: null,
      address_specification: building,
    },
  },
  'PUT api/consents': { body: { consent_declarations: [declaration], general_consent: false } },
  'POST public-api/consents/find': {
    body: { consent_topics: ['MISC_COMMERCIAL_EMAILS'], strategy: 'NARROW', opt_in_token: 'x' },
    headers: country,
  },
  'POST public-api/consents': {
    body: { consent_declarations: [declaration], opt_in_token: 'x' },
    headers: country,
  },
  'POST api/zml-actions/cart/modify': { body: { selling_unit_id: 'milk', quantity: 2 } },
};

/**
 * Assigned in `beforeAll`, so tests can use it but the tables, which are built earlier, cannot.
 */
let client: Client;

beforeAll(async () => {
  client = await startWithClient();
});
// Both phone reset cases request a link for the same customer. Without fresh state the second
// would run into the five-minute interval between links.
beforeEach(() => client.service.reset());
afterAll(() => client.service.close());

describe.each(Object.entries(cases))('%s', (endpoint, { body, headers, before = [] }) => {
  it('accepts a valid request, and rejects it when a key or header is missing', async () => {
    const { send, as } = client;
    const signedIn = as(noor);
    // The status is checked here so that a failed preparation shows up as such, and not as a
    // puzzling error in the requests that depend on it.
    for (const [earlier, earlierBody, earlierHeaders] of before) {
      const response = await send(earlier, {
        body: earlierBody,
        headers: { ...signedIn, ...earlierHeaders },
      });
      expect(response.status).toBe(200);
    }

    // Keys with the value `null` take part too: `delivery_instruction` may be null but has to be
    // present.
    for (const missing of Object.keys(body)) {
      // Copies the body without one key. For `{ phone_number, otp }` this sends `{ otp }` first
      // and `{ phone_number }` next.
      const { [missing]: _, ...rest } = body;
      const response = await send(endpoint, { body: rest, headers: { ...signedIn, ...headers } });
      expect(response).toMatchObject({
        status: 400,
        body: errorBody('INVALID_DATA', { field: missing }),
      });
    }
    // The body is complete here, so the reported field can only come from the headers.
    for (const missing of Object.keys(headers ?? {})) {
      const response = await send(endpoint, { body, headers: signedIn });
      expect(response).toMatchObject({
        status: 400,
        body: errorBody('INVALID_DATA', { field: missing }),
      });
    }

    // Comes last because success can use up what the preparation made: a phone reset deletes both
    // its link and its code. It also shows that the rejected requests left these intact.
    expect(await send(endpoint, { body, headers: { ...signedIn, ...headers } })).toMatchObject({
      status: 200,
    });
  });
});

// These requests carry no body, so for `cart/modify`, which requires one, the 401 also shows that
// authentication comes before validation.
it.each([
  'GET api/user',
  'POST api/user',
  'GET api/user-info',
  'POST api/user/reset-phone-number',
  'GET api/address-specifications/enabled-fields',
  'GET api/consents?consent_topics=MISC_COMMERCIAL_EMAILS&strategy=NARROW',
  'POST api/zml-actions/cart/modify',
  'GET api/cs-contact-info',
])('rejects %s without a valid token', async (endpoint) => {
  const unsigned = await client.send(endpoint);
  // Puts a customer id where the token belongs: knowing an id must not be enough to sign in.
  const forged = await client.send(endpoint, { headers: { 'x-lumtor-auth': 'customer-noor' } });
  for (const response of [unsigned, forged]) {
    expect(response).toMatchObject({ status: 401, body: errorBody('NOT_AUTHENTICATED') });
  }
});
