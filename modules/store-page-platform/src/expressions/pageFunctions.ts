import { isFunction, SessionManager } from 'lumtor-store-core';
import type { PageExpressionEnvironment } from './createPageExpressionParser';
import { exposeFunction, readOnly } from './sandbox';

type Updater = (value: unknown) => unknown;

const MAX_PENDING_TIMERS = 500;

// Pages get ids of their own: with the runtime's, `clearTimeout` could cancel the app's timers.
const timers = new Map<number, ReturnType<typeof setTimeout>>();
let lastTimerId = 0;
/** While the callback of a closed page's timer runs. */
let isPageClosed = false;

/**
 * A pending timer still fires after its page has closed, for example to hide a snackbar. It then
 * starts no other timer, or one that re-arms itself would never end.
 */
const startTimer = (callback: unknown, delay: unknown, isPageOpen: () => boolean): number => {
  if (!isFunction(callback)) throw new TypeError('setTimeout needs a function');
  if (isPageClosed) return 0;
  if (timers.size >= MAX_PENDING_TIMERS) {
    // Self-multiplying ones would otherwise use up the limit for as long as their page is open.
    for (const id of timers.keys()) cancelTimer(id);
    throw new RangeError('Too many timers are pending');
  }
  const id = ++lastTimerId;
  const isSameCustomer = SessionManager.getInstance().captureCustomer();
  const fire = () => {
    timers.delete(id);
    if (!isSameCustomer()) return;
    isPageClosed = !isPageOpen();
    try {
      callback();
    } finally {
      isPageClosed = false;
    }
  };
  timers.set(id, setTimeout(fire, Number(delay) || 0));
  return id;
};

const cancelTimer = (id: number): void => {
  clearTimeout(timers.get(id));
  timers.delete(id);
};

const exposeAll = (functions: Record<string, (...args: never[]) => unknown>) =>
  Object.fromEntries(Object.entries(functions).map(([name, run]) => [name, exposeFunction(run)]));

/** The functions that client expressions can call. */
export const createPageFunctions = ({
  globalStateRepository: globalState,
  isPageOpen,
  persistedStateRepository: persistedState,
}: PageExpressionEnvironment): Record<string, unknown> =>
  exposeAll({
    abs: Math.abs,
    ceil: Math.ceil,
    floor: Math.floor,
    max: Math.max,
    min: Math.min,
    round: Math.round,

    getGlobalState: (key: unknown, defaultValue: unknown) => {
      const name = String(key);
      const value = globalState.get(name, defaultValue);
      return globalState.isReserved(name) ? readOnly(value) : value;
    },
    setGlobalState: (key: unknown, value: unknown, merge?: boolean, initial?: unknown) =>
      globalState.set(String(key), value, merge, initial),
    updateGlobalState: (key: unknown, updater: Updater, initial?: unknown) =>
      globalState.update(String(key), updater, initial),

    getPersistedState: (key: unknown, defaultValue: unknown) =>
      persistedState.get(String(key), defaultValue),
    setPersistedState: (
      key: unknown,
      value: unknown,
      ttl?: number,
      merge?: boolean,
      initial?: unknown,
    ) => persistedState.set(String(key), value, Number(ttl), merge, initial),
    updatePersistedState: (key: unknown, updater: Updater, initial?: unknown, ttl?: number) =>
      persistedState.update(String(key), updater, initial, Number(ttl)),

    setTimeout: (callback: unknown, delay: unknown) => startTimer(callback, delay, isPageOpen),
    clearTimeout: cancelTimer,
  });

const unavailable = (name: string) =>
  exposeFunction(() => {
    throw new Error(`${name} is not available`);
  });

/** Tells the author of a page that these do not exist here. No other name can hide them. */
export const createBlockedNames = (): Record<string, unknown> => ({
  fetch: unavailable('fetch'),
  XMLHttpRequest: unavailable('XMLHttpRequest'),
  require: unavailable('require'),
  global: {},
  globalThis: {},
  Buffer: {},
});
