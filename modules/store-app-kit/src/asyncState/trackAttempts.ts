import type { Action } from '@reduxjs/toolkit';
import { isRefusal, isServerFailure } from 'lumtor-store-core';
import type { OperatorFunction } from 'rxjs';
import { type Actions, type Failure, mapResult } from './mapResult';

export interface AttemptFailure extends Failure {
  /**
   * True if the server refused the request after an attempt without a response. That attempt may have
   * succeeded, and be the reason for the refusal.
   */
  mayHaveSucceeded: boolean;
}

/**
 * For requests that the server accepts only once, such as a verification code or the link in an
 * e-mail. Returns a `mapResult` that remembers the attempts without a response. Call it once per epic:
 *
 *     const mapAttempt = trackAttempts();
 *     …
 *     verify(code).pipe(mapAttempt(code, onSuccess, ({ mayHaveSucceeded }) => …))
 *
 * `subject` is what can be used only once.
 */
export const trackAttempts = () => {
  const unanswered = new Set<string>();

  return <Value>(
    subject: string,
    onSuccess: (value: Value) => Actions,
    onFailure: (failure: AttemptFailure, error: unknown) => Actions,
  ): OperatorFunction<Value, Action> =>
    mapResult(
      (value) => {
        unanswered.delete(subject);
        return onSuccess(value);
      },
      (failure, error) => {
        if (!isRefusal(error)) unanswered.add(subject);
        const mayHaveSucceeded =
          isRefusal(error) && !isServerFailure(error) && unanswered.delete(subject);
        return onFailure({ ...failure, mayHaveSucceeded }, error);
      },
    );
};
