export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isFunction = (value: unknown): value is (...args: never[]) => unknown =>
  typeof value === 'function';

const unsafeKeys = ['__proto__', 'constructor', 'prototype'];

/** Guards against prototype pollution when merging objects from the server. */
export const isUnsafeKey = (key: string): boolean => unsafeKeys.includes(key);
