/*
 * Sends requests to a running service and checks the replies, for login, resets, profile changes,
 * registration, address details and consents. One client serves all tests on a frozen clock, and
 * the service is reset before each test, so state builds up only within a test and the order of
 * its requests matters. Sessions come from a real login, whose token is read from the response
 * headers, or from the shortcut `client.as`. Many changes are proved by a later request.
 */
import { customers, hashPassword } from '../accounts';
import { type Client, device, errorBody, startWithClient } from '../testClient';
import { locate } from './addresses';

/**
 * For requests that carry neither a session nor an e-mail header.
 */
const country = { 'lumtor-country': 'NL' };
const noor = 'noor@example.com';
/**
 * This account has the second factor switched on and an open order, which the tests on
 * verification and deletion rely on.
 */
const jonas = 'jonas@example.com';
/**
 * Frozen time lets a test compare an exact `wait_until`, and keeps rate limits from running out
 * between two requests.
 */
const now = Date.parse('2026-05-04T08:00:00Z');

let client: Client;

beforeAll(async () => {
  client = await startWithClient({ now: () => now });
});
// Five failed logins block an account and another test changes its password; without this reset
// both would leak into the tests that follow.
beforeEach(() => client.service.reset());
afterAll(() => client.service.close());

/**
 * Sends the e-mail address as both login key and header, and the password only as its hash.
 * Returns the raw response, so callers can check refusals too.
 */
const login = (email: string, password: string) =>
  client.send('POST api/user/login', {
    body: { ...device, key: email, secret: hashPassword(password) },
    headers: { 'lumtor-email': email },
  });

describe('login', () => {
  it('returns a working session in the response headers', async () => {
    const response = await login(noor, 'pannenkoek');
    // An exact match: the session token must come in the headers, not in this body.
    expect(response.body).toEqual({
      userId: 'customer-noor',
      secondFactorAuthenticationRequired: false,
      showSecondFactorAuthenticationIntro: false,
    });
    expect(Object.fromEntries(response.headers)).toMatchObject({
      'lumtor-base-url': client.service.url,
      'lumtor-country': 'NL',
      'lumtor-open-consent-topics': 'MISC_COMMERCIAL_EMAILS',
    });
    const user = await client.send('GET api/user', {
      headers: { 'x-lumtor-auth': response.headers.get('x-lumtor-auth') ?? '' },
    });
    expect(user.body).toMatchObject({ id: 'customer-noor', contactEmail: noor });
    expect(user.body).not.toHaveProperty('secret');
  });

  it('blocks an account after five wrong passwords, and only that one', async () => {
    for (let attempt = 0; attempt < 5; attempt += 1) {
      // Each of the five failures, the fifth included, still reads as wrong credentials; the block
      // shows only at the next attempt, even with the right password.
      expect((await login(noor, 'wrong')).body).toEqual(errorBody('AUTH_INVALID_CRED'));
    }
    expect((await login(noor, 'pannenkoek')).body).toEqual(errorBody('AUTH_BLOCKED'));
    expect((await login(jonas, 'kartoffelpuffer')).status).toBe(200);
  });

  it('requires the second factor on every request until it is verified', async () => {
    const response = await login(jonas, 'kartoffelpuffer');
    expect(response.body).toMatchObject({ secondFactorAuthenticationRequired: true });
    // The login succeeds and hands out a token at once. The same token serves the whole test, so
    // verification must unlock the existing session rather than issue a new one.
    const headers = { 'x-lumtor-auth': response.headers.get('x-lumtor-auth') ?? '' };
    const user = () => client.send('GET api/user', { headers });
    const verify = (otp: string) =>
      client.send('POST api/user/2fa/verify', { body: { otp }, headers });

    expect((await user()).body).toEqual(errorBody('TWO_FACTOR_AUTHENTICATION_REQUIRED'));
    // No code has been requested yet, so every code is wrong.
    expect((await verify('123456')).status).toBe(400);
    await client.send('POST api/user/2fa/generate', { body: { channel: 'SMS' }, headers });
    // A wrong code does not use up the requested one, as the next verification shows.
    expect((await verify('000000')).body).toEqual(
      errorBody('INVALID_DATA', { localized_message: expect.any(String) }),
    );
    expect((await verify('123456')).status).toBe(200);
    expect((await user()).status).toBe(200);
  });
});

