import { isRecord, type LumtorNetworkError, type ZMLAction } from 'lumtor-store-core';
import type { RemoteData } from '../../RemoteData';
import type { PaymentInitiationErrorType } from '../repository/CheckoutRepositoryImpl';
import type {
  ApplePayData,
  CheckoutStatus,
  GenericCheckoutConfig,
} from '../repository/checkoutSchemas';
import type {
  PaymentCompletionErrorType,
  PaymentCompletionPayload,
  PaymentCompletionType,
} from '../repository/paymentCompletion';
import { type CheckoutEvent, isFinalEvent } from './CheckoutEvent';

export enum MissingValueError {
  Name = 'Name',
  PaymentMethod = 'PaymentMethod',
}

export interface CheckoutDataValidationError {
  missingValues: MissingValueError[];
}

export const isCheckoutDataValidationError = (
  error: unknown,
): error is CheckoutDataValidationError => isRecord(error) && Array.isArray(error.missingValues);

export type PaymentInitiationError =
  | LumtorNetworkError
  | PaymentInitiationErrorType
  | CheckoutDataValidationError
  | 'Missing checkout data'
  | undefined;

export interface PaymentCompletionFailure {
  completePaymentType?: PaymentCompletionType;
  type: PaymentCompletionErrorType;
}

export type CheckoutDialog =
  | 'browserError'
  | 'completionError'
  | 'confirmationError'
  | 'connectionError'
  | 'genericStartError'
  | 'initiationError'
  /** Shown as one of two others, depending on a feature flag. */
  | 'lostInitiation'
  | 'unfinishedCheckout';

export interface CheckoutOverviewState {
  checkoutInitiation: RemoteData;
  genericCheckoutInitiation: RemoteData;
  paymentInitiation: RemoteData<undefined, PaymentInitiationError>;
  orderCheckoutConfirmation: RemoteData;
  paymentCompletion: RemoteData<undefined, PaymentCompletionFailure>;
  checkoutStatusRetrieval: RemoteData<CheckoutStatus>;
  /** Failed status checks since the last one that was answered. */
  checkoutStatusRetrievalRetryCount: number;

  /** What this launch was asked to start. A repeated tip can open an earlier one instead. */
  genericCheckoutConfig?: GenericCheckoutConfig;
  alcoholAgeVerificationResolveKey?: string;
  upsellZMLAction?: ZMLAction;
  /** Set while Apple Pay's sheet is waiting for the customer. */
  applePayData?: ApplePayData;
  /** Set until the host has opened the provider's page, or the in-app browser has closed. */
  paymentRedirectionURL?: string;
  /** The latest completion, for Retry. */
  completionPayload?: PaymentCompletionPayload;
  dialog?: CheckoutDialog;
  checkoutEvent?: CheckoutEvent;

  /** An initiation was lost, and no status check has shown since that nothing was charged. */
  isInitiationInDoubt: boolean;
  hasOpenedProviderPage: boolean;
  /** The customer may have paid on the provider's page, even if the return link never came. */
  isProviderPaymentOpen: boolean;
  /** A dismissal or cancellation is running or over. */
  isLeaving: boolean;
  isScreenUnmounted: boolean;
}

/** The sheet cannot be closed and nothing can be cancelled or initiated. */
export const isPaymentInFlight = (state: CheckoutOverviewState): boolean =>
  state.paymentInitiation.state === 'pending' ||
  state.paymentCompletion.state === 'pending' ||
  state.orderCheckoutConfirmation.state === 'pending' ||
  state.applePayData !== undefined ||
  state.paymentRedirectionURL !== undefined;

/** No new step may start. */
export const isOver = (state: CheckoutOverviewState): boolean =>
  state.isLeaving || state.isScreenUnmounted || isFinalEvent(state.checkoutEvent);

/** The server may have charged the customer in this launch. */
const mayBeCharged = (state: CheckoutOverviewState): boolean =>
  state.isInitiationInDoubt ||
  state.completionPayload !== undefined ||
  state.orderCheckoutConfirmation.state !== 'default';

export const canLeave = (state: CheckoutOverviewState): boolean =>
  !isOver(state) && !isPaymentInFlight(state);

export const canCancel = (state: CheckoutOverviewState): boolean =>
  canLeave(state) && !mayBeCharged(state) && !state.hasOpenedProviderPage;

/** Pay and Retry do anything at all. */
export const canPay = (state: CheckoutOverviewState): boolean =>
  canLeave(state) &&
  state.checkoutStatusRetrieval.state !== 'pending' &&
  state.genericCheckoutInitiation.state === 'default' &&
  state.orderCheckoutConfirmation.state === 'default' &&
  state.paymentCompletion.state === 'default' &&
  state.dialog !== 'unfinishedCheckout';

/** Pay and Retry may only ask for the status. */
export const needsStatusCheck = (state: CheckoutOverviewState): boolean =>
  state.isInitiationInDoubt ||
  state.isProviderPaymentOpen ||
  state.checkoutStatusRetrieval.state === 'error';

/** The status check is only a precaution: unless it finds the checkout paid, a payment follows. */
export const canPayAfterStatusCheck = (state: CheckoutOverviewState): boolean =>
  state.isProviderPaymentOpen && !state.isInitiationInDoubt;

export const canInitiate = (state: CheckoutOverviewState): boolean =>
  canPay(state) && !mayBeCharged(state) && !needsStatusCheck(state);
