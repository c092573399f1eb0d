import { hashCode, isFunction, isRecord, type ZMLAction } from 'lumtor-store-core';

const functionIds = new WeakMap<object, number>();
let lastId = 0;

/** Functions have no text of their own, and two callbacks are two actions. */
const idOf = (value: object): number => {
  const id = functionIds.get(value) ?? ++lastId;
  functionIds.set(value, id);
  return id;
};

/** Equal content gives the same hash, in whatever order its fields stand. */
export const getZMLActionHash = (action: ZMLAction): string => {
  const text = JSON.stringify(action, (_name, value: unknown) => {
    if (isFunction(value)) return `function ${idOf(value)}`;
    if (!isRecord(value)) return value;
    return Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1)));
  });
  return String(hashCode(text));
};
