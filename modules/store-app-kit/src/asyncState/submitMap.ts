import type { Action } from '@reduxjs/toolkit';
import { filter, mergeMap, type Observable, type OperatorFunction } from 'rxjs';

/**
 * Sends what a form saves. Like `switchMap`, the latest submission decides what the form shows. But an
 * earlier request is not cancelled, since the server may have saved it: only its actions of the
 * form's own `slice` are dropped. Others still reach the store.
 */
export const submitMap =
  <Submission, Result extends Action>(
    slice: { name: string },
    send: (submission: Submission) => Observable<Result>,
  ): OperatorFunction<Submission, Result> =>
  (submission$) => {
    let latest: unknown;
    return submission$.pipe(
      mergeMap((submission) => {
        latest = submission;
        return send(submission).pipe(
          filter(({ type }) => submission === latest || !type.startsWith(`${slice.name}/`)),
        );
      }),
    );
  };
