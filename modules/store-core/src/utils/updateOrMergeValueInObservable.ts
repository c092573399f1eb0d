import { runInAction } from 'mobx';
import { isUnsafeKey } from './guards';

type Fields = Record<string, unknown>;

const isPlainRecord = (value: unknown): value is Fields => {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

const merge = (held: Fields, fields: Fields): void => {
  for (const [key, value] of Object.entries(fields)) {
    if (value !== undefined) write(held, key, value);
  }
};

const write = (record: Fields, key: string, value: unknown): void => {
  if (isUnsafeKey(key)) return;
  const held = record[key];
  if (isPlainRecord(held) && isPlainRecord(value)) merge(held, value);
  else record[key] = value;
};

/**
 * Replaces the value under the key, or merges into it at every depth: a stored entry keeps its
 * value one level down, and merging only the first level would replace that value whole.
 * Observers hear one change; keys that could reach a prototype are passed over.
 */
export const updateOrMergeValueInObservable = (
  record: object,
  key: string,
  value: unknown,
  replace: boolean,
): void => {
  if (isUnsafeKey(key)) return;
  const fields = record as Fields;
  runInAction(() => {
    if (replace) fields[key] = value;
    else write(fields, key, value);
  });
};
