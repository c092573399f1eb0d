/** What a value's type says after its keys were renamed. */
export type KeysConverted<Value> = Value extends readonly (infer Element)[]
  ? KeysConverted<Element>[]
  : Value extends (...args: never) => unknown
    ? Value
    : Value extends object
      ? Record<string, unknown>
      : Value;

const convertKeys = (
  value: unknown,
  convert: (key: string) => string,
  maps: readonly string[] = [],
  isMap = false,
): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((element) => convertKeys(element, convert, maps));
  // Not by assignment: a key "__proto__" must stay a key.
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => {
      const name = isMap ? key : convert(key);
      return [name, convertKeys(member, convert, maps, !isMap && maps.includes(name))];
    }),
  );
};

const toSnakeCase = (key: string) => key.replace(/[A-Z]/g, '_$&').toLowerCase();

const toCamelCase = (key: string) =>
  /[A-Z]/.test(key) && !/[a-z]/.test(key)
    ? key
    : key.replace(/_([a-z])/gi, (_match, letter: string) => letter.toUpperCase());

/** A deep copy with keys as the server writes them: "newEmail" becomes "new_email". */
export const convertKeysToSnakeCase = <Value>(value: Value) =>
  convertKeys(value, toSnakeCase) as KeysConverted<Value>;

/**
 * A deep copy with keys as the app writes them; keys in capitals, such as SET_CART, stay. So do the
 * keys of the named `maps`, which are ids and no names.
 */
export const convertKeysToCamelCase = <Value>(value: Value, maps?: readonly string[]) =>
  convertKeys(value, toCamelCase, maps) as KeysConverted<Value>;
