import type { Action } from '@reduxjs/toolkit';
import { combineEpics, mapResult, toFailure } from 'lumtor-store-app-kit';
import { isPrePaymentMethod } from 'lumtor-store-core';
import {
  catchError,
  combineLatest,
  concat,
  concatMap,
  EMPTY,
  endWith,
  forkJoin,
  map,
  mergeMap,
  type Observable,
  of,
  throwError,
  timeout,
} from 'rxjs';
import { type CheckoutMode, getCheckoutMode } from '../../launchProperties';
import { isPaymentRequestDeniedError, PaymentRequestDeniedErrorType } from '../../paymentErrors';
import type { PaymentProfile } from '../../paymentProfile/PaymentProfile';
import { selectPreferredPaymentOption } from '../../paymentProfile/paymentProfileSelectors';
import {
  type SharedState,
  setCheckout,
  setGenericCheckout,
  setIsOrderChanging,
  setPaymentProfile,
  setUser,
} from '../../shared/sharedSlice';
import type { AppDependencies, AppEpic, Repositories, RootState } from '../../store';
import { waitForForeground } from '../../waitForForeground';
import {
  type CheckoutRepositoryImpl,
  PaymentInitiationErrorType,
} from '../repository/CheckoutRepositoryImpl';
import {
  type CheckoutInfo,
  CheckoutStatus,
  type PaymentInitiationResponse,
} from '../repository/checkoutSchemas';
import { PaymentCompletionErrorType } from '../repository/paymentCompletion';
import { performanceDirectDebitSubject, performancePrepaymentSubject } from './CheckoutEvent';
import { canPayAfterStatusCheck, MissingValueError } from './CheckoutOverviewState';
import {
  completePayment,
  completePaymentFailure,
  completePaymentSuccess,
  confirmOrderCheckout,
  confirmOrderCheckoutFailure,
  dismissCheckout,
  initiatePayment,
  initiatePaymentFailure,
  initiatePaymentSuccess,
  retrieveCheckoutStatus,
  retrieveCheckoutStatusError,
  retrieveCheckoutStatusSuccess,
  setApplePayData,
  setCheckoutEvent,
  setPaymentRedirectionURL,
  showConnectionDialog,
  startGenericCheckoutFailure,
} from './checkoutOverviewSlice';
import {
  selectCheckoutData,
  selectGenericCheckoutData,
  selectIsOrderChanging,
} from './checkoutSelectors';
import { ofAccepted, type State$, untilOver } from './epicOperators';
import {
  findPaidCheckout,
  handleGenericCheckoutSuccess,
  requireConfig,
  rereadGenericCheckout,
} from './genericCheckout';
import { payEpic } from './payEpic';
import { handleGenericCheckoutStart } from './startEpics';

/** The sheet cannot be closed meanwhile. */
const CONFIRMATION_TIMEOUT = 10_000;

// The reducer accepts one step at a time, so these epics use `mergeMap`: none may abort a request.

/** Opens no dialog. */
const refuseToPay = (missingValues: MissingValueError[] = []) =>
  initiatePaymentFailure({ missingValues });

/** Opens a provider's page or Apple Pay's sheet, once the customer is there to see it. */
const handOff = (
  open$: Observable<Action>,
  dependencies: AppDependencies,
  state$: State$,
): Observable<Action> =>
  waitForForeground(dependencies).pipe(
    concatMap((canOpen) => (canOpen ? open$ : of(refuseToPay()))),
    untilOver(state$),
  );

