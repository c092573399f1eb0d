import { runInAction } from 'mobx';
import { isPlainObject, isUnsafeKey } from './guards';

type Fields = Record<string, unknown>;

const merge = (current: Fields, fields: Fields): void => {
  for (const [key, value] of Object.entries(fields)) {
    if (value !== undefined) write(current, key, value);
  }
};

const write = (record: Fields, key: string, value: unknown): void => {
  if (isUnsafeKey(key)) return;
  const current = record[key];
  if (isPlainObject(current) && isPlainObject(value)) merge(current, value);
  else record[key] = value;
};

/**
 * Replaces or deep-merges the value at `key`, in one MobX action, skipping unsafe keys. The merge
 * must be deep because stored entries wrap their data in a `value` field.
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
