import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { ErrorStateKind, LumtorError } from 'lumtor-store-core';
import { runEpic } from 'lumtor-store-testing';
import { type Observable, of, switchMap, throwError } from 'rxjs';
import {
  type AnyAsyncState,
  type AsyncState,
  failure,
  idle,
  loading,
  mapResult,
  type NumericAsyncState,
  numericState,
  success,
  toFailure,
  trackAttempts,
  useOnStateChange,
} from '.';

// Checked by the compiler: the two flavours do not mix, and data cannot be left out.
// @ts-expect-error
numericState.loading() satisfies AsyncState;
// @ts-expect-error
loading() satisfies NumericAsyncState;
// @ts-expect-error
success() satisfies AsyncState<string>;

const serverError = {
  code: 'CONFLICT',
  message: 'Conflict',
  details: { localized_message: 'Te laat' },
};
const httpError = {
  message: '409',
  config: { data: 'password' },
  response: { data: { error: serverError } },
};
const networkError = {
  code: 'ERR_NETWORK',
  isAxiosError: true,
  message: 'Network Error',
  request: {},
};

test('toFailure keeps the message, kind and server error, and nothing of the request', () => {
  const generic = LumtorError.generic.getMessage();
  expect(toFailure(httpError, 'Fallback')).toEqual({
    message: 'Te laat',
    kind: ErrorStateKind.Default,
    serverError,
  });
  expect(toFailure({ ...httpError, response: { ...httpError.response, status: 503 } })).toEqual({
    message: 'Te laat',
    kind: ErrorStateKind.Default,
  });
  expect(toFailure(networkError)).toEqual({ message: generic, kind: ErrorStateKind.Network });
  expect(toFailure('No session', 'Fallback')).toEqual({
    message: 'Fallback',
    kind: ErrorStateKind.Default,
  });
});

describe('mapResult', () => {
  const run = (
    request$: Observable<string>,
    onSuccess = (type: string) => [{ type }, { type: 'next' }],
  ) => {
    const epic = runEpic((action$) =>
      action$.pipe(
        switchMap(() => request$.pipe(mapResult(onSuccess, ({ message }) => ({ type: message })))),
      ),
    );
    epic.dispatch({ type: 'start' });
    return epic;
  };

  test('maps a response to several actions', () => {
    expect(run(of('saved')).actions).toEqual([{ type: 'saved' }, { type: 'next' }]);
  });

  test('keeps the epic alive after a failed request', () => {
    const epic = run(throwError(() => httpError));
    epic.dispatch({ type: 'start' });
    expect(epic.actions).toEqual([{ type: 'Te laat' }, { type: 'Te laat' }]);
  });

  test('does not turn a bug in onSuccess into a failed request', () => {
    const epic = run(of('saved'), () => {
      throw new Error('Bug');
    });
    expect(() => epic.actions).toThrow('Bug');
  });
});

describe('trackAttempts', () => {
  const failing = (status: number, code?: string) => ({
    message: `${status}`,
    response: { status, data: code && { error: { code, message: code } } },
  });
  const refusal = failing(409, 'CONFLICT');
  const serverFailure = failing(500, 'SERVER_FAILURE');
  const attempt = (subject: string, error?: unknown) => ({ subject, error });

  test.each<[string, ReturnType<typeof attempt>[], string[]]>([
    [
      'a refusal after a lost response',
      [attempt('a', networkError), attempt('a', serverFailure), attempt('a', refusal)],
      ['no answer', 'no answer', 'may have succeeded'],
    ],
    [
      'a second refusal',
      [attempt('a', networkError), attempt('a', refusal), attempt('a', refusal)],
      ['no answer', 'may have succeeded', 'refused'],
    ],
    [
      "a refusal after a proxy's error",
      [attempt('a', failing(502)), attempt('a', refusal)],
      ['no answer', 'may have succeeded'],
    ],
    [
      'a refusal after an error of the server itself',
      [attempt('a', serverFailure), attempt('a', refusal)],
      ['no answer', 'refused'],
    ],
    [
      'a refusal of something else',
      [attempt('a', networkError), attempt('b', refusal)],
      ['no answer', 'refused'],
    ],
    [
      'a refusal after a success',
      [attempt('a', networkError), attempt('a'), attempt('a', refusal)],
      ['no answer', 'done', 'refused'],
    ],
  ])('%s', (_, attempts, expected) => {
    const mapAttempt = trackAttempts();
    const outcomes: string[] = [];
    for (const { error, subject } of attempts) {
      (error ? throwError(() => error) : of(undefined))
        .pipe(
          mapAttempt(
            subject,
            () => ({ type: 'done' }),
            ({ mayHaveSucceeded, serverError }) => {
              if (mayHaveSucceeded) return { type: 'may have succeeded' };
              return { type: serverError ? 'refused' : 'no answer' };
            },
          ),
        )
        .subscribe(({ type }) => outcomes.push(type));
    }
    expect(outcomes).toEqual(expected);
  });
});

describe('useOnStateChange', () => {
  type Factories = {
    success(data: string): AnyAsyncState;
    failure(error: { message: string }): AnyAsyncState;
  };

  const setUp = (initialProps: AnyAsyncState, whileUnfocused = false) => {
    const calls: unknown[] = [];
    const navigation = { isFocused: jest.fn(() => true) };
    const { rerender } = renderHook(
      (state: AnyAsyncState) =>
        useOnStateChange(state, {
          onError: ({ message }) => calls.push(message),
          onSuccess: ({ data }) => calls.push(data),
          whileUnfocused,
        }),
      {
        initialProps,
        wrapper: ({ children }) => (
          <NavigationContext value={navigation as never}>{children}</NavigationContext>
        ),
      },
    );
    return { calls, navigation, rerender };
  };

  test.each<[string, Factories]>([
    ['string', { failure, success }],
    ['numeric', numericState],
  ])('reacts once per transition of a %s state, and not on mount', (_, states) => {
    const { calls, rerender } = setUp(states.success('on mount'));
    const first = states.success('first');
    for (const state of [
      first,
      first,
      states.success('second'),
      states.failure({ message: 'failed' }),
    ])
      rerender(state);
    expect(calls).toEqual(['first', 'second', 'failed']);
  });

  test.each([
    [false, []],
    [true, ['saved']],
  ])('on an unfocused screen with whileUnfocused %s, calls %j', (whileUnfocused, expected) => {
    const { calls, navigation, rerender } = setUp(idle(), whileUnfocused);
    const saved = success('saved');
    navigation.isFocused.mockReturnValue(false);
    rerender(saved);
    navigation.isFocused.mockReturnValue(true);
    rerender(saved);
    expect(calls).toEqual(expected);
  });
});
