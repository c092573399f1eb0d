import type { Action } from '@reduxjs/toolkit';
import { combineEpics, mapResult } from 'lumtor-store-app-kit';
import { isHttpResponseError, isRecord, type UserRepository } from 'lumtor-store-core';
import { addressSpecificationFormSlice } from 'lumtor-store-profile';
import {
  catchError,
  concatMap,
  forkJoin,
  map,
  type Observable,
  of,
  switchMap,
  throwError,
  timeout,
} from 'rxjs';
import { type AppInput, AppInputState } from '../../launchProperties';
import { isAlcoholAgeVerificationError, isGone } from '../../paymentErrors';
import {
  setCheckout,
  setGenericCheckout,
  setPaymentProfile,
  setUser,
} from '../../shared/sharedSlice';
import type { AppEpic, Repositories } from '../../store';
import type { CheckoutRepositoryImpl } from '../repository/CheckoutRepositoryImpl';
import { CheckoutStatus, type GenericCheckoutConfig } from '../repository/checkoutSchemas';
import type { CheckoutEvent } from './CheckoutEvent';
import {
  openUpsellPage,
  providerPageOpened,
  setCheckoutEvent,
  startCheckout,
  startCheckoutFinished,
  startGenericCheckout,
  startGenericCheckoutFailure,
  startGenericCheckoutSuccess,
} from './checkoutOverviewSlice';
import { ofAccepted, untilOver } from './epicOperators';
import { handleGenericCheckoutSuccess, STATUS_TIMEOUT } from './genericCheckout';

const DEFAULT_UPSELL_CHECK_TIMEOUT = 1000;

const asString = (value: unknown) => (typeof value === 'string' ? value : '');

export const convertErrorToCheckoutEvent = (error: unknown): CheckoutEvent => ({
  type: 'checkoutError',
  data: isHttpResponseError(error)
    ? { error: asString(error.message), data: error.response.data }
    : { error: asString(error) },
});

/** Emits the upsell's action, or undefined. A failed or slow check never holds the checkout up. */
const getUpsellCheckStream = (input: AppInput, repository: CheckoutRepositoryImpl) =>
  input.state === AppInputState.CheckoutStart && input.performUpsellCheck
    ? repository
        .performUpsellCheck(input, input.upsellCheckTimeout ?? DEFAULT_UPSELL_CHECK_TIMEOUT)
        .pipe(
          map(({ payload, type }) => (type === 'ZML_ACTION' ? payload : undefined)),
          catchError(() => of(undefined)),
        )
    : of(undefined);

const getCheckoutStream = (
  input: AppInput,
  repository: CheckoutRepositoryImpl,
  ageKey?: string,
) => {
  // A resume that asked for the age has cancelled its order, so Yes always starts a new one.
  if (input.isAgeConfirmed) return repository.startCheckout({ ...input, resolveKey: ageKey });
  if (input.state === AppInputState.CheckoutStart) return repository.startCheckout(input);
  if (input.state === AppInputState.CheckoutResume) return repository.getCurrentCheckoutInfo();
  return throwError(() => new Error(`Unexpected checkout state ${input.state}`));
};

/** Whether a payment of the resumed order was begun in an earlier launch. */
const hasEarlierPayment = (input: AppInput, repository: CheckoutRepositoryImpl) =>
  input.state === AppInputState.CheckoutResume && !input.isAgeConfirmed
    ? repository.hasBegunPayment('cart')
    : of(false);

const getAddressSpecification = (addressId: string | undefined, repository: UserRepository) =>
  forkJoin({
    stored: addressId ? repository.getAddressSpecification(addressId) : of([]),
    enabledFields: repository.getAddressSpecificationEnabledFields(),
    showPrompt: addressId
      ? repository.getAddressSpecificationMetadata(addressId).pipe(
          map(({ showPrompt = false }) => showPrompt),
          catchError(() => of(false)),
        )
      : of(false),
  });

const loadCartCheckout = (
  input: AppInput,
  { checkoutRepository, paymentProfileRepository, userRepository }: Repositories,
  ageKey?: string,
) => {
  const { actions } = addressSpecificationFormSlice;
  return userRepository.getUser().pipe(
    concatMap((user) =>
      forkJoin({
        user: of(user),
        checkout: getCheckoutStream(input, checkoutRepository, ageKey),
        isPaymentOpen: hasEarlierPayment(input, checkoutRepository),
        profile: paymentProfileRepository.getPaymentProfile(),
        specification: getAddressSpecification(user.address?.id, userRepository),
      }),
    ),
    mapResult(
      ({ checkout, isPaymentOpen, profile, specification, user }) => [
        startCheckoutFinished(undefined),
        ...(isPaymentOpen ? [providerPageOpened()] : []),
        setCheckout(checkout),
        setPaymentProfile(profile),
        setUser(user),
        actions.fetchAddressSpecificationSuccess(specification.stored[0]),
        actions.setAddressSpecificationEnabledFields(specification.enabledFields),
        actions.setShowOnCheckout(specification.showPrompt),
      ],
      ({ serverError }, error) =>
        isAlcoholAgeVerificationError(serverError)
          ? startCheckoutFinished(serverError.details.resolve_key)
          : setCheckoutEvent(convertErrorToCheckoutEvent(error)),
    ),
  );
};

