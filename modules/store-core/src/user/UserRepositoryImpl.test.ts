/*
 * Runs the user repository against a local test service that is started and closed around each
 * test. Most request sequences stand in a table of functions and are run by one loop, while
 * separate tests look at the exact URL, headers and body that the service received. The last tests
 * cover calls without a device session, and a malformed user answered by a hand-made client.
 */
import { startTestService, type TestService } from 'lumtor-store-testing';
import { lastValueFrom, type Observable, of } from 'rxjs';
import { isInvalidCredentialsError, serverErrorOf } from '../errors';
import { RepositoryProviderImpl } from '../repositories';
import { SessionManager } from '../session';
import { UserRepositoryImpl } from './UserRepositoryImpl';

let service: TestService;
let users: UserRepositoryImpl;

// A fresh service for each test keeps a password or e-mail address changed in one test from
// affecting the next.
beforeEach(async () => {
  service = await startTestService();
  service.signInAs('noor@example.com');
  users = RepositoryProviderImpl.getInstance().userRepository;
});

afterEach(() => service.close());

const email = 'noor@example.com';
const phone = '+31687654321';
const addressId = '1018GX-12A';
const entered = { street: 'Tulpstraat', houseNumber: '14', postcode: '1018 GX', city: 'Amsterdam' };
/**
 * Has an id and coordinates where the entered address has a street and city. Registration sends
 * the two kinds under different keys.
 */
const searched = { id: '1018GX-14', coordinates: { latitude: 52, longitude: 5 } };
const specification = {
  addressId,
  deliveryInstruction: null,
  addressSpecification: { buildingType: 'HOUSE', accessCodes: [], elevator: false },
};
const tracking = { adjustId: 'a', advertiserId: 'b', trackingEnabled: true };

/** The local service validates bodies strictly, so a missing or misspelled key fails the test. */
const accepted: [what: string, calls: (() => Observable<unknown>)[], expected?: object][] = [
  [
    'a login, whose token authenticates the next request',
    [() => users.login(email, 'pannenkoek'), () => users.getUser()],
    { id: 'customer-noor', contactEmail: email, address: { houseNumber: '12' } },
  ],
  ['user info', [() => users.getUserInfo()], { redactedPhoneNumber: '+31*******78' }],
  [
    'a forgotten password',
    [
      () => users.forgotPassword(email),
      () => users.updateForgottenPassword('pannekoek', 'password-customer-noor', 'NL'),
      () => users.login(email, 'pannekoek'),
    ],
    { userId: 'customer-noor', secondFactorAuthenticationRequired: false },
  ],
  [
    'two-factor authentication',
    [
      () => users.generateTwoFactorAuthenticationCode('SMS'),
      () => users.verifyTwoFactorAuthenticationCode('123456'),
    ],
  ],
  [
    'a new phone number',
    [
      () => users.generateVerifyPhoneNumberCode(phone),
      () => users.verifyPhoneNumber('123456', phone),
      () => users.getUser(),
    ],
    { phone },
  ],
  [
    'a phone number reset',
    [
      () => users.resetPhoneNumber(),
      () => users.generateResetPhoneNumberCode('NL', phone, 'phone-customer-noor'),
      () => users.verifyResetPhoneNumberCode('123456', 'NL', phone, 'phone-customer-noor'),
    ],
  ],
  [
    'an address search',
    [() => users.getAddressSuggestions('NL', 'Tulpstraat 14')],
    { results: [{ addressId: '1018GX-14', featureType: 'address' }] },
  ],
  [
    'a searched address',
    [() => users.getAddress('NL', '1018GX-14')],
    { address: { id: '1018GX-14', coordinates: { latitude: expect.any(Number) } } },
  ],
  ['an address check', [() => users.checkAddress('NL', entered)], { waitlistArea: true }],
  [
    'a request for registration properties',
    [
      () => users.validate('NL', 'ada@example.com'),
      () => users.getRegistrationProperties('NL', searched),
    ],
    { waitlistArea: true },
  ],
  [
    'changes of name, address and e-mail address',
    [
      () => users.updateUser({ firstname: 'Noor', lastname: 'de Vries' }),
      () => users.updateUser({ selectedAddress: { address: searched } }),
      () => users.updateEmail({ email, newEmail: 'n@example.com', password: 'pannenkoek' }),
      () => users.businessDetails({ businessRegistrationNumber: '123' }),
      () => users.getUser(),
    ],
    {
      lastname: 'de Vries',
      contactEmail: 'n@example.com',
      address: { houseNumber: '14' },
      businessDetails: { businessRegistrationNumber: '123' },
    },
  ],
  [
    'address specifications',
    [
      () => users.getAddressSpecificationEnabledFields(),
      () => users.updateAddressSpecification(specification),
      () => users.getAddressSpecificationMetadata(addressId),
      () => users.getAddressSpecification(addressId),
    ],
    [{ addressId, addressSpecification: specification.addressSpecification }],
  ],
  ['account deletion', [() => users.deleteUser('pannenkoek')]],
];

