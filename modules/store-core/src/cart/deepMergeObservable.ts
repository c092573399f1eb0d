import { compareStructural, observable, runInAction } from 'mobx';
import { isUnsafeKey } from '../utils';

type Fields = Record<string, unknown>;

/**
 * Whether a value is merged field by field. Objects with a `type` (availability statuses) are
 * replaced as a whole instead, so that views can detect a change by reference.
 */
const isMergeable = (value: unknown): value is Fields =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  !('type' in value && typeof value.type === 'string');

const merge = (target: Fields, source: Fields, previous: Fields): void => {
  for (const key of Object.keys(source)) {
    const value = source[key];
    const before = previous[key];
    if (value === before || isUnsafeKey(key)) continue;
    const current = target[key];
    if (isMergeable(value) && isMergeable(before) && isMergeable(current))
      merge(current, value, before);
    else if (isMergeable(value)) target[key] = toObservableObject(value);
    else if (!compareStructural(value, before)) target[key] = value;
  }
  for (const key of Object.keys(previous)) {
    if (!Object.hasOwn(source, key)) delete target[key];
  }
};

/** An observable copy of nested objects. Arrays and objects with a `type` stay plain values. */
export const toObservableObject = <Source extends object>(source: Source): Source => {
  const record = observable({}, {}, { deep: false });
  merge(record, source as Fields, {});
  return record as Source;
};

/**
 * Updates `target` in place to equal `source`, in one MobX action. `previous` is the last source:
 * subtrees that are identical by reference are skipped, which keeps updates of a large cart cheap.
 */
export const deepMergeObservable = <Target extends object>(
  target: Target,
  source: Target,
  previous: Target,
): void => runInAction(() => merge(target as Fields, source as Fields, previous as Fields));
