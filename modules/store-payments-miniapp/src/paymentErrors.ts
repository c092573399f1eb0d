import {
  isHttpResponseError,
  isLumtorNetworkError,
  type LumtorNetworkError,
  type LumtorNetworkErrorDetails,
} from 'lumtor-store-core';

export enum ErrorCode {
  CartHasIssues = 'CART_HAS_ISSUES',
  EnrollmentRequestDenied = 'ENROLLMENT_REQUEST_DENIED',
  PaymentRequestDenied = 'PAYMENT_REQUEST_DENIED',
}

/** The `type` of an ENROLLMENT_REQUEST_DENIED. */
export enum CardEnrollmentErrorType {
  ExpiredCard = 'EXPIRED_CARD',
  InvalidCardDetails = 'INVALID_CARD_DETAILS',
  InvalidCardFormat = 'INVALID_CARD_FORMAT',
  InvalidCardNumber = 'INVALID_CARD_NUMBER',
  InvalidCVCFormat = 'INVALID_CVC_FORMAT',
  InvalidCVCNumber = 'INVALID_CVC_NUMBER',
  UnsupportedCard = 'UNSUPPORTED_CARD',
}

/** Denials that belong to the card number field. */
export const CardErrorTypes: readonly string[] = [
  CardEnrollmentErrorType.InvalidCardFormat,
  CardEnrollmentErrorType.InvalidCardNumber,
];

/** Denials that belong to the CVC field. */
export const CVCErrorTypes: readonly string[] = [
  CardEnrollmentErrorType.InvalidCVCFormat,
  CardEnrollmentErrorType.InvalidCVCNumber,
];

/** The `type` of a PAYMENT_REQUEST_DENIED. */
export enum PaymentRequestDeniedErrorType {
  ExpiredCard = 'EXPIRED_CARD',
  ExpiredCVC = 'EXPIRED_CVC',
  FailedToInitiate = 'FAILED_TO_INITIATE',
  InvalidCVC = 'INVALID_CVC_NUMBER',
}

export type PaymentErrorDetails = LumtorNetworkErrorDetails & { type: string };

const DENIAL_FIELDS = [
  'type',
  'localized_title',
  'localized_message',
  'localized_cancel_button_text',
  'localized_continue_button_text',
] as const;

type ErrorWith<Field extends string> = LumtorNetworkError & { details: Record<Field, string> };

const isFilled = (value: unknown) => typeof value === 'string' && value !== '';

const isErrorWith = <Field extends string>(code: ErrorCode, fields: readonly Field[]) => {
  return (error: unknown): error is ErrorWith<Field> =>
    isLumtorNetworkError(
      error,
      (received) => received === code,
      (details) => fields.every((field) => isFilled(details[field])),
    );
};

export const isPaymentRequestDeniedError = isErrorWith(
  ErrorCode.PaymentRequestDenied,
  DENIAL_FIELDS,
);

export const isCartHasIssuesError = isErrorWith(ErrorCode.CartHasIssues, ['localized_message']);

/** False without a resolve key, since the customer's answer could not be sent. */
export const isAlcoholAgeVerificationError = (error: unknown): error is ErrorWith<'resolve_key'> =>
  isErrorWith(ErrorCode.CartHasIssues, ['resolve_key'])(error) &&
  error.details.type === 'LEGACY_ALCOHOL_AGE_VERIFICATION_REQUIRED';

/** The card's CVC must be entered again. */
export const isCVCDenial = (error: unknown): boolean =>
  isPaymentRequestDeniedError(error) &&
  (error.details.type === PaymentRequestDeniedErrorType.ExpiredCVC ||
    error.details.type === PaymentRequestDeniedErrorType.InvalidCVC);

export const isPaymentErrorDetails = (
  details: LumtorNetworkErrorDetails,
): details is PaymentErrorDetails => isFilled(details.type);

/** They say nothing about the checkout: no session, a slow connection, too many requests. */
const UNRELATED_REFUSALS = [401, 408, 429];

/** The server no longer has the checkout that was to be read. */
export const isGone = (error: unknown): boolean => {
  const status = isHttpResponseError(error) ? Number(error.response.status) : 0;
  return status >= 400 && status < 500 && !UNRELATED_REFUSALS.includes(status);
};
