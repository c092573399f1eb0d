import { createHash } from 'node:crypto';
import { type Client, device, refusal, startWithClient } from '../testClient';

const noor = 'noor@example.com';
const digest = (password: string) => createHash('md5').update(password).digest('hex');
const country = { 'lumtor-country': 'NL' };
const phone_number = '+31687654321';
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

interface Row {
  body: Record<string, unknown>;
  headers?: Record<string, string>;
  /** Calls that prepare the ground. */
  before?: [string, Record<string, unknown>, Record<string, string>?][];
}

const askPhoneLink: NonNullable<Row['before']> = [['POST api/user/reset-phone-number', {}]];
const phoneLink = { token: 'phone-customer-noor' };
const askPhoneCode: NonNullable<Row['before']> = [
  ...askPhoneLink,
  [
    'POST api/user/reset-phone-number/generate',
    { ...phoneLink, phone_number, client_id: '3000', client_version: '1' },
    country,
  ],
];

/** Every call with a body, as the app sends it, each key of it needed. */
const rows: Record<string, Row> = {
  'POST api/user/login': {
    body: { ...device, key: noor, secret: digest('pannenkoek') },
    headers: { 'lumtor-email': noor },
  },
  'DELETE api/user': { body: { secret: 'pannenkoek' } },
  'PUT api/user/email': {
    body: { email: noor, new_email: 'noor.visser@example.com', secret: digest('pannenkoek') },
  },
  'POST api/user/forgot_password': { body: { email: noor }, headers: { 'lumtor-email': noor } },
  'POST api/user/forgot_password/update': {
    body: { new_secret: digest('poffertjes'), token: 'password-customer-noor' },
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
    before: askPhoneLink,
  },
  'POST api/user/reset-phone-number/verify': {
    body: { ...phoneLink, ...device, phone_number, otp: '123456' },
    headers: country,
    before: askPhoneCode,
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
      secret: digest('stroopwafel'),
      tracking: { tracking_enabled: false },
      address: typedAddress,
    },
    headers: country,
  },
  'POST api/user-onboarding/business_details': {
    body: { business_details: { business_registration_number: '12345678', employee_count: 10 } },
  },
  'POST api/address-specifications': {
    body: {
      address_id: 'address-tulpstraat-12',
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

let client: Client;

beforeAll(async () => {
  client = await startWithClient();
});
beforeEach(() => client.service.reset());
afterAll(() => client.service.close());

describe.each(Object.entries(rows))('%s', (address, { body, headers, before = [] }) => {
  it('takes what the app sends, and refuses it when a key or header is missing', async () => {
    const { send, as } = client;
    const signedIn = as(noor);
    for (const [earlier, earlierBody, earlierHeaders] of before) {
      const answer = await send(earlier, {
        body: earlierBody,
        headers: { ...signedIn, ...earlierHeaders },
      });
      expect(answer.status).toBe(200);
    }

    for (const missing of Object.keys(body)) {
      const { [missing]: _, ...rest } = body;
      const answer = await send(address, { body: rest, headers: { ...signedIn, ...headers } });
      expect(answer).toMatchObject({
        status: 400,
        body: refusal('INVALID_DATA', { field: missing }),
      });
    }
    for (const missing of Object.keys(headers ?? {})) {
      const answer = await send(address, { body, headers: signedIn });
      expect(answer).toMatchObject({
        status: 400,
        body: refusal('INVALID_DATA', { field: missing }),
      });
    }

    expect(await send(address, { body, headers: { ...signedIn, ...headers } })).toMatchObject({
      status: 200,
    });
  });
});

it.each([
  'GET api/user',
  'POST api/user',
  'GET api/user-info',
  'POST api/user/reset-phone-number',
  'GET api/address-specifications/enabled-fields',
  'GET api/consents?consent_topics=MISC_COMMERCIAL_EMAILS&strategy=NARROW',
  'POST api/zml-actions/cart/modify',
  'GET api/cs-contact-info',
])('refuses %s without a valid token', async (address) => {
  const unsigned = await client.send(address);
  const forged = await client.send(address, { headers: { 'x-lumtor-auth': 'customer-noor' } });
  for (const answer of [unsigned, forged]) {
    expect(answer).toMatchObject({ status: 401, body: refusal('NOT_AUTHENTICATED') });
  }
});
