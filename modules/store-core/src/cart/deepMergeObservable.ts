import { compareStructural, observable, runInAction } from 'mobx';
import { isUnsafeKey } from '../utils';

type Fields = Record<string, unknown>;

/**
 * A record with fields of its own to observe. One that names its `type` is a single value: its
 * fields change together, and whoever remembers it can compare it with the next one.
 */
const hasFields = (value: unknown): value is Fields =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  !('type' in value && typeof value.type === 'string');

const merge = (target: Fields, source: Fields, previous: Fields): void => {
  for (const key of Object.keys(source)) {
    const value = source[key];
    const before = previous[key];
    if (value === before || isUnsafeKey(key)) continue;
    const held = target[key];
    if (hasFields(value) && hasFields(before) && hasFields(held)) merge(held, value, before);
    else if (hasFields(value)) target[key] = observableRecord(value);
    else if (!compareStructural(value, before)) target[key] = value;
  }
  for (const key of Object.keys(previous)) {
    if (!Object.hasOwn(source, key)) delete target[key];
  }
};

/** The record with observable fields at every depth; its values stay what they are. */
export const observableRecord = <Source extends object>(source: Source): Source => {
  const record = observable({}, {}, { deep: false });
  merge(record, source as Fields, {});
  return record as Source;
};

/**
 * Writes a record into an observable one, which keeps its identity and holds exactly the source's
 * content afterwards. Observers of what differs hear of it, all of them once. `previous` is what
 * the target was last written from: what both share is passed over unread, which keeps a press on
 * one line of a long cart cheap.
 */
export const deepMergeObservable = <Target extends object>(
  target: Target,
  source: Target,
  previous: Target,
): void => runInAction(() => merge(target as Fields, source as Fields, previous as Fields));