it('rate-limits codes after five, with wait_until', async () => {
  const headers = client.as(noor);
  const post = () =>
    client.send('POST api/user/2fa/generate', { body: { channel: 'SMS' }, headers });
  for (let sent = 0; sent < 5; sent += 1) expect((await post()).status).toBe(200);
  // The clock stands at 08:00, so 08:15 means a wait of 15 minutes after the fifth code.
  expect(await post()).toMatchObject({
    status: 429,
    body: errorBody('OTP_GENERATION_RATE_LIMIT_EXCEEDED', {
      wait_until: '2026-05-04T08:15:00.000Z',
    }),
  });
});

it('changes a forgotten password once per link', async () => {
  // Sent three times with the same token: before a link is requested, once validly, and once again
  // after use.
  const update = () =>
    client.send('POST api/user/forgot_password/update', {
      body: { new_secret: hashPassword('poffertjes'), token: 'password-customer-noor' },
      headers: country,
    });
  expect((await update()).body).toEqual(errorBody('INVALID_TOKEN'));
  await client.send('POST api/user/forgot_password', {
    body: { email: noor },
    headers: { 'lumtor-email': noor },
  });
  expect((await update()).status).toBe(200);
  expect((await update()).body).toEqual(errorBody('INVALID_TOKEN'));
  expect((await login(noor, 'pannenkoek')).status).toBe(403);
  expect((await login(noor, 'poffertjes')).status).toBe(200);
});

it('allows one phone reset link at a time', async () => {
  const post = () => client.send('POST api/user/reset-phone-number', { headers: client.as(noor) });
  expect((await post()).status).toBe(200);
  // Time stands still, so the first link is still open when the second is requested.
  expect((await post()).body).toEqual(
    errorBody('PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED'),
  );
});

it('saves a new e-mail address without the blank at its end', async () => {
  const headers = client.as(noor);
  const secret = hashPassword('pannenkoek');
  const body = { email: noor, new_email: 'nora@example.com ', secret };
  await client.send('PUT api/user/email', { body, headers });
  const user = await client.send('GET api/user', { headers });
  expect(user.body).toMatchObject({ contactEmail: 'nora@example.com' });
  // Logging in without the blank shows that the login key was trimmed too, not only the contact
  // address in the profile.
  expect((await login('nora@example.com', 'pannenkoek')).status).toBe(200);
});

