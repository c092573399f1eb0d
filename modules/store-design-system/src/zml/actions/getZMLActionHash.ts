import { hashCode, isFunction, isRecord, type ZMLAction } from 'lumtor-store-core';

const functionIds = new WeakMap<object, number>();
let lastId = 0;

/** JSON drops functions, so they are hashed by identity. */
const getFunctionId = (value: object): number => {
  const id = functionIds.get(value) ?? ++lastId;
  functionIds.set(value, id);
  return id;
};

/** The default debounce key. Independent of the order of the keys. */
export const getZMLActionHash = (action: ZMLAction): string => {
  const json = JSON.stringify(action, (_name, value: unknown) => {
    if (isFunction(value)) return `function ${getFunctionId(value)}`;
    if (!isRecord(value)) return value;
    return Object.fromEntries(Object.entries(value).sort(([a], [b]) => (a < b ? -1 : 1)));
  });
  return String(hashCode(json));
};
