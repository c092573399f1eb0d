// Every value that an expression reads, writes, calls or hands out passes through this file.
import { isUnsafeKey, reportError } from 'lumtor-store-core';
import { action, isObservable, runInAction } from 'mobx';
import {
  checkArrayLength,
  checkStringLength,
  descend,
  isEvaluating,
  spendOnString,
  spendSteps,
} from './limits';

type Fields = Record<string, unknown>;
type Implementation = (args: unknown[]) => unknown;
type Primitive = string | number | boolean | null | undefined;

/** The only functions that an expression can see: its own and the built-in ones. */
const implementations = new WeakMap<object, Implementation>();
/** Objects and arrays that an expression built. Beside them, only live state can be changed. */
const ownedValues = new WeakSet<object>();
const readOnlyValues = new WeakSet<object>();

export const isObject = (value: unknown): value is object =>
  typeof value === 'object' && value !== null;

/** Instances of classes are opaque. */
const isData = (value: unknown): value is Fields => {
  if (!isObject(value)) return false;
  const prototype = Object.getPrototypeOf(value);
  return Array.isArray(value) || prototype === Object.prototype || prototype === null;
};

export const own = <Value extends object>(value: Value): Value => {
  ownedValues.add(value);
  return value;
};

/** Expressions can read the value, live, but change neither it nor anything reached from it. */
export const readOnly = <Value>(value: Value): Value => {
  if (isObject(value)) readOnlyValues.add(value);
  return value;
};

/** Lets a value of the app in. The app's functions stay out. */
export const admit = (value: unknown): unknown =>
  typeof value === 'function' && !implementations.has(value) ? undefined : value;

/** Like JavaScript's conversion, but it never calls `toString` or `valueOf`. */
export const toPrimitive = (value: unknown): Primitive => {
  if (typeof value === 'function') throw new TypeError('A function is not a value to compute with');
  if (Array.isArray(value)) return join(value, ',');
  spendOnString(value);
  return isObject(value) ? '[object Object]' : (value as Primitive);
};

export const toText = (value: unknown): string => String(toPrimitive(value));

export const join = (array: readonly unknown[], separator: string): string =>
  descend(() => {
    let text = '';
    elementsOf(array).forEach((element, index) => {
      text += (index > 0 ? separator : '') + toText(element ?? '');
      checkStringLength(text.length);
    });
    return text;
  });

export const toKey = (value: unknown): string => {
  const key = toText(value);
  if (isUnsafeKey(key)) throw new TypeError(`"${key}" is not accessible`);
  return key;
};

export const readMember = (object: unknown, key: string): unknown => {
  if (object === null || object === undefined) {
    throw new TypeError(`Cannot read "${key}" of ${object}`);
  }
  if (object instanceof Error) return key === 'message' ? object.message : undefined;
  if (typeof object !== 'string' && !isData(object)) return undefined;

  // Read before asking: MobX then tracks a key that does not exist yet.
  const value = (object as Fields)[key];
  if (!Object.hasOwn(object as Fields, key)) return undefined;
  return admit(readOnlyValues.has(object as Fields) ? readOnly(value) : value);
};

export const elementsOf = (array: readonly unknown[]): unknown[] => {
  spendSteps(array.length);
  const isReadOnly = readOnlyValues.has(array);
  return Array.from(array.slice(), (element) => admit(isReadOnly ? readOnly(element) : element));
};

export const entriesOf = (object: unknown): [key: string, value: unknown][] => {
  if (typeof object !== 'string' && !isData(object)) return [];
  const keys = Object.keys(object).filter((key) => !isUnsafeKey(key));
  spendSteps(keys.length);
  return keys.map((key) => [key, readMember(object, key)]);
};

/**
 * JavaScript calls these methods by itself. With them a value could pass one of the app's checks
 * and then turn into something else.
 */
const implicitMethods = new Set(['then', 'toJSON', 'toString', 'valueOf']);

/**
 * A deep, plain copy for the app. It shares nothing with live state, so a rendered model never
 * changes in place, and it is paid for in steps, so it is neither cyclic nor huge.
 */
export const snapshot = (value: unknown): unknown => {
  spendOnString(value);
  if (!isObject(value)) return value;
  return descend(() => {
    if (Array.isArray(value)) return elementsOf(value).map(snapshot);
    if (!isData(value)) return undefined;
    return Object.fromEntries(
      entriesOf(value)
        .filter(([key, member]) => typeof member !== 'function' || !implicitMethods.has(key))
        .map(([key, member]) => [key, snapshot(member)]),
    );
  });
};

/** Checks that the target may be changed, and lets `change` store the values in it. */
export const mutate = <Result>(
  target: unknown,
  values: unknown[],
  change: (values: unknown[]) => Result,
): Result => {
  if (!isObject(target)) throw new TypeError(`Cannot change a member of ${typeof target}`);
  if (ownedValues.has(target)) return change(values);
  if (readOnlyValues.has(target) || !isData(target) || !isObservable(target)) {
    throw new TypeError('The value is read-only');
  }
  const copies = values.map(snapshot);
  return runInAction(() => change(copies));
};

export const writeMember = (object: unknown, key: string, value: unknown): void =>
  mutate(object, [value], ([stored]) => {
    if (Array.isArray(object)) {
      if (!/^(0|[1-9]\d*)$/.test(key) || Number(key) > object.length) {
        throw new RangeError(`"${key}" is not an index of the array`);
      }
      checkArrayLength(Number(key) + 1);
    }
    (object as Fields)[key] = stored;
  });

export const call = (callee: unknown, args: unknown[], name = 'The callback'): unknown => {
  const implementation = typeof callee === 'function' && implementations.get(callee);
  if (!implementation) throw new TypeError(`${name} is not a function`);
  return implementation(args);
};

let guardedCallers = 0;

/**
 * For a caller that handles errors itself: callbacks throw while `run` runs, so that an action
 * chain ends at the callback that failed.
 */
export const withThrowingCallbacks = (run: () => void): void => {
  guardedCallers++;
  try {
    run();
  } finally {
    guardedCallers--;
  }
};

/**
 * A function for expressions, which the app can call too. Nobody catches what a timer or an event
 * handler throws, so such a call reports its error and returns undefined.
 */
export const createFunction = (
  implementation: Implementation,
): ((...args: unknown[]) => unknown) => {
  // As an action it batches its writes, and observable state stores it without wrapping it.
  const callback = action((...args: unknown[]) => {
    try {
      return descend(() => snapshot(implementation(args.map(admit))));
    } catch (error) {
      if (isEvaluating() || guardedCallers > 0) throw error;
      reportError(error, 'A callback of a page expression failed');
    }
  });
  implementations.set(callback, implementation);
  return callback;
};

/** Makes a function of the app callable. It receives snapshots of its arguments. */
export const exposeFunction = (run: (...args: never[]) => unknown) =>
  createFunction((args) => admit(run(...(args.map(snapshot) as never[]))));