const followInitiation = (
  { action }: PaymentInitiationResponse,
  checkoutMode: CheckoutMode,
  dependencies: AppDependencies,
  state$: State$,
): Observable<Action> => {
  const repository = dependencies.repositoryProvider.checkoutRepository;
  switch (action?.type) {
    case 'APPLE_PAY':
      return handOff(of(setApplePayData(action.applePayData)), dependencies, state$);
    case 'PAYPAL_RECURRING':
      return of(completePayment({ checkoutMode, paymentCompletion: { type: 'paypal' } }));
    case 'REDIRECT':
      return handOff(
        repository
          .expectReturnFromProvider(checkoutMode)
          .pipe(map(() => setPaymentRedirectionURL(action.redirectUrl))),
        dependencies,
        state$,
      );
    default:
      if (checkoutMode === 'cart') return of(initiatePaymentSuccess(), confirmOrderCheckout());
      return rereadGenericCheckout(repository).pipe(
        // The server accepted the payment, so any failure from here on leaves it in doubt.
        catchError(() => throwError(() => PaymentInitiationErrorType.NetworkError)),
        concatMap(({ checkoutStatus, config }) =>
          checkoutStatus === CheckoutStatus.Finished
            ? handleGenericCheckoutSuccess(config, repository)
            : of(initiatePaymentFailure(PaymentInitiationErrorType.UnfinishedCheckout)),
        ),
        // Without a root, nobody hears of a success. The cache lets the next launch report it.
        untilOver(state$),
      );
  }
};

const handleInitiationError = (
  error: unknown,
  { repositoryProvider, toastProvider, translationProvider }: AppDependencies,
): Observable<Action> => {
  if (error === PaymentInitiationErrorType.NetworkError) return of(initiatePaymentFailure(error));
  const { serverError } = toFailure(error);
  if (!isPaymentRequestDeniedError(serverError)) return of(initiatePaymentFailure(serverError));

  if (serverError.details.type === PaymentRequestDeniedErrorType.InvalidCVC) {
    toastProvider.show(
      translationProvider.translate(
        'Checkout.ExtendedCheckout.PaymentMethodCard.InvalidCVCErrorMessage.COPY',
      ),
    );
  }
  // A denial can change the stored options, for example by removing an expired card.
  repositoryProvider.paymentProfileRepository.changes.expire();
  return repositoryProvider.paymentProfileRepository.getPaymentProfile().pipe(
    map((profile) => setPaymentProfile(profile)),
    catchError(() => EMPTY),
    endWith(initiatePaymentFailure(serverError)),
  );
};

const orderChangeEpic: AppEpic = (_action$, _state$, { repositoryProvider }) =>
  combineLatest([
    repositoryProvider.checkoutRepository.changes.isChanging$,
    repositoryProvider.paymentProfileRepository.changes.isChanging$,
  ]).pipe(map((changing) => setIsOrderChanging(changing.includes(true))));

/**
 * After a change whose response was lost, only the server knows the total and the method that it
 * would charge. Then `payment$` starts only if the server confirms what the sheet shows.
 */
const payAsShown = (
  { checkout: order, paymentProfile: profile }: SharedState,
  payment$: Observable<Action>,
  { checkoutRepository, paymentProfileRepository }: Repositories,
): Observable<Action> => {
  const isOrderLatest = !order || checkoutRepository.changes.isLatest(order);
  const isProfileLatest = paymentProfileRepository.changes.isLatest(profile);
  if (isOrderLatest && isProfileLatest) return payment$;

  const confirm = (latest: { order?: CheckoutInfo; profile?: PaymentProfile }) => {
    const hasMethodChanged =
      latest.profile?.preferredPaymentOptionId !== profile?.preferredPaymentOptionId;
    const isAsShown = !hasMethodChanged && latest.order?.totalPrice === order?.totalPrice;
    return concat(
      latest.order ? of(setCheckout(latest.order)) : EMPTY,
      latest.profile ? of(setPaymentProfile(latest.profile)) : EMPTY,
      // A changed method shakes its row, as a missing one does.
      isAsShown
        ? payment$
        : of(refuseToPay(hasMethodChanged ? [MissingValueError.PaymentMethod] : [])),
    );
  };

  return forkJoin({
    order: isOrderLatest ? of(order) : checkoutRepository.readCheckoutInfo(order.orderId),
    profile: isProfileLatest ? of(profile) : paymentProfileRepository.getPaymentProfile(),
  }).pipe(
    timeout(CONFIRMATION_TIMEOUT),
    catchError(() => of(undefined)),
    concatMap((latest) => (latest ? confirm(latest) : of(refuseToPay(), showConnectionDialog()))),
  );
};

