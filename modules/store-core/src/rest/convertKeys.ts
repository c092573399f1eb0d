/** What a value's type says after its keys were renamed. */
export type KeysConverted<Value> = Value extends readonly (infer Element)[]
  ? KeysConverted<Element>[]
  : Value extends (...args: never) => unknown
    ? Value
    : Value extends object
      ? Record<string, unknown>
      : Value;

const convertKeys = (value: unknown, convert: (key: string) => string): unknown => {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((element) => convertKeys(element, convert));
  // Not by assignment: a key "__proto__" must stay a key.
  return Object.fromEntries(
    Object.entries(value).map(([key, member]) => [convert(key), convertKeys(member, convert)]),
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

/** A deep copy with keys as the app writes them; keys in capitals, such as SET_CART, stay. */
export const convertKeysToCamelCase = <Value>(value: Value) =>
  convertKeys(value, toCamelCase) as KeysConverted<Value>;
