import { isRecord } from '../utils';
import { isLumtorNetworkError } from './LumtorNetworkError';

/** The error of a request that was aborted, by unsubscribing or by the Android timeout. */
export const requestCancelled = 'Request was cancelled';

/** An axios error with a response, i.e. a non-2xx status. */
interface HttpResponseError {
  message: unknown;
  response: { status?: number; headers?: Record<string, unknown>; data?: unknown };
}

export const isHttpResponseError = (error: unknown): error is HttpResponseError =>
  isRecord(error) && 'message' in error && isRecord(error.response);

/**
 * True if the request was sent but got no response, so it may still have taken effect. Payments
 * rely on this to check the status instead of charging twice.
 */
export const isNetworkError = (error: unknown): boolean =>
  error === requestCancelled ||
  // axios sets `request` on an error only once the request has been sent.
  (isRecord(error) && error.isAxiosError === true && !error.response && !!error.request);

/** The `error` object of an error response's body, if any. */
export const serverErrorOf = (error: unknown): unknown => {
  const body = isHttpResponseError(error) ? error.response.data : undefined;
  return isRecord(body) ? body.error : undefined;
};

export const isServerFailure = (error: unknown): boolean =>
  isHttpResponseError(error) && Number(error.response.status) >= 500;

/**
 * Whether the server itself turned the request down, so that it certainly had no effect. A 5xx
 * without an error object may come from a proxy, after the request went through.
 */
export const isRefusal = (error: unknown): boolean => {
  if (isServerFailure(error)) return isLumtorNetworkError(serverErrorOf(error));
  return isHttpResponseError(error) && Number(error.response.status) >= 400;
};
