import type { Action } from '@reduxjs/toolkit';
import { reportError } from 'lumtor-store-core';
import { combineEpics as mergeEpics, type Epic as ReduxEpic } from 'redux-observable';
import { defer, EMPTY, of, retry, tap, timer } from 'rxjs';

export type Epic<State = unknown, Dependencies = unknown> = ReduxEpic<
  Action,
  Action,
  State,
  Dependencies
>;

const membersOfGroup = new WeakMap<object, readonly unknown[]>();

/**
 * Use this instead of redux-observable's `combineEpics`. It remembers the members of the group, at
 * any depth, so that the store can restart a failed epic without cancelling its siblings.
 */
export const combineEpics = <State, Dependencies>(
  ...epics: Epic<State, Dependencies>[]
): Epic<State, Dependencies> => {
  const group = mergeEpics(...epics);
  membersOfGroup.set(group, epics);
  return group;
};

const flatten = <E extends object>(epic: E): E[] =>
  (membersOfGroup.get(epic) as E[] | undefined)?.flatMap(flatten) ?? [epic];

/** The delay before each restart of an epic that keeps failing on subscription. */
const RESTART_DELAYS_MS = [0, 1000, 5000];

/** An epic that ran this long did not fail on subscription, even if it saw no action. */
const HEALTHY_AFTER_MS = 10_000;

const restartOnError =
  <State, Dependencies>(
    epic: Epic<State, Dependencies>,
    onError: (error: unknown) => void,
  ): Epic<State, Dependencies> =>
  (action$, state$, dependencies) => {
    const ownActions = new WeakSet<Action>();
    let failuresInARow = 0;
    let subscribedAt = 0;

    const input$ = action$.pipe(
      tap((action) => {
        if (!ownActions.has(action)) failuresInARow = 0;
      }),
    );

    return defer(() => {
      subscribedAt = Date.now();
      return epic(input$, state$, dependencies);
    }).pipe(
      tap((action) => ownActions.add(action)),
      retry({
        delay: (error: unknown) => {
          if (Date.now() - subscribedAt >= HEALTHY_AFTER_MS) failuresInARow = 0;
          if (failuresInARow === 0) onError(error);

          const delay = RESTART_DELAYS_MS[failuresInARow++];
          if (delay === undefined) {
            const name = epic.name || 'An epic';
            reportError(new Error(`${name} keeps failing and was stopped`, { cause: error }));
            return EMPTY;
          }
          // Not `timer(0)`: the epic would miss the actions dispatched in the meantime.
          return delay === 0 ? of(0) : timer(delay);
        },
      }),
    );
  };

/** Makes every epic in `rootEpic` restart by itself when an error escapes it. */
export const isolateEpics = <State, Dependencies>(
  rootEpic: Epic<State, Dependencies>,
  onError: (error: unknown) => void,
): Epic<State, Dependencies> =>
  mergeEpics(...flatten(rootEpic).map((epic) => restartOnError(epic, onError)));
