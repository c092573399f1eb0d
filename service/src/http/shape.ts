import { invalidData } from './refusal';

/** Looks at one value; gives the names of the fields that are missing or wrong. */
export interface Kind<T> {
  (value: unknown, name: string): string[];
  /** Only for the compiler: the type of a value that passed. */
  readonly passed?: () => T;
}

export type Shape = Record<string, Kind<unknown>>;

type Optional<S extends Shape> = {
  [K in keyof S]: undefined extends Passed<S[K]> ? K : never;
}[keyof S];
/** The type of the values that a kind lets pass. */
export type Passed<K> = K extends Kind<infer T> ? T : never;

export type Shaped<S extends Shape> = { [K in Exclude<keyof S, Optional<S>>]: Passed<S[K]> } & {
  [K in Optional<S>]?: Passed<S[K]>;
};

function kind<T>(holds: (value: unknown) => boolean): Kind<T> {
  return (value, name) => (holds(value) ? [] : [name]);
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function matching(pattern: RegExp): Kind<string> {
  return kind((value) => typeof value === 'string' && pattern.test(value));
}

export const text = matching(/\S/);
export const anyText = matching(/^/);
export const email = matching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/);
export const phone = matching(/^\+?[\d ]{8,16}$/);
/** A password on its way: the MD5 digest in lower-case hexadecimal digits. */
export const digest = matching(/^[0-9a-f]{32}$/);
export const flag = kind<boolean>((value) => typeof value === 'boolean');
export const number = kind<number>((value) => Number.isFinite(value));
export const count = kind<number>((value) => Number.isInteger(value) && Number(value) >= 0);
export const anything = kind<unknown>(() => true);

export function oneOf<const T extends string>(...values: T[]): Kind<T> {
  return kind((value) => values.some((known) => known === value));
}

export function optional<T>(inner: Kind<T>): Kind<T | undefined> {
  return (value, name) => (value === undefined ? [] : inner(value, name));
}

export function nullable<T>(inner: Kind<T>): Kind<T | null> {
  return (value, name) => (value === null ? [] : inner(value, name));
}

export function listOf<T>(inner: Kind<T>): Kind<T[]> {
  return (value, name) =>
    Array.isArray(value) ? value.flatMap((entry) => inner(entry, name)) : [name];
}

export function record<S extends Shape>(shape: S): Kind<Shaped<S>> {
  return (value, name) =>
    isRecord(value)
      ? Object.entries(shape).flatMap(([key, inner]) =>
          inner(Object.hasOwn(value, key) ? value[key] : undefined, key),
        )
      : [name];
}

export function either<A, B>(first: Kind<A>, second: Kind<B>): Kind<A | B> {
  return (value, name) => {
    const wrong = first(value, name);
    return wrong.length > 0 && second(value, name).length === 0 ? [] : wrong;
  };
}

/** Gives the value back as what it was found to be, or refuses it and names the faulty fields. */
export function checked<T>(value: unknown, inner: Kind<T>): T {
  const wrong = [...new Set(inner(value, 'body'))];
  if (wrong.length > 0) throw invalidData(wrong);
  return value as T;
}

/** The first key, at any depth, that is not written in snake_case. */
export function misspelledKey(value: unknown): string | undefined {
  if (Array.isArray(value)) {
    for (const entry of value) {
      const found = misspelledKey(entry);
      if (found !== undefined) return found;
    }
  } else if (isRecord(value)) {
    for (const [key, inner] of Object.entries(value)) {
      const found = /[A-Z]/.test(key) ? key : misspelledKey(inner);
      if (found !== undefined) return found;
    }
  }
  return undefined;
}

/** The other way round: request keys in the spelling of answers. */
export function camelCased(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(camelCased);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [
      key.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase()),
      camelCased(inner),
    ]),
  );
}
