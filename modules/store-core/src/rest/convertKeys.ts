/** The type of a value after key conversion. */
type KeysConverted<Value> = Value extends readonly (infer Element)[]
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
  // `fromEntries`, because assigning a "__proto__" key would set the prototype.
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

/** A deep copy with snake_case keys: "newEmail" becomes "new_email". */
export const convertKeysToSnakeCase = <Value>(value: Value) =>
  convertKeys(value, toSnakeCase) as KeysConverted<Value>;

/**
 * A deep copy with camelCase keys. All-caps keys such as SET_CART are kept, and so are the keys of
 * the fields listed in `maps`, which are keyed by ids.
 */
export const convertKeysToCamelCase = <Value>(value: Value, maps?: readonly string[]) =>
  convertKeys(value, toCamelCase, maps) as KeysConverted<Value>;
