import { isRecord } from '../utils';

/** How a call ends that was aborted, by its subscriber or by the timer of Android. */
export const requestCancelled = 'Request was cancelled';

/** The failure of a call that the server answered. */
export interface HttpResponseError {
  message: unknown;
  response: { status?: number; headers?: Record<string, unknown>; data?: unknown };
}

export const isHttpResponseError = (failure: unknown): failure is HttpResponseError =>
  isRecord(failure) && 'message' in failure && isRecord(failure.response);

/**
 * True for every request that was sent and got no answer: it may have taken effect all the same.
 * Payments rely on it: a lost answer leads to a question, never to a second payment.
 */
export const isNetworkError = (failure: unknown): boolean =>
  failure === requestCancelled ||
  // The HTTP client names the request in its failures from the moment on at which it sends.
  (isRecord(failure) && failure.isAxiosError === true && !failure.response && !!failure.request);

/** The record "error" of the server's answer, when the failure holds one. */
export const serverErrorOf = (failure: unknown): unknown => {
  const body = isHttpResponseError(failure) ? failure.response.data : undefined;
  return isRecord(body) ? body.error : undefined;
};
