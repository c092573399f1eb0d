/*
 * Runs bodies through `parseResponse` with one sample schema that combines the tolerant helpers
 * with strict valibot fields. The first table shows which defects are absorbed, the second which
 * ones reject the whole body, and how the error names the field.
 */
import { lastValueFrom, of } from 'rxjs';
import * as v from 'valibot';
import { arrayOf, arrayOrEmpty, enumOr, maybe, parseResponse, recordOf } from '.';

const Status = { Open: 'OPEN', Unknown: 'UNKNOWN' } as const;
/**
 * `id` and `items` are required. `contact` may be absent, but it has no fallback, so a malformed
 * email inside it fails the parse.
 */
const Order = v.looseObject({
  id: v.string(),
  phone: maybe(v.string()),
  status: enumOr(Status, Status.Unknown),
  items: arrayOf(v.looseObject({ count: v.number() })),
  tags: arrayOrEmpty(v.string()),
  consents: maybe(recordOf(v.boolean())),
  contact: v.optional(v.looseObject({ email: v.pipe(v.string(), v.email()) })),
});
const parse = (body: unknown) => lastValueFrom(of(body).pipe(parseResponse(Order, 'GET order')));
const minimal = { id: 'a', items: [] };

it.each([
  ['keeps unknown fields', { extra: 1 }, { extra: 1 }],
  ['treats null as absent', { phone: null, tags: null, consents: null }, {}],
  ['ignores a malformed optional field', { phone: 5, tags: 'a', consents: [] }, {}],
  ['keeps a known enum value', { status: 'OPEN' }, { status: 'OPEN' }],
  ['replaces an unknown enum value', { status: 'LOST' }, {}],
  ['drops malformed items', { items: [null, { count: 1 }, {}] }, { items: [{ count: 1 }] }],
  ['drops malformed entries', { consents: { a: true, b: 'yes' } }, { consents: { a: true } }],
])('%s', async (_, fields, expected) => {
  // `expected` is spread last to override the defaults, as "OPEN" does for `status`. `toEqual`
  // ignores keys that are undefined, so a dropped `phone` needs no entry.
  await expect(parse({ ...minimal, ...fields })).resolves.toEqual({
    ...minimal,
    status: 'UNKNOWN',
    tags: [],
    ...expected,
  });
});

it.each([
  [{ ...minimal, id: 7 }, 'id must be a string'],
  [{ items: [] }, 'id is missing'],
  [{ id: 'a', items: 'secret' }, 'items must be an array'],
  [{ ...minimal, contact: { email: 'secret' } }, 'contact.email is invalid (email)'],
  ['<html>', 'the value must be an object'],
])('rejects %j without quoting the value', async (body, problem) => {
  // The exact message is compared, so a received value such as "secret" showing up in it would
  // fail the test.
  await expect(parse(body)).rejects.toThrow(
    new TypeError(`Invalid response from GET order: ${problem}`),
  );
});
