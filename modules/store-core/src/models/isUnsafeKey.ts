const unsafeKeys = ['__proto__', 'constructor', 'prototype'];

/** Keys that the server wrote must not reach the prototype of a record that they are merged into. */
export const isUnsafeKey = (key: string): boolean => unsafeKeys.includes(key);
