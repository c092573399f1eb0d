import type { Action } from '@reduxjs/toolkit';
import {
  ErrorStateKind,
  isHttpResponseError,
  isLumtorNetworkError,
  isNetworkError,
  isServerFailure,
  LumtorError,
  type LumtorNetworkError,
  localizedMessageOfError,
  reportError,
  serverErrorOf,
} from 'lumtor-store-core';
import { isVaultError } from 'lumtor-store-platform';
import { catchError, map, mergeMap, type OperatorFunction, of } from 'rxjs';

/**
 * The payload of a failure action. Unlike an axios error it holds no request, so no token or
 * password ends up in the store.
 */
export interface Failure {
  /** The server's localized message, or a fallback. */
  message: string;
  kind: ErrorStateKind;
  /**
   * Why the server refused the request, for predicates such as `isInvalidDataError`. Undefined if it
   * did not: a lost connection or a failing server (5xx) says nothing about what was sent.
   */
  serverError?: LumtorNetworkError;
}

export const toFailure = (error: unknown, fallbackMessage?: string): Failure => {
  // An axios error has a `code` and a `message` too, and must not pass for the server's error.
  const serverError =
    isHttpResponseError(error) || isNetworkError(error) ? serverErrorOf(error) : error;
  return {
    message:
      localizedMessageOfError(serverError) ?? fallbackMessage ?? LumtorError.generic.getMessage(),
    kind: isNetworkError(error) ? ErrorStateKind.Network : ErrorStateKind.Default,
    serverError:
      isLumtorNetworkError(serverError) && !isServerFailure(error) ? serverError : undefined,
  };
};

const isUnexpected = (error: unknown) =>
  error instanceof Error &&
  !isHttpResponseError(error) &&
  !isNetworkError(error) &&
  !isVaultError(error);

export type Actions = Action | readonly Action[];

/**
 * Maps a request's response or error to actions. Use it on the inner stream, so that the epic
 * survives a failed request. Errors other than failed requests are also reported to monitoring.
 */
export const mapResult =
  <Value>(
    onSuccess: (value: Value) => Actions,
    onFailure: (failure: Failure, error: unknown) => Actions,
  ): OperatorFunction<Value, Action> =>
  (request$) =>
    request$.pipe(
      // The callbacks run after `catchError`: a bug in `onSuccess` must not look like a failed request.
      map((value) => () => onSuccess(value)),
      catchError((error: unknown) => {
        if (isUnexpected(error)) reportError(error);
        return of(() => onFailure(toFailure(error), error));
      }),
      mergeMap((createActions) => [createActions()].flat()),
    );
