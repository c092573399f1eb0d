import type { Action } from '@reduxjs/toolkit';
import type { Failure } from 'lumtor-store-app-kit';
import { catchError, forkJoin, map, type Observable, of } from 'rxjs';
import type { Dependencies } from '../store';

/** A failure handler for `mapResult` that also shows the message as a toast. */
export const withErrorToast =
  ({ toastProvider }: Dependencies, createAction: (message: string) => Action) =>
  ({ message }: Failure) => {
    toastProvider.show(message);
    return createAction(message);
  };

/** Sends both at once and waits for both. Only the feedback decides on success. */
export const withRating = <Receipt>(rating$: Observable<unknown>, feedback$: Observable<Receipt>) =>
  forkJoin([rating$.pipe(catchError(() => of(undefined))), feedback$]).pipe(
    map(([, receipt]) => receipt),
  );
