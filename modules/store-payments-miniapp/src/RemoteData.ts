/** One request. Every transition replaces the object, so its identity tells two failures apart. */
export type RemoteData<Value = undefined, Failure = undefined> =
  | { state: 'default' }
  | { state: 'pending' }
  | { state: 'success'; value?: Value }
  | { state: 'error'; error?: Failure };

export const remoteValue = <Value>(data: RemoteData<Value, unknown>): Value | undefined =>
  data.state === 'success' ? data.value : undefined;

export const remoteError = <Failure>(data: RemoteData<unknown, Failure>): Failure | undefined =>
  data.state === 'error' ? data.error : undefined;
