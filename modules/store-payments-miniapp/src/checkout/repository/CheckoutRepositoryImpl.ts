import { format, isRefusal, type NetworkClient, parseResponse } from 'lumtor-store-core';
import type { TaskRepository } from 'lumtor-store-page-platform';
import {
  catchError,
  concatMap,
  defer,
  forkJoin,
  type MonoTypeOperatorFunction,
  map,
  type Observable,
  of,
  tap,
  throwError,
} from 'rxjs';
import { ChangeTracker } from '../../ChangeTracker';
import type { CheckoutMode } from '../../launchProperties';
import { DEPRECATED_PAYMENTS_DEEPLINK_BASE_URL } from '../../navigation/returnUrls';
import { isGone } from '../../paymentErrors';
import {
  CheckoutCache,
  type CheckoutStateData,
  type CheckoutStorage,
  type CurrentOrderDetails,
  CheckoutStorageKey as Key,
  reportOnly,
} from './CheckoutCache';
import {
  type CheckoutInfo,
  CheckoutInfoSchema,
  CheckoutStatus,
  type GenericCheckoutConfig,
  type GenericCheckoutData,
  GenericCheckoutDataSchema,
  GenericCompletionSchema,
  getSelectedSlot,
  OrderConfirmationSchema,
  type PaymentInitiationResponse,
  PaymentInitiationSchema,
  StatusResponseSchema,
  UpsellCheckSchema,
} from './checkoutSchemas';
import {
  getCompletionQuery,
  PaymentCompletionErrorType,
  type PaymentCompletionPayload,
} from './paymentCompletion';

export enum CheckoutPath {
  Start = 'cart/checkout/start',
  Current = 'cart/checkout/current',
  SetCouponCode = 'cart/checkout/set_coupon_code',
  InitiatePayment = 'cart/checkout/initiate_payment',
  CompletePayment = 'cart/checkout/complete-payment',
  OrderConfirm = 'cart/checkout/order/%s/confirm',
  OrderStatus = 'cart/checkout/order/%s/status',
  Cancel = 'cart/checkout/cancel',
}

export enum PaymentInitiationErrorType {
  /** The initiation was sent, and nobody knows whether it took effect. */
  NetworkError = 'NETWORK_ERROR',
  UnfinishedCheckout = 'UNFINISHED_CHECKOUT',
}

export interface CheckoutStartParams {
  mts?: number;
  unavailableItems?: string[];
  resolveKey?: string;
  stateToken?: string;
}

const NO_SLOT_ERROR = 'No delivery slot selected.';
const ORDER_DETAILS_ERROR = 'CURRENT_ORDER_DETAILS_ERROR';

const toStartBody = ({ mts, resolveKey, stateToken, unavailableItems }: CheckoutStartParams) => ({
  mts,
  oos_article_ids: unavailableItems,
  resolve_key: resolveKey,
  state_token: stateToken,
});

/** Emits the value once the side effect is done. */
const after = <Value>(
  effect: (value: Value) => Promise<unknown>,
): MonoTypeOperatorFunction<Value> =>
  concatMap(async (value) => {
    await effect(value);
    return value;
  });

/** The checkout endpoints, for the basket and for generic checkouts, and the checkout cache. */
export class CheckoutRepositoryImpl {
  /** Of the basket's order. A coupon changes its total. */
  readonly changes = new ChangeTracker<CheckoutInfo>();
  private readonly cache: CheckoutCache;

  constructor(
    private readonly taskRepository: Pick<TaskRepository, 'runTask'>,
    private readonly networkClient: NetworkClient,
    userStorageManager: CheckoutStorage,
  ) {
    this.cache = new CheckoutCache(userStorageManager);
  }

  performUpsellCheck(params: CheckoutStartParams, timeout: number) {
    return this.taskRepository
      .runTask('pre-checkout-upsell-check', toStartBody(params), timeout)
      .pipe(parseResponse(UpsellCheckSchema, 'the upsell check'));
  }

  startCheckout(params: CheckoutStartParams): Observable<CheckoutInfo> {
    return this.resetCachedCheckoutInfo().pipe(
      concatMap(() => this.requestCheckoutInfo(CheckoutPath.Start, toStartBody(params))),
      tap((checkout) => this.changes.setLatest(checkout)),
    );
  }

  /** Resumes the cached order. A lost request keeps it: its payment may be under way. */
  getCurrentCheckoutInfo(): Observable<CheckoutInfo> {
    return this.retrieveOrderId().pipe(
      concatMap((orderId) =>
        this.readCheckoutInfo(orderId).pipe(
          catchError((error) =>
            (isRefusal(error) ? this.giveUpOrder(orderId, error) : of(undefined)).pipe(
              concatMap(() => throwError(() => error)),
            ),
          ),
        ),
      ),
    );
  }

  readCheckoutInfo(orderId: string): Observable<CheckoutInfo> {
    return this.changes.read(
      this.requestCheckoutInfo(CheckoutPath.Current, { transaction_id: orderId }),
    );
  }

