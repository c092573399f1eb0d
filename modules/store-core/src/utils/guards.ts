export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** False for arrays, dates and other class instances. */
export const isPlainObject = (value: unknown): value is Record<string, unknown> => {
  if (!isRecord(value)) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

export const isFunction = (value: unknown): value is (...args: never[]) => unknown =>
  typeof value === 'function';

const unsafeKeys = ['__proto__', 'constructor', 'prototype'];

/** Guards against prototype pollution when merging objects from the server. */
export const isUnsafeKey = (key: string): boolean => unsafeKeys.includes(key);