describe('updating the user', () => {
  const change = (body: unknown) =>
    client.send('POST api/user', { body, headers: client.as(noor) });

  // Pairs of a request body and the part of the profile it must lead to. Phone numbers lose
  // punctuation and the 0 after the country code: +3106-12345999 becomes +31612345999. A typed
  // address gets its street and city from the postcode, so 3811 AB with 5 becomes Molenweg 5 in
  // Amersfoort.
  it.each([
    [
      { firstname: 'Nora', lastname: 'Vis' },
      { firstname: 'Nora', lastname: 'Vis' },
    ],
    [{ phone: '+31600000001' }, { phone: '+31600000001' }],
    [{ phone: '+3106-12345999' }, { phone: '+31612345999' }],
    [{ phone: '+49 (0)151 / 12 34 56 99' }, { phone: '+4915112345699' }],
    // Italian numbers keep their 0.
    [{ phone: '+390612345999' }, { phone: '+390612345999' }],
    [
      { address: { postcode: '3811 AB', house_number: 5, house_number_ext: 'B' } },
      {
        address: { street: 'Molenweg', houseNumber: '5', houseNumberExt: 'B', city: 'Amersfoort' },
      },
    ],
    [
      { selected_address: { address: { id: '2015KL-9', formatted_address: 'Tulpenkade 9' } } },
      { address: { id: '2015KL-9', street: 'Tulpenkade', houseNumber: '9' } },
    ],
  ])('saves %j', async (body, expected) => {
    expect((await change(body)).status).toBe(200);
    const user = await client.send('GET api/user', { headers: client.as(noor) });
    expect(user.body).toMatchObject(expected);
  });

  // The postcodes fail at successive checks: 12 lacks the form of a Dutch postcode, 9999 ZZ has it
  // but matches no known street, and 1791 CD is known but outside the delivery area.
  it.each([
    [{}, 'INVALID_DATA', {}],
    [{ firstname: 'Nora' }, 'INVALID_DATA', { field: 'lastname' }],
    [
      { firstname: 'Nora', lastname: ' ' },
      'INVALID_DATA',
      { field: 'last_name', localized_message: expect.any(String) },
    ],
    [{ address: { postcode: '12', house_number: 5 } }, 'INVALID_DATA', { field: 'postcode' }],
    [{ address: { postcode: '9999 ZZ', house_number: 5 } }, 'ADDRESS_NOT_FOUND', {}],
    [{ address: { postcode: '1791 CD', house_number: 5 } }, 'ADDRESS_NOT_SUPPORTED', {}],
  ])('rejects %j with %s', async (body, code, details) => {
    expect((await change(body)).body).toEqual(errorBody(code, details));
  });

  it('deletes an account with its plain password, unless an order is open', async () => {
    const remove = (email: string, secret: string) =>
      client.send('DELETE api/user', { body: { secret }, headers: client.as(email) });
    // Unlike login, this route refuses the hash, even of the right password.
    expect((await remove(noor, hashPassword('pannenkoek'))).body).toEqual(
      errorBody('AUTH_INVALID_CRED'),
    );
    expect((await remove(jonas, 'kartoffelpuffer')).body).toEqual(
      errorBody('CONFLICT', { localized_message: expect.any(String) }),
    );
    // Taken before the deletion, because the last check needs a session from when the account
    // still existed.
    const headers = client.as(noor);
    expect((await remove(noor, 'pannenkoek')).status).toBe(200);
    expect((await client.send('GET api/user', { headers })).status).toBe(401);
  });
});

describe('registration', () => {
  // `change` is spread last, so it can add an address or replace a default such as the e-mail
  // address. The defaults alone are refused, as they hold no address.
  const register = (change: Record<string, unknown>) =>
    client.send('POST public-api/user-onboarding/register', {
      body: {
        ...device,
        customer_type: 'BUSINESS',
        email: 'bakker@example.com',
        phone: '+31612312312',
        secret: hashPassword('krentenbol'),
        tracking: { adjust_id: null, advertiser_id: null, tracking_enabled: false },
        ...change,
      },
      headers: country,
    });
  const found = { registration_address: { address: { id: '1018GX-8' } } };

  // Both streets are in the delivery area, so being served does not rule out the waitlist.
  it.each([
    ['1018GX-8', false],
    ['8021ES-8', true],
  ])('at %s lands on the waitlist: %s', async (id, isWaitlisted) => {
    await register({ registration_address: { address: { id } } });
    const headers = client.as('bakker@example.com');
    const get = (path: string) => client.send(`GET api/waitlist/${path}`, { headers });
    expect((await get('status')).body).toEqual({ isWaitlisted });
    // Customers who are not on the waitlist get 404 for the waves, not an empty list.
    expect((await get('waves')).status).toBe(isWaitlisted ? 200 : 404);
  });

  it('goes from the address search to a signed-in account', async () => {
    const post = (path: string, body: object) =>
      client.send(`POST public-api/user-onboarding/${path}`, {
        body: { ...device, ...body },
        headers: country,
      });
    expect((await post('suggest-address', { input: 'Tulp' })).body).toMatchObject({
      results: [{ name: 'Tulpstraat', featureType: 'street' }, { name: 'Tulpenkade' }],
    });
    // The 8 turns the result into a full address, whose id joins the postcode 1018 GX and the
    // number to 1018GX-8.
    expect((await post('suggest-address', { input: 'tulpstraat 8' })).body).toMatchObject({
      results: [{ addressId: '1018GX-8', name: 'Tulpstraat 8', featureType: 'address' }],
    });
    expect((await post('retrieve-address', { address_id: '1018GX-8' })).body).toMatchObject({
      address: { id: '1018GX-8', formattedAddress: 'Tulpstraat 8, 1018 GX Amsterdam' },
    });
    const response = await register(found);
    const headers = { 'x-lumtor-auth': response.headers.get('x-lumtor-auth') ?? '' };
    const user = await client.send('GET api/user', { headers });
    expect(response.body).toEqual({ userId: (user.body as { id: string }).id });
    expect(user.body).toMatchObject({
      customerType: 'BUSINESS',
      address: { street: 'Tulpstraat', houseNumber: '8' },
    });
    expect((await login('bakker@example.com', 'krentenbol')).status).toBe(200);
  });

  // `x-1` has the form of an address id but matches no known postcode, hence not found rather than
  // invalid.
  it.each([
    ['no address', {}, 'INVALID_DATA'],
    [
      'an unknown address',
      { registration_address: { address: { id: 'x-1' } } },
      'ADDRESS_NOT_FOUND',
    ],
    [
      'an address outside the delivery area',
      { address: { postcode: '1791 CD', house_number: '1' } },
      'ADDRESS_NOT_SUPPORTED',
    ],
    ['a taken e-mail address', { ...found, email: noor }, 'AUTH_CRED_TAKEN'],
    ['a broken e-mail address', { ...found, email: 'noor@' }, 'INVALID_DATA'],
  ])('rejects %s', async (_, change, code) => {
    expect((await register(change)).body).toEqual(errorBody(code));
  });
});

