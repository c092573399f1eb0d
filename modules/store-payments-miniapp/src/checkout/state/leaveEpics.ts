import { combineEpics } from 'lumtor-store-app-kit';
import { catchError, concatMap, delay, exhaustMap, filter, map, of, tap } from 'rxjs';
import type { AppDependencies, AppEpic } from '../../store';
import { RELAUNCH_TIMEOUT } from '../../waitForForeground';
import { CheckoutStatus } from '../repository/checkoutSchemas';
import type { CheckoutEvent } from './CheckoutEvent';
import { canCancel, needsStatusCheck } from './CheckoutOverviewState';
import {
  cancelCheckout,
  closeCheckout,
  dismissCheckout,
  dismissGenericCheckout,
  leaveUnlessRelaunched,
  setCheckoutEvent,
} from './checkoutOverviewSlice';
import { selectCheckoutData } from './checkoutSelectors';
import { readCoveredCheckout } from './coveredCheckout';
import { ofAccepted, type State$ } from './epicOperators';
import { findPaidCheckout, handleGenericCheckoutSuccess } from './genericCheckout';

const dismiss = () => setCheckoutEvent({ type: 'dismiss' });

/** The only source of `cancelCheckout`: the customer's own close, with no payment in doubt. */
const checkoutCloseEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(closeCheckout.match),
    map(({ payload: mode }) => {
      if (mode === 'generic') return dismissGenericCheckout();
      return canCancel(state$.value.checkoutOverview)
        ? cancelCheckout()
        : dismissCheckout(undefined);
    }),
  );

export const checkoutCancellationEpic: AppEpic = (
  action$,
  state$,
  { isLatestLaunch, repositoryProvider: { checkoutRepository } },
) =>
  action$.pipe(
    ofAccepted(cancelCheckout, state$),
    exhaustMap(() => {
      const orderId = selectCheckoutData(state$.value)?.orderId;
      const order$ = isLatestLaunch()
        ? of('unpaid')
        : readCoveredCheckout('cart', orderId, checkoutRepository);
      return order$.pipe(
        concatMap((order) =>
          order === 'unpaid' ? checkoutRepository.cancelCurrentCheckout() : of(undefined),
        ),
        catchError(() => of(undefined)),
        map(dismiss),
      );
    }),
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

/** The customer waits for it. What is found out too late is reported when the tip is sent again. */
const LEAVE_TIMEOUT = 2000;

/** Keeps the cache if a payment has begun: the provider's page may still be open. */
const leaveGenericCheckout = (
  state$: State$,
  { isLatestLaunch, repositoryProvider }: AppDependencies,
) => {
  const repository = repositoryProvider.checkoutRepository;
  const { checkoutOverview, shared } = state$.value;
  // The cache can be another tip's: one was opened above, or this one could not be started.
  const ownConfig = shared.genericCheckout?.config ?? checkoutOverview.genericCheckoutConfig;
  return repository.hasBegunPayment('generic', ownConfig).pipe(
    concatMap((hasBegun) =>
      hasBegun || needsStatusCheck(checkoutOverview)
        ? findPaidCheckout(repository, LEAVE_TIMEOUT, ownConfig)
        : repository.resetCachedGenericCheckoutInfo(ownConfig),
    ),
    catchError(() => of(undefined)),
    // Meanwhile the return link may have started the next launch.
    filter(isLatestLaunch),
    // Without a root, nobody hears of a success. The cache lets the next launch report it.
    filter(() => !state$.value.checkoutOverview.isScreenUnmounted),
    concatMap((paid) => (paid ? handleGenericCheckoutSuccess(paid, repository) : of(dismiss()))),
  );
};

/**
 * Android stops a root asynchronously. The one that opened the provider's page can still be there
 * when the next one completes the payment, which the host would remove on this event.
 */
const browserDismissalEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    ofAccepted(leaveUnlessRelaunched, state$),
    delay(RELAUNCH_TIMEOUT),
    filter(dependencies.isLatestLaunch),
    concatMap(({ payload: mode }) =>
      mode === 'cart' ? of(dismiss()) : leaveGenericCheckout(state$, dependencies),
    ),
  );

export const genericCheckoutDismissalEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    ofAccepted(dismissGenericCheckout, state$),
    tap(dependencies.resumeLaunch),
    exhaustMap(() => leaveGenericCheckout(state$, dependencies)),
  );

export const leaveEpics = combineEpics(
  checkoutCloseEpic,
  checkoutCancellationEpic,
  checkoutDismissalEpic,
  browserDismissalEpic,
  genericCheckoutDismissalEpic,
);
