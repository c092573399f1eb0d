import type { InitialState, NavigationState } from '@react-navigation/native';
import { createSerialQueue, isRecord } from 'lumtor-store-core';
import { secureStorage } from 'lumtor-store-platform';

/** Shared by all mini-apps: one that mounts without restoring removes the saved state. */
const key = 'NAVIGATION_STATE';

/** Keeps a slow write from finishing after the removal that followed it. */
const enqueue = createSerialQueue();

/** Storage errors are ignored: navigation then starts from the initial route. */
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
