import * as v from 'valibot';
import { invalidData } from './errors';

const matching = (pattern: RegExp) => v.pipe(v.string(), v.regex(pattern));

export const nonBlank = matching(/\S/);
/** The app sends e-mail addresses and phone numbers as they were typed. */
export const email = v.pipe(v.string(), v.trim(), v.regex(/^[^\s@]+@[^\s@]+\.[^\s@]+$/));
/** Drops separators, and the 0 that is not dialled after a country code. */
export const phone = v.pipe(
  v.string(),
  v.transform((number) => number.replace(/[\s\p{P}]/gu, '')),
  v.regex(/^\+?\d{8,16}$/),
  v.transform((number) => number.replace(/^(\+(?:31|33|49))0/, '$1')),
);
/** A password hash, in lower-case hex. */
export const md5 = matching(/^[0-9a-f]{32}$/);
export const count = v.pipe(v.number(), v.integer(), v.minValue(0));

/** The fields that identify an installation in some request bodies. */
export const deviceFields = {
  client_id: nonBlank,
  client_version: nonBlank,
  device_id: nonBlank,
  device_name: nonBlank,
};

/** Parses the input, or throws INVALID_DATA naming the innermost key of each issue. */
export function validate<T>(schema: v.GenericSchema<unknown, T>, input: unknown): T {
  const result = v.safeParse(schema, input);
  if (result.success) return result.output;
  const fields = result.issues.map(({ path }) =>
    String(path?.findLast(({ key }) => typeof key === 'string')?.key ?? 'body'),
  );
  throw invalidData([...new Set(fields)]);
}
