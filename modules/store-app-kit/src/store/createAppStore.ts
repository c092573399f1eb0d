import {
  type Action,
  configureStore,
  type Middleware,
  type Reducer,
  type Store,
  Tuple,
} from '@reduxjs/toolkit';
import { setAutoFreeze } from 'immer';
import { reportError } from 'lumtor-store-core';
import { createEpicMiddleware } from 'redux-observable';
import { Subject, takeUntil } from 'rxjs';
import { type Epic, isolateEpics } from './epics';

export interface AppStore<State = unknown> extends Store<State> {
  /** Unsubscribes all epics, which cancels their requests. Reducers keep working. */
  stop(): void;
  /** Stops once running requests and their follow-ups are over. Returns a cancel function. */
  stopWhenIdle(): () => void;
}

interface AppStoreOptions<State, Dependencies> {
  // biome-ignore lint/suspicious/noExplicitAny: accepts any preloaded state, as `configureStore` does
  reducer: Reducer<State, Action, any>;
  epic: Epic<NoInfer<State>, NoInfer<Dependencies>>;
  dependencies: Dependencies;
  /** Aborts what is running when the root unmounts. By default it finishes, as a payment must. */
  endsWithRoot?: boolean;
  /** Called after an error escaped an epic and was reported; usually `showGenericErrorToast`. */
  onEpicError?: (dependencies: NoInfer<Dependencies>) => void;
}

/** Longer than the REST timeout, so a running request dispatches its result before this elapses. */
const IDLE_AFTER_MS = 65_000;

/** Ends epics that never go idle, such as polling. */
const MAX_LINGER_MS = 10 * 60_000;

const startBackgroundTimer = (callback: () => void, delay: number) => {
  const timer = setTimeout(callback, delay);
  // Under Node.js a pending timer would keep Jest from exiting.
  (timer as { unref?: () => void }).unref?.();
  return timer;
};

export const createAppStore = <State, Dependencies>({
  dependencies,
  endsWithRoot = false,
  epic,
  onEpicError,
  reducer,
}: AppStoreOptions<State, Dependencies>): AppStore<State> => {
  // Page state holds MobX observables, which must stay mutable.
  setAutoFreeze(false);

  const handleError = (error: unknown) => {
    reportError(error);
    onEpicError?.(dependencies);
  };

  const epicMiddleware = createEpicMiddleware<Action, Action, State, Dependencies>({
    dependencies,
  });
  // RxJS would rethrow a reducer's error from a timer, which crashes a release build.
  const middleware: Middleware = ({ dispatch, getState }) =>
    epicMiddleware({
      getState,
      dispatch: (action) => {
        try {
          dispatch(action);
        } catch (error) {
          handleError(error);
        }
        return action;
      },
    });

  // No DevTools: actions and state can hold passwords and tokens.
  const store = configureStore({
    reducer,
    middleware: () => new Tuple(middleware),
    devTools: false,
  });

  const stop$ = new Subject<void>();
  const stop = () => stop$.next();
  const rootEpic = isolateEpics(epic, handleError);
  epicMiddleware.run((...args) => rootEpic(...args).pipe(takeUntil(stop$)));

  const idleAfter = endsWithRoot ? 0 : IDLE_AFTER_MS;
  const stopWhenIdle = () => {
    const finish = () => {
      cancel();
      stop();
    };
    const deadline = startBackgroundTimer(finish, MAX_LINGER_MS);
    let idleTimer = startBackgroundTimer(finish, idleAfter);
    const unsubscribe = store.subscribe(() => {
      clearTimeout(idleTimer);
      idleTimer = startBackgroundTimer(finish, idleAfter);
    });
    const cancel = () => {
      unsubscribe();
      clearTimeout(idleTimer);
      clearTimeout(deadline);
    };
    return cancel;
  };

  return { ...store, stop, stopWhenIdle };
};