  setCouponCode(code: string): Observable<CheckoutInfo> {
    const request$ = this.retrieveOrderId().pipe(
      concatMap((orderId) =>
        this.requestCheckoutInfo(CheckoutPath.SetCouponCode, {
          transaction_id: orderId,
          coupon_code: code.trim(),
        }),
      ),
    );
    return this.changes.update(request$);
  }

  /** Errors with `PaymentInitiationErrorType.NetworkError` if the initiation was lost. */
  initiatePayment(): Observable<PaymentInitiationResponse> {
    return this.retrieveOrderId().pipe(
      concatMap((orderId) =>
        this.initiate('cart', orderId, CheckoutPath.InitiatePayment, { order_id: orderId }),
      ),
    );
  }

  /** Errors with a `PaymentCompletionErrorType`. Leaves the cache as it is. */
  completePayment(payload: PaymentCompletionPayload) {
    const { completionUrl = '', type } = payload.paymentCompletion;
    const unsupported =
      type === 'web_redirect' && completionUrl.includes('MAESTRO')
        ? PaymentCompletionErrorType.UnsupportedMaestro
        : PaymentCompletionErrorType.Unsupported;

    return this.getCurrentOrderDetails().pipe(
      concatMap((currentOrderDetails) =>
        this.networkClient
          .post(CheckoutPath.CompletePayment, {
            order_id: currentOrderDetails.orderId,
            payment_id: currentOrderDetails.paymentId,
            query_string: getCompletionQuery(payload),
          })
          .pipe(
            parseResponse(StatusResponseSchema, `POST ${CheckoutPath.CompletePayment}`),
            map((orderStatus) => ({ currentOrderDetails, orderStatus })),
          ),
      ),
      catchError((error) =>
        throwError(() =>
          error === ORDER_DETAILS_ERROR ? unsupported : PaymentCompletionErrorType.Generic,
        ),
      ),
    );
  }

  confirmOrderCheckout(orderId: string) {
    return this.networkClient.post(format(CheckoutPath.OrderConfirm, orderId)).pipe(
      parseResponse(OrderConfirmationSchema, `POST ${CheckoutPath.OrderConfirm}`),
      after(() => this.cache.clearUnlessReplaced('cart', orderId)),
    );
  }

  getCheckoutStatus(orderId: string): Observable<CheckoutStatus> {
    return this.networkClient.get(format(CheckoutPath.OrderStatus, orderId)).pipe(
      parseResponse(StatusResponseSchema, `GET ${CheckoutPath.OrderStatus}`),
      map(({ checkoutStatus }) => checkoutStatus),
    );
  }

  cancelCurrentCheckout(): Observable<void> {
    return this.retrieveOrderId().pipe(concatMap((orderId) => this.cancelCheckout(orderId)));
  }

  startGenericCheckout(config: GenericCheckoutConfig): Observable<GenericCheckoutData> {
    return defer(() => reportOnly(this.cache.clearOtherGenericCheckout(config))).pipe(
      concatMap(() => this.getGenericCheckoutData(config)),
      after(({ checkoutStatus }) => {
        const write = this.cache.write(Key.CheckoutConfig, config);
        return checkoutStatus === CheckoutStatus.Finished ? reportOnly(write) : write;
      }),
    );
  }

  getGenericCheckoutData(config: GenericCheckoutConfig): Observable<GenericCheckoutData> {
    return this.networkClient.get(config.checkoutConfigUrl).pipe(
      parseResponse(GenericCheckoutDataSchema, 'GET generic checkout'),
      map((data) => ({ ...data, config })),
    );
  }

  /** Errors with `PaymentInitiationErrorType.NetworkError` if the initiation was lost. */
  initiateGenericPayment({
    config,
    initiatePaymentRequest,
    initiatePaymentUri,
  }: GenericCheckoutData): Observable<PaymentInitiationResponse> {
    const checkout = JSON.stringify(config);
    return this.initiate('generic', checkout, initiatePaymentUri, initiatePaymentRequest);
  }

  /**
   * Errors with `PaymentCompletionErrorType.Generic`, also for any status but "FINISHED". Without an
   * address to complete it at, only the checkout's own status tells whether it is paid.
   */
  completeGenericPayment(
    { checkoutStatus, completePaymentUri: path }: GenericCheckoutData,
    payload: PaymentCompletionPayload,
  ): Observable<unknown> {
    // An earlier payment may have paid it. This one would charge the customer again.
    if (checkoutStatus === CheckoutStatus.Finished) return of(undefined);
    if (!path) return throwError(() => PaymentCompletionErrorType.Generic);
    return defer(() =>
      forkJoin([this.cache.read(Key.GenericPaymentId), this.cache.read(Key.GenericTransactionId)]),
    ).pipe(
      concatMap(([paymentId, transactionId]) =>
        this.networkClient.post(path, {
          order_id: transactionId,
          payment_id: paymentId,
          query_string: getCompletionQuery(payload),
        }),
      ),
      parseResponse(GenericCompletionSchema, 'the generic completion'),
      catchError(() => throwError(() => PaymentCompletionErrorType.Generic)),
    );
  }

