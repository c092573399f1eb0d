/*
 * Pins down the key conversion, path formatting and proxy credential rules, using the functions as
 * the package index exports them. The conversion tables nest each key inside a list or another
 * record, so they also show that the renaming reaches every level.
 */
import {
  convertKeysToCamelCase,
  convertKeysToSnakeCase,
  format,
  ProxyConfiguration,
  ProxyType,
} from '.';

it.each([
  ['newEmail', 'new_email'],
  ['PhoneNumber', '_phone_number'],
  ['userID', 'user_i_d'],
  ['already_there', 'already_there'],
])('converts %s to snake_case %s', (key, expected) => {
  // Each capital gets its own underscore, so "userID" ends as "user_i_d", and a leading capital
  // yields a leading underscore. The value equals the key and must stay as it was.
  expect(convertKeysToSnakeCase({ list: [{ [key]: key }] })).toEqual({
    list: [{ [expected]: key }],
  });
});

it.each([
  ['localized_message', 'localizedMessage'],
  ['mixed_Case', 'mixedCase'],
  ['_private', 'Private'],
  ['a__b', 'a_B'],
  ['x_1', 'x_1'],
  ['SET_CART', 'SET_CART'],
  ['ID', 'ID'],
])('converts %s to camelCase %s', (key, expected) => {
  expect(convertKeysToCamelCase([{ [key]: { [key]: 1 } }])).toEqual([
    { [expected]: { [expected]: 1 } },
  ]);
});

it('keeps the keys of the listed maps, but converts their values', () => {
  // The name in `maps` is matched after conversion, hence "aMap". "an_id" survives inside the map
  // but becomes "anId" outside it. The inner map field holds a list, whose records are converted
  // as usual.
  const document = { a_map: { an_id: { a_name: 1, a_map: [{ a_name: 2 }] } }, an_id: 3 };
  expect(convertKeysToCamelCase(document, ['aMap'])).toEqual({
    aMap: { an_id: { aName: 1, aMap: [{ aName: 2 }] } },
    anId: 3,
  });
});

it('returns a copy, keeps functions and null, and is safe from prototype pollution', () => {
  const call = () => undefined;
  const given = { aB: call, cD: new Date(), none: null };
  // A Date has no enumerable entries of its own, so its copy is an empty record.
  expect(convertKeysToSnakeCase(given)).toEqual({ a_b: call, c_d: {}, none: null });
  expect(Object.keys(given)).toEqual(['aB', 'cD', 'none']);
  // `JSON.parse` creates an own "__proto__" key, whereas an object literal would set the
  // prototype.
  const hostile = convertKeysToSnakeCase(JSON.parse('{"__proto__": {"admin": true}}'));
  expect(hostile.admin).toBeUndefined();
});

// An inserted "%s" is not filled in turn: its percent sign becomes "%25". Text that is already
// encoded is encoded again.
it.each([
  [['pages/%s', 'home'], 'pages/home'],
  [['a/%s/b/%s', 7, 'x%sy'], 'a/7/b/x%25sy'],
  [['pages/%s', '../user?secret=1#'], 'pages/..%2Fuser%3Fsecret%3D1%23'],
  [['pages/%s', '%2e%2e'], 'pages/%252e%252e'],
] as const)('formats the path %j', ([template, ...values], expected) => {
  expect(format(template, ...values)).toBe(expected);
});

it('keeps proxy credentials only if both are set and the type is not SOCKS', () => {
  const login = (type: ProxyType, name?: string, password?: string) =>
    new ProxyConfiguration(type, 'proxy', 80, name, password).username;
  expect(login(ProxyType.HTTP, 'name', 'password')).toBe('name');
  expect(login(ProxyType.HTTP, 'name')).toBeUndefined();
  expect(login(ProxyType.SOCKS, 'name', 'password')).toBeUndefined();
});