// Building details are stored by address id.
it.each(customers)('$email keeps the address id when typing the same address', (customer) => {
  const { city, houseNumber, houseNumberExt, postcode, street } = customer.address;
  const typed = { city, house_number: houseNumber, house_number_ext: houseNumberExt };
  // Number 12 with extension A at 1018 GX, for instance, gives the id 1018GX-12A. If a seeded id
  // differed, saved details would be lost from view once the customer retyped the address.
  const { address } = locate(customer.country, { ...typed, postcode, street });
  expect(address).toEqual(customer.address);
});

it('saves building details of the own address, and hides those of others', async () => {
  const headers = client.as(jonas);
  const own = 'GET api/address-specifications/40213-7';
  // An own address without saved details gives an empty list; 404 is kept for addresses that are
  // not the customer's.
  expect((await client.send(own, { headers })).body).toEqual([]);
  expect((await client.send(`${own}/metadata`, { headers })).body).toEqual({ showPrompt: true });
  const specification = (address_id: string, type: string) => ({
    address_id,
    delivery_instruction: null,
    address_specification: {
      building_type: 'HOUSE',
      access_codes: [{ type, code: '1' }],
      elevator: false,
    },
  });
  const save = (body: object) => client.send('POST api/address-specifications', { body, headers });
  // GATE is an access code type for apartments, and this building is a house.
  expect((await save(specification('40213-7', 'GATE'))).status).toBe(400);
  expect((await save(specification('1018GX-12A', 'HOUSE'))).status).toBe(404);
  expect((await save(specification('40213-7', 'HOUSE'))).status).toBe(200);
  expect((await client.send(own, { headers })).body).toMatchObject([
    { addressId: '40213-7', addressSpecification: { buildingType: 'HOUSE' } },
  ]);
  // Details for this address exist in the seed data, yet another customer gets the same reply as
  // for an unknown address.
  const other = 'GET api/address-specifications/1018GX-12A';
  expect((await client.send(other, { headers })).status).toBe(404);
});

it('tells the client when a consent topic is no longer open', async () => {
  const headers = { ...client.as(noor), 'accept-language': 'nl' };
  const topics = 'consent_topics=OTHER&consent_topics=MISC_COMMERCIAL_EMAILS';
  const consents = await client.send(`GET api/consents?${topics}&strategy=NARROW`, { headers });
  expect(consents.body).toMatchObject([{ textId: 'commercial-emails-1', textLocale: 'nl' }]);
  const response = await client.send('PUT api/consents', {
    headers,
    body: {
      consent_declarations: [
        {
          consent_request_locale: 'nl',
          consent_request_text_id: 'commercial-emails-1',
          agreement: true,
        },
      ],
      general_consent: false,
    },
  });
  expect(response.headers.get('lumtor-open-consent-topics')).toBe('');
  // The declaration names only a text id; the service files the decision under the topic that the
  // text belongs to.
  expect((await client.send('GET api/user', { headers })).body).toMatchObject({
    consentDecisions: { MISC_COMMERCIAL_EMAILS: true },
  });
});
