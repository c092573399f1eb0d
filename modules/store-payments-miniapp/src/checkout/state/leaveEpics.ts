import { combineEpics } from 'lumtor-store-app-kit';
import { catchError, concatMap, delay, exhaustMap, filter, map, of } from 'rxjs';
import type { AppEpic } from '../../store';
import { CheckoutStatus } from '../repository/checkoutSchemas';
import type { CheckoutEvent } from './CheckoutEvent';
import { canCancel } from './CheckoutOverviewState';
import {
  cancelCheckout,
  closeCheckout,
  dismissCheckout,
  dismissGenericCheckout,
  leaveUnlessRelaunched,
  retrieveCheckoutStatusSuccess,
  setCheckoutEvent,
  startGenericCheckoutFailure,
} from './checkoutOverviewSlice';
import { selectCheckoutData, selectGenericCheckoutData } from './checkoutSelectors';
import { ofAccepted } from './epicOperators';
import { handleGenericCheckoutSuccess } from './startEpics';

const dismiss = () => setCheckoutEvent({ type: 'dismiss' });

/** The only source of `cancelCheckout`: the customer's own close, with no payment in doubt. */
const checkoutCloseEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(closeCheckout.match),
    map(({ payload: mode }) => {
      if (mode === 'generic') return dismissGenericCheckout(undefined);
      return canCancel(state$.value.checkoutOverview)
        ? cancelCheckout()
        : dismissCheckout(undefined);
    }),
  );

export const checkoutCancellationEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(cancelCheckout, state$),
    exhaustMap(() =>
      repositoryProvider.checkoutRepository.cancelCurrentCheckout().pipe(
        catchError(() => of(undefined)),
        map(dismiss),
      ),
    ),
  );

export const checkoutDismissalEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(dismissCheckout, state$),
    exhaustMap(({ payload: status }) => {
      const checkout = selectCheckoutData(state$.value);
      if (!checkout) return of(dismiss());
      const { deliverySlot, orderId } = checkout;
      const { isInitiationInDoubt } = state$.value.checkoutOverview;

      return repositoryProvider.checkoutRepository.retrieveTransactionId().pipe(
        catchError(() => of(undefined)),
        map((cachedId): CheckoutEvent => {
          if (!status && !cachedId) return { type: 'dismiss' };
          // A lost initiation cached nothing, so the id would be that of an earlier attempt.
          const transactionId = isInitiationInDoubt ? undefined : cachedId;
          const data = { deliverySlot, orderId, ...(transactionId && { transactionId }) };
          if (status === CheckoutStatus.Finished) return { type: 'checkoutSuccess', data };
          const checkoutStatus = status ?? CheckoutStatus.Unknown;
          return { type: 'checkoutDismiss', data: { ...data, checkoutStatus } };
        }),
        map((event) => setCheckoutEvent(event)),
      );
    }),
  );

/** How long the host may take to launch a payment's completion after the browser has closed. */
const RELAUNCH_TIMEOUT = 1000;

/**
 * Android stops a root asynchronously. The one that opened the provider's page can still be there
 * when the next one completes the payment, which the host would remove on this event.
 */
const browserDismissalEpic: AppEpic = (action$, state$, { isLatestLaunch }) =>
  action$.pipe(
    ofAccepted(leaveUnlessRelaunched, state$),
    delay(RELAUNCH_TIMEOUT),
    filter(isLatestLaunch),
    map(dismiss),
  );

export const genericCheckoutDismissalEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(dismissGenericCheckout, state$),
    exhaustMap(({ payload: status }) => {
      const repository = repositoryProvider.checkoutRepository;
      const clearAndDismiss$ = repository.resetCachedGenericCheckoutInfo().pipe(map(dismiss));
      if (status !== CheckoutStatus.Finished) {
        // Without loaded data the cache may hold a payment that a later launch can still complete.
        return selectGenericCheckoutData(state$.value) ? clearAndDismiss$ : of(dismiss());
      }

      return repository.retrieveCheckoutConfig().pipe(
        concatMap((config) =>
          config
            ? repository
                .getGenericCheckoutData(config)
                .pipe(
                  concatMap(({ checkoutStatus }) =>
                    checkoutStatus === CheckoutStatus.Finished
                      ? handleGenericCheckoutSuccess(config, repository)
                      : [
                          retrieveCheckoutStatusSuccess(checkoutStatus),
                          startGenericCheckoutFailure(),
                        ],
                  ),
                )
            : clearAndDismiss$,
        ),
        catchError(() => clearAndDismiss$),
      );
    }),
  );

export const leaveEpics = combineEpics(
  checkoutCloseEpic,
  checkoutCancellationEpic,
  checkoutDismissalEpic,
  browserDismissalEpic,
  genericCheckoutDismissalEpic,
);
