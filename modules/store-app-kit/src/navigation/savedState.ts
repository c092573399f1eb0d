import type { InitialState, NavigationState } from '@react-navigation/native';
import { createSerialQueue, isRecord } from 'lumtor-store-core';
import { secureStorage } from 'lumtor-store-platform';

/** There is one for the whole process: a mini-app that starts without restoring discards it. */
const key = 'NAVIGATION_STATE';

/** Without turns, a quick removal could be overtaken by the writing before it. */
const enqueue = createSerialQueue();

/** What the device fails to store or to read is gone, and the customer goes on without it. */
const attempt = <Result>(task: () => Promise<Result>): Promise<Result | undefined> =>
  enqueue(task).catch(() => undefined);

const isState = (value: unknown): value is InitialState =>
  isRecord(value) && Array.isArray(value.routes);

export const savedState = {
  write: (state: NavigationState) =>
    attempt(async () => secureStorage.setItem(key, JSON.stringify(state))),

  remove: () => attempt(() => secureStorage.removeItem(key)),

  read: () =>
    attempt(async () => {
      const state: unknown = JSON.parse((await secureStorage.getItem(key)) ?? 'null');
      return isState(state) ? state : undefined;
    }),
};
