import type { InitialState, NavigationState } from '@react-navigation/native';
import { isRecord } from 'lumtor-store-core';
import { secureStorage } from 'lumtor-store-platform';

/** There is one for the whole process: a mini-app that starts without restoring discards it. */
const key = 'NAVIGATION_STATE';

let last: Promise<unknown> = Promise.resolve();

/** One after the other, or a quick removal could be overtaken by the writing before it. */
const inTurn = <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
  // What the device fails to store or to read is gone, and the customer goes on without it.
  const done = last.then(task).catch(() => undefined);
  last = done;
  return done;
};

const isState = (value: unknown): value is InitialState =>
  isRecord(value) && Array.isArray(value.routes);

export const savedState = {
  write: (state: NavigationState) =>
    inTurn(async () => secureStorage.setItem(key, JSON.stringify(state))),

  remove: () => inTurn(() => secureStorage.removeItem(key)),

  read: () =>
    inTurn(async () => {
      const state: unknown = JSON.parse((await secureStorage.getItem(key)) ?? 'null');
      return isState(state) ? state : undefined;
    }),
};
