import type { Action } from '@reduxjs/toolkit';
import type { Epic } from 'lumtor-store-app-kit';
import { StateObservable } from 'redux-observable';
import { Subject } from 'rxjs';

type DeepPartial<T> = T extends (...args: never[]) => unknown
  ? T
  : { [Key in keyof T]?: DeepPartial<T[Key]> };

interface RunEpicOptions<State, Dependencies> {
  state?: DeepPartial<State>;
  /** Only the ones that the epic uses. */
  dependencies?: DeepPartial<Dependencies>;
}

/**
 * Runs one epic without a store: its output is collected, not fed back. Reading `actions` throws
 * an error that escaped the epic.
 */
export const runEpic = <State, Dependencies>(
  epic: Epic<State, Dependencies>,
  { dependencies, state }: NoInfer<RunEpicOptions<State, Dependencies>> = {},
) => {
  const action$ = new Subject<Action>();
  const state$ = new Subject<State>();
  const actions: Action[] = [];
  let escaped: { error: unknown } | undefined;

  const subscription = epic(
    action$,
    new StateObservable(state$, state as State),
    dependencies as Dependencies,
  ).subscribe({
    next: (action) => actions.push(action),
    error: (error: unknown) => {
      escaped = { error };
    },
  });

  return {
    get actions(): Action[] {
      if (escaped) throw escaped.error;
      return actions;
    },
    dispatch: (action: Action) => action$.next(action),
    setState: (next: DeepPartial<State>) => state$.next(next as State),
    stop: () => subscription.unsubscribe(),
  };
};
