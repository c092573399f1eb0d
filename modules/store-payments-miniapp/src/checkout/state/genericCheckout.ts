import type { Action } from '@reduxjs/toolkit';
import { concatMap, map, type Observable, timeout } from 'rxjs';
import type { CheckoutRepositoryImpl } from '../repository/CheckoutRepositoryImpl';
import { CheckoutStatus, type GenericCheckoutConfig } from '../repository/checkoutSchemas';
import { setCheckoutEvent } from './checkoutOverviewSlice';

const STATUS_TIMEOUT = 10_000;

/** Errors if no generic checkout is cached. */
export const requireConfig = (
  repository: CheckoutRepositoryImpl,
): Observable<GenericCheckoutConfig> =>
  repository.retrieveCheckoutConfig().pipe(
    map((config) => {
      if (!config) throw new Error('No generic checkout is cached');
      return config;
    }),
  );

export const rereadGenericCheckout = (repository: CheckoutRepositoryImpl) =>
  requireConfig(repository).pipe(
    concatMap((config) =>
      repository.getGenericCheckoutData(config).pipe(map((data) => ({ config, data }))),
    ),
  );

/**
 * For a payment that may have been made although the app did not hear of it. After an order the host
 * asks for its status; after a generic checkout nobody does, and the customer would pay another one.
 */
export const isGenericCheckoutPaid = (
  config: GenericCheckoutConfig,
  repository: CheckoutRepositoryImpl,
): Observable<boolean> =>
  repository.getGenericCheckoutData(config).pipe(
    timeout(STATUS_TIMEOUT),
    map(({ checkoutStatus }) => checkoutStatus === CheckoutStatus.Finished),
  );

/** The cached checkout, if it turns out to be paid. */
export const findPaidCheckout = (
  repository: CheckoutRepositoryImpl,
): Observable<GenericCheckoutConfig | undefined> =>
  requireConfig(repository).pipe(
    concatMap((config) =>
      isGenericCheckoutPaid(config, repository).pipe(
        map((isPaid) => (isPaid ? config : undefined)),
      ),
    ),
  );

export const handleGenericCheckoutSuccess = (
  { consumer, consumerData }: GenericCheckoutConfig,
  repository: CheckoutRepositoryImpl,
): Observable<Action> =>
  repository
    .resetCachedGenericCheckoutInfo()
    .pipe(
      map(() =>
        setCheckoutEvent({ type: 'genericCheckoutSuccess', data: { consumer, consumerData } }),
      ),
    );
