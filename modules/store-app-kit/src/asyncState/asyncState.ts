import type { ErrorStateKind } from 'lumtor-store-core';

/** Used by the basket, entry, payments and shopping mini-apps and by the page platform. */
export enum StateType {
  Default = 'Default',
  Draft = 'Draft',
  Loading = 'Loading',
  Success = 'Success',
  Error = 'Error',
}

/** Used by the campaign, onboarding, profile and delivery mini-apps. `Default` is falsy. */
enum NumericStateType {
  Default = 0,
  Draft = 1,
  Loading = 2,
  Success = 3,
  Error = 4,
}

type Flavour = typeof StateType | typeof NumericStateType;

interface ErrorFields {
  message?: string;
  kind?: ErrorStateKind;
}

type State<Type extends Flavour, Data, ErrorData> =
  | { type: Type['Default'] }
  | { type: Type['Draft'] }
  | { type: Type['Loading'] }
  | { type: Type['Success']; data: Data }
  | ({ type: Type['Error']; data?: ErrorData } & ErrorFields);

/** The state of one asynchronous operation. */
export type AsyncState<Data = undefined, ErrorData = never> = State<
  typeof StateType,
  Data,
  ErrorData
>;

export type NumericAsyncState<Data = undefined, ErrorData = never> = State<
  typeof NumericStateType,
  Data,
  ErrorData
>;

export type AnyAsyncState = State<Flavour, unknown, unknown>;

export type SuccessOf<S> = Extract<S, { type: Flavour['Success'] }>;
export type ErrorOf<S> = Extract<S, { type: Flavour['Error'] }>;

// Every call returns a new object, which is how `useOnStateChange` detects a transition.
const createStateFactories = <Type extends Flavour>(type: Type) => ({
  idle: (): { type: Type['Default'] } => ({ type: type.Default }),

  loading: (): { type: Type['Loading'] } => ({ type: type.Loading }),

  success: ((data?: unknown) => ({ type: type.Success, data })) as {
    (): { type: Type['Success']; data: undefined };
    <Data>(data: Data): { type: Type['Success']; data: Data };
  },

  failure: (({ kind, message }: ErrorFields = {}, data?: unknown) => ({
    type: type.Error,
    message,
    kind,
    data,
  })) as {
    (error?: ErrorFields): { type: Type['Error'] } & ErrorFields;
    <Data>(error: ErrorFields, data: Data): { type: Type['Error']; data: Data } & ErrorFields;
  },
});

export const { failure, idle, loading, success } = createStateFactories(StateType);

/** The same four factories for `NumericAsyncState`. */
export const numericState = createStateFactories(NumericStateType);

const is = ({ type }: AnyAsyncState, name: keyof typeof StateType) =>
  type === StateType[name] || type === NumericStateType[name];

export const isIdle = (state: AnyAsyncState): boolean => is(state, 'Default');

export const isLoading = (state: AnyAsyncState): boolean => is(state, 'Loading');

export const isSuccess = <S extends AnyAsyncState>(state: S): state is SuccessOf<S> =>
  is(state, 'Success');

export const isError = <S extends AnyAsyncState>(state: S): state is ErrorOf<S> =>
  is(state, 'Error');