export const paymentInitiationEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    ofAccepted(initiatePayment, state$),
    mergeMap(({ payload: mode }) => {
      if (selectIsOrderChanging(state$.value)) return of(refuseToPay());
      const { analyticsHelper, repositoryProvider } = dependencies;
      const repository = repositoryProvider.checkoutRepository;
      const cart = mode === 'cart' ? selectCheckoutData(state$.value) : undefined;
      const generic = mode === 'generic' ? selectGenericCheckoutData(state$.value) : undefined;
      if (!cart && !generic) return of(initiatePaymentFailure('Missing checkout data'));

      const option = selectPreferredPaymentOption(state$.value);
      const missingValues = [
        ...(option ? [] : [MissingValueError.PaymentMethod]),
        ...(cart && !cart.fullName ? [MissingValueError.Name] : []),
      ];
      if (!option || missingValues.length > 0) return of(refuseToPay(missingValues));

      const isPrepayment = isPrePaymentMethod(option);
      const subject = isPrepayment ? performancePrepaymentSubject : performanceDirectDebitSubject;
      analyticsHelper.startPerformanceTracking(subject);

      const response$ = generic
        ? repository.initiateGenericPayment(generic)
        : repository.initiatePayment();
      const payment$ = response$.pipe(
        concatMap((response) => {
          if (isPrepayment) analyticsHelper.finishPerformanceTracking(subject);
          return followInitiation(response, mode, dependencies, state$);
        }),
        catchError((error) => {
          analyticsHelper.resetPerformanceTracking(subject);
          return handleInitiationError(error, dependencies);
        }),
      );
      return payAsShown(state$.value.shared, payment$, repositoryProvider);
    }),
  );

export const orderCheckoutConfirmationEpic: AppEpic = (
  action$,
  state$,
  { firebaseAnalyticsHelper, repositoryProvider: { checkoutRepository } },
) =>
  action$.pipe(
    ofAccepted(confirmOrderCheckout, state$),
    mergeMap(() => {
      const checkout = selectCheckoutData(state$.value);
      return checkoutRepository.getCurrentCheckoutStateData().pipe(
        concatMap(({ orderId, transactionId }) =>
          // Another order in the cache belongs to a later launch.
          checkout && orderId === checkout.orderId && transactionId
            ? checkoutRepository.confirmOrderCheckout(orderId).pipe(
                map(({ analytics, deliverySlot = checkout.deliverySlot }) => ({
                  analytics,
                  data: { deliverySlot, orderId, transactionId },
                })),
              )
            : throwError(() => 'The order to confirm is not cached'),
        ),
        mapResult(
          ({ analytics, data }) => {
            if (analytics?.firebaseAnalytics) {
              firebaseAnalyticsHelper.logFirebaseEvent(analytics.firebaseAnalytics);
            }
            return setCheckoutEvent({ type: 'checkoutSuccess', data });
          },
          () => confirmOrderCheckoutFailure(),
        ),
      );
    }),
  );