export const checkoutStartEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(startCheckout, state$),
    switchMap(({ payload: input }) => {
      const ageKey = state$.value.checkoutOverview.alcoholAgeVerificationResolveKey;
      return getUpsellCheckStream(input, repositoryProvider.checkoutRepository).pipe(
        concatMap((upsell) =>
          upsell ? of(openUpsellPage(upsell)) : loadCartCheckout(input, repositoryProvider, ageKey),
        ),
        untilOver(state$),
      );
    }),
  );

export const handleGenericCheckoutStart = (
  config: GenericCheckoutConfig,
  { checkoutRepository, paymentProfileRepository, userRepository }: Repositories,
): Observable<Action> =>
  forkJoin([
    checkoutRepository.startGenericCheckout(config),
    checkoutRepository.hasBegunPayment('generic', config),
    paymentProfileRepository.getPaymentProfile(),
    userRepository.getUser(),
  ]).pipe(
    concatMap(([data, isPaymentOpen, profile, user]) => {
      if (data.checkoutStatus === CheckoutStatus.Finished) {
        return handleGenericCheckoutSuccess(config, checkoutRepository);
      }
      if (data.checkoutStatus !== CheckoutStatus.Ongoing) return [startGenericCheckoutFailure()];
      return [
        startGenericCheckoutSuccess(),
        ...(isPaymentOpen ? [providerPageOpened()] : []),
        setGenericCheckout(data),
        setPaymentProfile(profile),
        setUser(user),
      ];
    }),
    catchError(() => of(startGenericCheckoutFailure())),
  );

/** The order of the keys does not matter: native code need not keep it. */
const toComparable = ({ consumer, consumerData }: GenericCheckoutConfig) =>
  JSON.stringify([consumer, consumerData], (_key, field) =>
    isRecord(field) ? Object.fromEntries(Object.entries(field).sort()) : field,
  );

/** The tips for the same driver that may be paid. Errors unless all of them can be read. */
const readEarlierTips = (config: GenericCheckoutConfig, repository: CheckoutRepositoryImpl) =>
  repository.retrieveBegunGenericCheckouts().pipe(
    map((begun) => begun.filter((earlier) => toComparable(earlier) === toComparable(config))),
    map((earlier) =>
      earlier.map((tip) =>
        repository.getGenericCheckoutData(tip).pipe(
          timeout(STATUS_TIMEOUT),
          catchError((error) => (isGone(error) ? of(undefined) : throwError(() => error))),
        ),
      ),
    ),
    concatMap((reads) => (reads.length > 0 ? forkJoin(reads) : of([]))),
  );

/**
 * The customer has not heard that a tip was paid if the response was lost or the app was killed, and
 * sends it again, which makes a new one. Then the earlier tip is reported, or opened instead.
 */
const startOrRepeat = (
  config: GenericCheckoutConfig,
  repositories: Repositories,
): Observable<Action> => {
  const repository = repositories.checkoutRepository;
  return readEarlierTips(config, repository).pipe(
    concatMap((earlier) => {
      const paid = earlier.find((tip) => tip?.checkoutStatus === CheckoutStatus.Finished);
      if (paid) return handleGenericCheckoutSuccess(paid.config, repository);
      const ongoing = earlier.filter((tip) => tip?.checkoutStatus === CheckoutStatus.Ongoing);
      if (ongoing.length === 0) return handleGenericCheckoutStart(config, repositories);
      // They may still be charged. The status is checked again at Pay.
      return repository.getGenericCheckoutData(config).pipe(
        map(({ amountInCents }) => ongoing.find((tip) => tip?.amountInCents === amountInCents)),
        concatMap((same) => handleGenericCheckoutStart(same?.config ?? config, repositories)),
      );
    }),
    // Nobody knows whether an earlier tip is paid. The next launch reads it again.
    catchError(() => of(startGenericCheckoutFailure())),
  );
};

export const genericCheckoutStartEpic: AppEpic = (action$, state$, { repositoryProvider }) =>
  action$.pipe(
    ofAccepted(startGenericCheckout, state$),
    map(() => state$.value.checkoutOverview.genericCheckoutConfig),
    switchMap((config) =>
      config
        ? startOrRepeat(config, repositoryProvider).pipe(untilOver(state$))
        : of(startGenericCheckoutFailure()),
    ),
  );

export const startEpics = combineEpics(checkoutStartEpic, genericCheckoutStartEpic);
