/*
 * Tests the store and its hook by dispatching actions under fake timers. The reducer's state is
 * the list of action types it received, so one array shows which epics replied and in what order.
 * Small epics built by `reply` stand for requests, `buggyEpic` for one that fails on an action,
 * and the shared toast mock counts how often a failure reached the user.
 */
import { type Action, createSlice } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import { LumtorError } from 'lumtor-store-core';
import { StrictMode } from 'react';
import {
  concat,
  defer,
  filter,
  ignoreElements,
  interval,
  map,
  merge,
  mergeMap,
  of,
  Subject,
  throwError,
  timer,
} from 'rxjs';
import { combineEpics, createAppStore, type Epic, showGenericErrorToast, useAppStore } from '.';

/**
 * Types starting with `@@`, such as Redux's own init action, are left out so that the expected
 * arrays hold just the tests' actions. When `breakReducer` throws, the state stays as it was.
 */
const reducer = (types: string[] = [], { type }: Action) => {
  if (type === 'breakReducer') throw new Error('Reducer bug');
  return type.startsWith('@@') ? types : [...types, type];
};

/**
 * Without a delay the answer comes through `of(0)` during the dispatch itself, so a test can read
 * the state right away without advancing a timer.
 */
const reply =
  (on: string, type: string, delay?: number): Epic =>
  (action$) =>
    action$.pipe(
      filter((action) => action.type === on),
      mergeMap(() => (delay ? timer(delay) : of(0))),
      map(() => ({ type })),
    );

const buggyEpic: Epic = (action$) =>
  action$.pipe(
    filter(({ type }) => type === 'boom'),
    mergeMap(() => throwError(() => new Error('Epic bug'))),
  );

const toastProvider = { show: jest.fn() };
const create = (...epics: Epic[]) =>
  createAppStore({
    reducer,
    epic: combineEpics(...epics),
    dependencies: { toastProvider },
    onEpicError: showGenericErrorToast,
  });

let consoleError: jest.SpyInstance;
beforeEach(() => {
  // The fake clock also drives `Date.now`, which `restartOnError` reads to decide whether an epic
  // ran long enough to count as healthy.
  jest.useFakeTimers();
  toastProvider.show.mockClear();
  consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  consoleError.mockRestore();
  jest.useRealTimers();
});

describe('createAppStore', () => {
  test('an error in one epic leaves the running request of a sibling alone, also in a nested group', () => {
    const store = create(combineEpics(combineEpics(reply('pay', 'paid', 1000), buggyEpic)));
    store.dispatch({ type: 'pay' });
    store.dispatch({ type: 'boom' });
    jest.advanceTimersByTime(1000);

    expect(store.getState()).toEqual(['pay', 'boom', 'paid']);
    expect(toastProvider.show.mock.calls).toEqual([[LumtorError.generic.getMessage()]]);
    expect(consoleError).toHaveBeenCalledTimes(1);
  });

  test('an epic that fails on an action restarts at once, any number of times', () => {
    const store = create(buggyEpic);
    // Each `boom` comes from outside the epic, so it sets the failure count back to 0 before the
    // error. The first restart delay is 0 and resubscribes synchronously, in time for the next
    // dispatch.
    for (let i = 0; i < 10; i++) store.dispatch({ type: 'boom' });
    expect(toastProvider.show).toHaveBeenCalledTimes(10);
  });

  const fail = () => throwError(() => new Error('Epic bug'));
  test.each([
    ['synchronously', fail],
    ['asynchronously', () => timer(50).pipe(mergeMap(fail))],
    [
      'after an action of its own',
      () => concat(of({ type: 'started' }), timer(50).pipe(mergeMap(fail))),
    ],
  ])('gives up on an epic that fails on subscription %s, with one toast', (_, start) => {
    const subscribed = jest.fn(start);
    const store = create(reply('ping', 'pong'), (action$) =>
      merge(action$.pipe(ignoreElements()), defer(subscribed)),
    );
    jest.advanceTimersByTime(600_000);
    store.dispatch({ type: 'ping' });

    // One first subscription plus restarts after 0, 1000 and 5000 ms make 4. The epic's own
    // `started` action does not reset the count, and neither does a run of 50 ms.
    expect(subscribed).toHaveBeenCalledTimes(4);
    expect(toastProvider.show).toHaveBeenCalledTimes(1);
    expect(store.getState()).toContain('pong');
  });

  test("survives a reducer that throws on an epic's action", () => {
    const store = create(reply('first', 'breakReducer'), reply('ping', 'pong'));
    store.dispatch({ type: 'first' });
    jest.runAllTimers();
    store.dispatch({ type: 'ping' });

    expect(store.getState()).toEqual(['first', 'ping', 'pong']);
    expect(consoleError).toHaveBeenCalledTimes(1);
  });

  test('does not freeze state', () => {
    const slice = createSlice({
      name: 'page',
      initialState: { data: {} },
      reducers: {
        load(state) {
          state.data = { count: 1 };
        },
      },
    });
    const store = createAppStore({
      reducer: slice.reducer,
      epic: combineEpics(),
      dependencies: {},
    });
    store.dispatch(slice.actions.load());
    // Immer, which `createSlice` uses, freezes the states it produces unless auto-freezing is
    // turned off.
    expect(Object.isFrozen(store.getState().data)).toBe(false);
  });
});

describe('useAppStore', () => {
  test('keeps one running store across re-renders and Strict Mode', () => {
    const { rerender, result } = renderHook(
      () => useAppStore(() => create(reply('ping', 'pong'))),
      { wrapper: StrictMode },
    );
    const store = result.current;
    rerender({});
    // An hour gives a stop that Strict Mode's extra cleanup scheduled time to take effect. If the
    // effect did not cancel it, `ping` would get no `pong`.
    jest.advanceTimersByTime(3_600_000);
    store.dispatch({ type: 'ping' });

    expect(result.current).toBe(store);
    expect(store.getState()).toEqual(['ping', 'pong']);
  });

  test('after unmount, finishes a request and its follow-up, then unsubscribes', () => {
    const hostEvent$ = new Subject<Action>();
    const { result, unmount } = renderHook(() =>
      useAppStore(() =>
        create(reply('pay', 'paid', 59_000), reply('paid', 'confirmed', 59_000), () => hostEvent$),
      ),
    );
    result.current.dispatch({ type: 'pay' });
    unmount();
    // `paid` arrives after 59 s and `confirmed` after 118 s, which leaves 82 s for the store to
    // notice that it is idle and unsubscribe.
    jest.advanceTimersByTime(200_000);

    expect(result.current.getState()).toEqual(['pay', 'paid', 'confirmed']);
    expect(hostEvent$.observed).toBe(false);
  });

  test('after unmount, eventually stops an epic that polls', () => {
    const { unmount } = renderHook(() =>
      useAppStore(() => create(() => interval(5000).pipe(map(() => ({ type: 'poll' }))))),
    );
    unmount();
    // A polling epic does not fall idle by itself, so this passes only if the wait for idleness
    // has an upper limit.
    jest.advanceTimersByTime(601_000);
    expect(jest.getTimerCount()).toBe(0);
  });
});
