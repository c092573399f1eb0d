import type { Action } from '@reduxjs/toolkit';
import {
  asapScheduler,
  defer,
  EMPTY,
  filter,
  type MonoTypeOperatorFunction,
  type Observable,
  observeOn,
  takeUntil,
  throwError,
} from 'rxjs';
import type { RootState } from '../../store';
import { isOver, isPaymentInFlight } from './CheckoutOverviewState';

export type State$ = Observable<RootState> & { value: RootState };

/** The actions of one type that the checkout's reducer accepted: those that changed its state. */
export const ofAccepted =
  <Match extends Action>(creator: { match(action: Action): action is Match }, state$: State$) =>
  (action$: Observable<Action>): Observable<Match> =>
    defer(() => {
      let previous = state$.value.checkoutOverview;
      return action$.pipe(
        filter((action): action is Match => {
          const hasChanged = previous !== state$.value.checkoutOverview;
          previous = state$.value.checkoutOverview;
          return hasChanged && creator.match(action);
        }),
      );
    });

/** Drops a request that charges nothing once the checkout is over, so it cannot touch the cache. */
export const untilOver =
  <Value>(state$: State$): MonoTypeOperatorFunction<Value> =>
  (request$) => {
    const over$ = state$.pipe(
      filter(({ checkoutOverview }) => isOver(checkoutOverview)),
      // The state arrives before its action. An action that the request's end causes must not overtake
      // that one, or `ofAccepted` would take it for the one that changed the state.
      observeOn(asapScheduler),
    );
    return defer(() =>
      isOver(state$.value.checkoutOverview) ? EMPTY : request$.pipe(takeUntil(over$)),
    );
  };

/**
 * For what changes the total or the payment method. A form can still be open when Pay is pressed, and
 * its change would reach the server before the payment does.
 */
export const unlessPaying =
  <Value>(state$: State$): MonoTypeOperatorFunction<Value> =>
  (request$) =>
    defer(() =>
      isPaymentInFlight(state$.value.checkoutOverview)
        ? throwError(() => 'A payment is in flight')
        : request$,
    );
