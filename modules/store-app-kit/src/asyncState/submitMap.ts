import type { Action } from '@reduxjs/toolkit';
import {
  EMPTY,
  filter,
  ignoreElements,
  merge,
  mergeMap,
  type Observable,
  type OperatorFunction,
  tap,
} from 'rxjs';

/**
 * Sends what a form saves. Like `switchMap`, the latest submission decides what the form shows. But an
 * earlier request is not cancelled, since the server may have saved it: only its actions of the
 * form's own `slice` are dropped. Others still reach the store.
 *
 * `useSubmit` hides the late outcome of a form that was left. If the slice also holds messages that
 * the form reads directly, pass its resets as `left$`, which drops them too.
 */
export const submitMap =
  <Submission, Result extends Action>(
    slice: { name: string },
    send: (submission: Submission) => Observable<Result>,
    left$: Observable<unknown> = EMPTY,
  ): OperatorFunction<Submission, Result> =>
  (submission$) => {
    let latest: number | undefined;
    const forget$ = left$.pipe(
      tap(() => {
        latest = undefined;
      }),
      ignoreElements(),
    );
    const result$ = submission$.pipe(
      mergeMap((submission, index) => {
        latest = index;
        return send(submission).pipe(
          filter(({ type }) => index === latest || !type.startsWith(`${slice.name}/`)),
        );
      }),
    );
    return merge(forget$, result$);
  };
