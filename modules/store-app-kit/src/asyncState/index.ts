export {
  type AnyAsyncState,
  type AsyncState,
  failure,
  idle,
  isError,
  isIdle,
  isLoading,
  isSuccess,
  loading,
  type NumericAsyncState,
  numericState,
  StateType,
  success,
} from './asyncState';
export { LoadErrorView, UnloadedView } from './LoadErrorView';
export { type Failure, mapResult, toFailure } from './mapResult';
export { submitMap } from './submitMap';
export { type AttemptFailure, trackAttempts } from './trackAttempts';
export { useOnStateChange } from './useOnStateChange';
export { useSubmit } from './useSubmit';