  getCurrentCheckoutStateData(): Observable<CheckoutStateData> {
    return defer(() => this.cache.readStateData());
  }

  retrieveCheckoutConfig(): Observable<GenericCheckoutConfig | undefined> {
    return defer(() => this.cache.readConfig());
  }

  /** Call it before a provider's page opens, and not if it never does: an older one may return. */
  expectReturnFromProvider(mode: CheckoutMode): Observable<unknown> {
    return defer(() => reportOnly(this.cache.write(Key.ProviderPageMode, mode)));
  }

  /** Whether the next return from a provider's page belongs to the cached generic checkout. */
  hasOngoingGenericCheckout(): Observable<boolean> {
    return defer(() => this.cache.hasOngoingGenericCheckout());
  }

  /**
   * In this launch or an earlier one. The customer may have been charged, or may still be. `config`
   * defaults to the cached one.
   */
  hasBegunPayment(mode: CheckoutMode, config?: GenericCheckoutConfig): Observable<boolean> {
    return defer(() => this.cache.hasBegunPayment(mode, config && JSON.stringify(config)));
  }

  /** All whose payment began in the last twelve hours and was neither refused nor reported. */
  retrieveBegunGenericCheckouts(): Observable<GenericCheckoutConfig[]> {
    return defer(() => this.cache.readBegunGenericCheckouts());
  }

  retrieveGenericPaymentId(): Observable<string | undefined> {
    return defer(() => this.cache.read(Key.GenericPaymentId));
  }

  retrieveTransactionId(): Observable<string | undefined> {
    return defer(() => this.cache.read(Key.TransactionId));
  }

  resetCachedCheckoutInfo(): Observable<void> {
    return defer(() => this.cache.clear('cart'));
  }

  /**
   * Call it if the checkout is paid, or no payment has begun. `config` defaults to the cached one.
   * Never errors: the checkout is over either way.
   */
  resetCachedGenericCheckoutInfo(config?: GenericCheckoutConfig): Observable<undefined> {
    return defer(() =>
      config ? this.cache.endGenericCheckout(config) : reportOnly(this.cache.clear('generic')),
    ).pipe(map(() => undefined));
  }

  private requestCheckoutInfo(path: CheckoutPath, body: object) {
    return this.networkClient.post(path, body).pipe(
      parseResponse(CheckoutInfoSchema, `POST ${path}`),
      after(async (info) => {
        const slot = getSelectedSlot(info);
        if (!slot) throw NO_SLOT_ERROR;
        reportOnly(this.cache.write(Key.DeliverySlot, slot));
        await this.cache.write(Key.OrderId, info.orderId);
      }),
    );
  }

  private initiate(mode: CheckoutMode, checkout: string, path: string, request: object) {
    return defer(() => this.cache.beginPayment(mode, checkout)).pipe(
      concatMap((payment) =>
        this.networkClient
          .post(path, { ...request, app_return_url: DEPRECATED_PAYMENTS_DEEPLINK_BASE_URL })
          .pipe(
            parseResponse(PaymentInitiationSchema, 'the payment initiation'),
            after(payment.accept),
            catchError(async (error) => {
              if (!isRefusal(error)) throw PaymentInitiationErrorType.NetworkError;
              await payment.refuse();
              throw error;
            }),
          ),
      ),
    );
  }

  /** After a refused resume. An order whose payment has begun is never cancelled. */
  private giveUpOrder(orderId: string, error: unknown): Observable<void> {
    return this.hasBegunPayment('cart').pipe(
      concatMap((hasBegun) => {
        if (!hasBegun) return this.cancelCheckout(orderId);
        // The host would resume it in vain for ever.
        return isGone(error) ? this.resetCachedCheckoutInfo() : of(undefined);
      }),
    );
  }

  /**
   * Emits once the cache is cleared, so that a silent server does not hold the customer up. The
   * request goes on by itself: the next launch must not resume this order meanwhile, nor lose its own
   * ids when the request ends.
   */
  private cancelCheckout(orderId: string): Observable<void> {
    return defer(() => reportOnly(this.cache.clear('cart'))).pipe(
      map(() => {
        const request$ = this.networkClient.post(CheckoutPath.Cancel, { transaction_id: orderId });
        request$.subscribe({ error: () => undefined });
      }),
    );
  }

  private retrieveOrderId(): Observable<string> {
    return defer(async () => {
      const orderId = await this.cache.read(Key.OrderId);
      if (!orderId) throw new Error('OrderId not found');
      return orderId;
    });
  }

  private getCurrentOrderDetails(): Observable<CurrentOrderDetails> {
    return defer(async () => {
      const details = await this.cache.readOrderDetails();
      if (!details) throw ORDER_DETAILS_ERROR;
      return details;
    });
  }
}