// The entries hold functions instead of observables, so a request is not even built until the one
// before it has finished. This matters for sequences such as the forgotten password, where the
// last login works only with the new password.
for (const [what, calls, expected] of accepted) {
  it(`the service accepts ${what}`, async () => {
    let response: unknown;
    // A failing call rejects here and fails the test, whatever its place in the sequence. Only the
    // response of the last call is kept.
    for (const call of calls) response = await lastValueFrom(call());
    // Entries without an expected value only check that no call fails. The match is partial, so
    // the service may answer with more fields.
    if (expected) expect(response).toMatchObject(expected);
  });
}

it.each([
  ['an entered address', entered, 'address', 'registration_address'],
  ['a searched address', searched, 'registration_address', 'address'],
])('registers %s under the matching key', async (_case, address, key, otherKey) => {
  // The const assertion keeps 'CONSUMER' a literal type and the list a tuple of fixed length, as
  // spreading it into the parameters requires.
  const register = users.registerUser(
    ...(['NL', address, 'ada@example.com', phone, 'CONSUMER', 'secret', tracking] as const),
  );
  await expect(lastValueFrom(register)).resolves.toEqual({
    userId: expect.stringContaining('customer'),
  });
  // The empty default lets a request that was never received fail on the URL check below instead
  // of on the destructuring.
  const [{ body, url, headers } = {}] = service.received();
  expect(url).toBe('/public-api/15/user-onboarding/register');
  expect(headers).toMatchObject({ 'lumtor-country': 'NL' });
  // The nested tracking keys show that the conversion to snake_case reaches below the top level:
  // adjustId arrives as adjust_id.
  expect(body).toMatchObject({
    [key]: expect.anything(),
    client_id: '1000',
    device_name: 'Test phone',
    secret: users.generateSecret('secret'),
    tracking: { adjust_id: 'a', advertiser_id: 'b', tracking_enabled: true },
  });
  // The partial match above ignores extra keys, so the absence of the other address key needs its
  // own check.
  expect(body).not.toHaveProperty(otherKey);
});

it('hashes passwords with MD5, except for account deletion', async () => {
  // The letters ä and ö make the digest depend on how the text is encoded, so this value also pins
  // the encoding.
  expect(users.generateSecret('pässwörd')).toBe('12841e4ba5e37d2fbfc78458c6714ade');
  // Turns the rejection into a plain value that can be examined. If the deletion succeeded, its
  // response would end up here and fail the next check.
  const failure = await lastValueFrom(users.deleteUser(' Wrong ')).catch((reason) => reason);
  expect(isInvalidCredentialsError(serverErrorOf(failure))).toBe(true);
  // The capital and the surrounding spaces must arrive as typed: the password is neither hashed
  // nor trimmed.
  expect(service.received()[0]?.body).toEqual({ secret: ' Wrong ' });
});

it('prevents path traversal through an address id', async () => {
  // Whether the service knows this address does not matter here, only the URL that it received.
  await lastValueFrom(users.getAddressSpecification('../user?x=')).catch(() => undefined);
  // The slash, question mark and equals sign are escaped, so the whole id stays one path segment.
  expect(service.received()[0]?.url).toBe('/api/15/address-specifications/..%2Fuser%3Fx%3D');
  // Two dots contain nothing to escape, so such an id is refused instead.
  await expect(lastValueFrom(users.getAddressSpecification('..'))).rejects.toThrow('not allowed');
  // Still one request, the one from the first call: the refused id never reached the service.
  expect(service.received()).toHaveLength(1);
});

it.each([
  ['log in', () => users.login(email, 'x')],
  ['fetch address information', () => users.getAddress('NL', 'x')],
  ['fetch address suggestions', () => users.getAddressSuggestions('NL', 'x')],
  ['reset the phone number', () => users.generateResetPhoneNumberCode('NL', phone, 'x')],
  [
    'verify the reset phone number code',
    () => users.verifyResetPhoneNumberCode('1', 'NL', phone, 'x'),
  ],
  [
    'register a new user',
    () => users.registerUser('NL', entered, email, phone, 'CONSUMER', 'x', tracking),
  ],
])('requires a device session to %s', async (purpose, call) => {
  // The repository was obtained before the session is cleared, so this also shows that it reads
  // the session at the time of the call.
  SessionManager.getInstance().setDeviceSession(undefined);
  // The rejection is a bare string, not an Error, which is why it is compared with toBe.
  await expect(lastValueFrom<unknown>(call())).rejects.toBe(
    `Device session is required to ${purpose}.`,
  );
});

// The user has no id, a null phone and a string where an object belongs. None of these may make
// the whole answer fail.
it('accepts a user without an id, or with a malformed field', async () => {
  const respond = () => of({ firstname: 'Noor', phone: null, householdDetails: 'two adults' });
  // One client answers every method with the same user and serves as both clients. No device
  // session is given, as getUser needs none.
  const client = { get: respond, post: respond, put: respond, delete: respond };
  const user = new UserRepositoryImpl(client, client, () => undefined).getUser();
  // toEqual treats undefined properties as missing, so this holds whether the bad fields are
  // removed or set to undefined.
  await expect(lastValueFrom(user)).resolves.toEqual({ firstname: 'Noor' });
});
