import { map, type OperatorFunction } from 'rxjs';
import { isRecord } from '../models';

/**
 * Looks at a value from outside and gives it back as what it was found to be; throws otherwise.
 * Fields that nobody asks for stay in their record.
 */
export type Reader<Value> = (value: unknown, name: string) => Value;

type Fields = Record<string, Reader<unknown>>;
type ValueOf<Read> = Read extends Reader<infer Value> ? Value : never;
type OptionalField<Of extends Fields> = {
  [Name in keyof Of]: undefined extends ValueOf<Of[Name]> ? Name : never;
}[keyof Of];
type RecordOf<Of extends Fields> = {
  [Name in Exclude<keyof Of, OptionalField<Of>>]: ValueOf<Of[Name]>;
} & { [Name in OptionalField<Of>]?: ValueOf<Of[Name]> };

const refuse = (name: string, wanted: string): never => {
  throw new TypeError(`${name} is no ${wanted}`);
};

export const text: Reader<string> = (value, name) =>
  typeof value === 'string' ? value : refuse(name, 'text');

export const number: Reader<number> = (value, name) =>
  typeof value === 'number' ? value : refuse(name, 'number');

export const flag: Reader<boolean> = (value, name) =>
  typeof value === 'boolean' ? value : refuse(name, 'boolean');

/** For what is looked at where it is used. */
export const anything: Reader<unknown> = (value) => value;

/** A field that the server leaves out, or sends as null. */
export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value, name) =>
    value === undefined || value === null ? undefined : read(value, name);

export const listOf =
  <Value>(read: Reader<Value>): Reader<Value[]> =>
  (value, name) =>
    Array.isArray(value)
      ? value.map((element, index) => read(element, `${name}[${index}]`))
      : refuse(name, 'list');

/** A record whose keys are data, such as ids. */
export const mapOf =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value, name) =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value).map(([key, member]) => [key, read(member, `${name}.${key}`)]),
        )
      : refuse(name, 'record');

export const recordOf =
  <Of extends Fields>(fields: Of): Reader<RecordOf<Of>> =>
  (value, name) => {
    if (!isRecord(value)) return refuse(name, 'record');
    const found = { ...value };
    for (const [field, read] of Object.entries(fields)) {
      found[field] = read(value[field], `${name}.${field}`);
      if (found[field] === undefined) delete found[field];
    }
    return found as RecordOf<Of>;
  };

/** For the stream of a call: the answer as what it is, or a failure that names the wrong field. */
export const answerOf = <Value>(read: Reader<Value>): OperatorFunction<unknown, Value> =>
  map((answer) => read(answer, 'The answer'));
