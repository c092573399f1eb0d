import { lastValueFrom, of } from 'rxjs';
import { convertKeysToCamelCase, convertKeysToSnakeCase } from './convertKeys';
import { format } from './format';
import { answerOf, flag, listOf, mapOf, number, optional, recordOf, text } from './read';

it.each([
  ['newEmail', 'new_email'],
  ['PhoneNumber', '_phone_number'],
  ['userID', 'user_i_d'],
  ['already_there', 'already_there'],
])('writes the key %s as %s for the server', (key, expected) => {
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
])('reads the key %s as %s', (key, expected) => {
  expect(convertKeysToCamelCase([{ [key]: { [key]: 1 } }])).toEqual([
    { [expected]: { [expected]: 1 } },
  ]);
});

it('leaves the keys of maps alone, but not what stands below them', () => {
  const document = { a_map: { an_id: { a_name: 1, a_map: [{ a_name: 2 }] } }, an_id: 3 };
  expect(convertKeysToCamelCase(document, ['aMap'])).toEqual({
    aMap: { an_id: { aName: 1, aMap: [{ aName: 2 }] } },
    anId: 3,
  });
});

it('converts copies, keeps what has no keys, and lets no key reach a prototype', () => {
  const call = () => undefined;
  const given = { aB: call, cD: new Date(), none: null };
  expect(convertKeysToSnakeCase(given)).toEqual({ a_b: call, c_d: {}, none: null });
  expect(Object.keys(given)).toEqual(['aB', 'cD', 'none']);
  const hostile = convertKeysToSnakeCase(JSON.parse('{"__proto__": {"admin": true}}'));
  expect(hostile.admin).toBeUndefined();
});

it.each([
  [['pages/%s', 'home'], 'pages/home'],
  [['a/%s/b/%s', 7, 'x%sy'], 'a/7/b/x%25sy'],
  [['pages/%s', '../user?secret=1#'], 'pages/..%2Fuser%3Fsecret%3D1%23'],
  [['pages/%s', '%2e%2e'], 'pages/%252e%252e'],
] as const)('fills a path: %j', ([template, ...values], expected) => {
  expect(format(template, ...values)).toBe(expected);
});

it.each(['.', '..'])('refuses the segment "%s", which no encoding keeps', (segment) => {
  expect(() => format('pages/%s/metadata', segment)).toThrow('cannot stand in the path');
});

it('reads an answer, keeps unknown fields and names the wrong one', async () => {
  const shape = recordOf({
    id: text,
    phone: optional(text),
    agreed: optional(mapOf(flag)),
    items: listOf(recordOf({ count: number, sold: flag })),
  });
  const read = (answer: unknown) => lastValueFrom(of(answer).pipe(answerOf(shape)));
  const item = { count: 1, sold: false };
  await expect(read({ id: 'a', phone: null, items: [item], more: 1 })).resolves.toStrictEqual({
    id: 'a',
    items: [item],
    more: 1,
  });
  await expect(read({ id: 'a', items: [item, { count: '1' }] })).rejects.toThrow(
    'The answer.items[1].count is no number',
  );
  await expect(read({ id: 'a', items: [], agreed: { mail: 'yes' } })).rejects.toThrow(
    'The answer.agreed.mail is no boolean',
  );
  await expect(read('')).rejects.toThrow('The answer is no record');
});
