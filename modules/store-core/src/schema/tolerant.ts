import * as v from 'valibot';
import { isRecord } from '../utils';

/** An optional field: missing, null and malformed values (unknown enum values too) are undefined. */
export const maybe = <Schema extends v.GenericSchema>(schema: Schema) =>
  v.fallback(v.optional(schema), undefined);

export const maybeString = maybe(v.string());

const parseOrDrop = <Schema extends v.GenericSchema>(schema: Schema, value: unknown) => {
  const result = v.safeParse(schema, value);
  return result.success ? [result.output] : [];
};

/** A required array whose malformed items are dropped. */
export const arrayOf = <Item extends v.GenericSchema>(item: Item) =>
  v.pipe(
    v.array(v.unknown()),
    v.transform((values): v.InferOutput<Item>[] =>
      values.flatMap((value) => parseOrDrop(item, value)),
    ),
  );

/** Like `arrayOf`, but anything that is not an array becomes `[]`. */
export const arrayOrEmpty = <Item extends v.GenericSchema>(item: Item) =>
  v.fallback(arrayOf(item), () => []);

/** A required object keyed by data, such as ids, whose malformed entries are dropped. */
export const recordOf = <Value extends v.GenericSchema>(valueSchema: Value) =>
  v.pipe(
    v.custom<Record<string, unknown>>(isRecord, 'must be an object'),
    v.transform(
      (record): Record<string, v.InferOutput<Value>> =>
        Object.fromEntries(
          Object.entries(record).flatMap(([key, value]) =>
            parseOrDrop(valueSchema, value).map((parsed) => [key, parsed]),
          ),
        ),
    ),
  );

/** A member of an `as const` enum object; any other value becomes the fallback. */
export const enumOr = <const Enum extends v.Enum>(members: Enum, fallback: Enum[keyof Enum]) =>
  v.fallback(v.enum(members) as v.GenericSchema<unknown, Enum[keyof Enum]>, fallback);