export const paymentCompletionEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(completePayment, state$),
    mergeMap(({ payload }): Observable<Action> => {
      const repository = repositoryProvider.checkoutRepository;
      const fail = (type: PaymentCompletionErrorType) =>
        of(completePaymentFailure({ completePaymentType: payload.paymentCompletion.type, type }));

      if (payload.checkoutMode === 'cart') {
        return repository.completePayment(payload).pipe(
          concatMap(({ currentOrderDetails: data, orderStatus }) =>
            orderStatus.checkoutStatus === CheckoutStatus.Finished
              ? [completePaymentSuccess(), setCheckoutEvent({ type: 'checkoutSuccess', data })]
              : fail(PaymentCompletionErrorType.Generic),
          ),
          catchError(fail),
        );
      }

      return rereadGenericCheckout(repository).pipe(
        untilOver(state$),
        concatMap((data) =>
          repository.completeGenericPayment(data, payload).pipe(
            map(() => data.config),
            catchError(() => findPaidCheckout(repository)),
            concatMap((paid) =>
              paid
                ? handleGenericCheckoutSuccess(paid, repository).pipe(
                    concatMap((success) => [completePaymentSuccess(), success]),
                    // A second tap on the return link starts another launch, which reports the payment.
                    untilOver(state$),
                  )
                : fail(PaymentCompletionErrorType.Generic),
            ),
          ),
        ),
        catchError(() => of(retrieveCheckoutStatusError())),
      );
    }),
  );

const checkCartStatus = (
  orderId: string | undefined,
  canPayAgain: boolean,
  repository: CheckoutRepositoryImpl,
) => {
  if (orderId === undefined) return of(retrieveCheckoutStatusError());
  return repository.getCheckoutStatus(orderId).pipe(
    concatMap((status): Action[] => {
      const success = retrieveCheckoutStatusSuccess(status);
      const { Failed, Ongoing } = CheckoutStatus;
      if (canPayAgain && (status === Failed || status === Ongoing)) {
        return [success, initiatePayment('cart')];
      }
      return status === Failed ? [success] : [success, dismissCheckout(status)];
    }),
  );
};

const checkGenericStatus = (canPayAgain: boolean, repositories: Repositories) => {
  const { checkoutRepository: repository, userRepository } = repositories;
  return forkJoin([requireConfig(repository), repository.retrieveGenericPaymentId()]).pipe(
    concatMap(([config, paymentId]) => {
      if (!paymentId && !canPayAgain) return handleGenericCheckoutStart(config, repositories);
      return forkJoin([repository.getGenericCheckoutData(config), userRepository.getUser()]).pipe(
        concatMap(([data, user]) =>
          data.checkoutStatus === CheckoutStatus.Finished
            ? handleGenericCheckoutSuccess(config, repository)
            : [
                setGenericCheckout(data),
                setUser(user),
                retrieveCheckoutStatusSuccess(data.checkoutStatus),
                canPayAgain && data.checkoutStatus === CheckoutStatus.Ongoing
                  ? initiatePayment('generic')
                  : startGenericCheckoutFailure(),
              ],
        ),
      );
    }),
  );
};

export const checkoutStatusRetrievalEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(retrieveCheckoutStatus, state$),
    mergeMap(({ payload: appInput }) => {
      const { checkout, genericCheckout, paymentProfile } = state$.value.shared;
      const isAsPressed = ({ shared }: RootState) =>
        shared.checkout === checkout &&
        shared.genericCheckout?.amountInCents === genericCheckout?.amountInCents &&
        shared.paymentProfile === paymentProfile;
      const orderId = selectCheckoutData(state$.value)?.orderId;
      const canPayAgain = canPayAfterStatusCheck(state$.value.checkoutOverview);
      const result$: Observable<Action> =
        getCheckoutMode(appInput) === 'cart'
          ? checkCartStatus(orderId, canPayAgain, repositoryProvider.checkoutRepository)
          : checkGenericStatus(canPayAgain, repositoryProvider);
      return result$.pipe(
        // A form that opened just before the press can have changed the total or the method.
        map((action) =>
          initiatePayment.match(action) && !isAsPressed(state$.value) ? refuseToPay() : action,
        ),
        catchError(() => of(retrieveCheckoutStatusError())),
        untilOver(state$),
      );
    }),
  );

export const paymentEpics = combineEpics(
  payEpic,
  orderChangeEpic,
  paymentInitiationEpic,
  orderCheckoutConfirmationEpic,
  paymentCompletionEpic,
  checkoutStatusRetrievalEpic,
);
