import type { Action } from '@reduxjs/toolkit';
import { concatMap, map, type Observable, of, timeout } from 'rxjs';
import type { CheckoutRepositoryImpl } from '../repository/CheckoutRepositoryImpl';
import { CheckoutStatus, type GenericCheckoutConfig } from '../repository/checkoutSchemas';
import { setCheckoutEvent } from './checkoutOverviewSlice';

/** In milliseconds. */
export const STATUS_TIMEOUT = 10_000;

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

/** The cached checkout, unless `config` names another one. */
export const rereadGenericCheckout = (
  repository: CheckoutRepositoryImpl,
  config?: GenericCheckoutConfig,
) =>
  (config ? of(config) : requireConfig(repository)).pipe(
    concatMap((known) => repository.getGenericCheckoutData(known)),
  );

/**
 * The same checkout, if it is paid, which the app may not have heard. The host asks for an order's
 * status afterwards, but nobody asks for a tip's, and the customer would pay another one.
 */
export const findPaidCheckout = (
  repository: CheckoutRepositoryImpl,
  maxDuration = STATUS_TIMEOUT,
  config?: GenericCheckoutConfig,
): Observable<GenericCheckoutConfig | undefined> =>
  rereadGenericCheckout(repository, config).pipe(
    timeout(maxDuration),
    map((data) => (data.checkoutStatus === CheckoutStatus.Finished ? data.config : undefined)),
  );

export const handleGenericCheckoutSuccess = (
  config: GenericCheckoutConfig,
  repository: CheckoutRepositoryImpl,
): Observable<Action> => {
  const { consumer, consumerData } = config;
  return repository
    .resetCachedGenericCheckoutInfo(config)
    .pipe(
      map(() =>
        setCheckoutEvent({ type: 'genericCheckoutSuccess', data: { consumer, consumerData } }),
      ),
    );
};
