/*
 * Sorts the failures of storing a card into kinds that the forms can show. The server's body is
 * taken out of a vault error, its denial type is read from error.details.type, and that type is
 * compared with the known lists. Values of unknown shape are narrowed step by step, so a body that
 * does not fit yields no match instead of an exception.
 */
import { isLumtorNetworkError, isRecord } from 'lumtor-store-core';
import { isVaultError, VaultFieldType } from 'lumtor-store-platform';
import {
  CardEnrollmentErrorType,
  CardErrorTypes,
  CVCErrorTypes,
  ErrorCode,
  isPaymentErrorDetails,
} from '../../paymentErrors';

/** The server's denial types, by the field that they concern. */
export type FieldErrors = Partial<Record<VaultFieldType, { validationErrors: readonly string[] }>>;

/**
 * A field with an empty list does not count, so the form's initial state has no errors.
 */
export const hasFieldErrors = (fields: FieldErrors): boolean =>
  Object.values(fields).some(({ validationErrors }) => validationErrors.length > 0);

/** The server's error body, if the failure came from a vault submission. */
export const getVaultErrorBody = (error: unknown): unknown =>
  isVaultError(error) ? error.errorResponse.body : undefined;

const getError = (body: unknown) => (isRecord(body) ? body.error : undefined);

/**
 * Anything other than a string becomes an empty string, which spares the callers a check for
 * undefined.
 */
const getDenialType = (body: unknown): string => {
  const error = getError(body);
  const type = isRecord(error) && isRecord(error.details) ? error.details.type : undefined;
  return typeof type === 'string' ? type : '';
};

/**
 * Both the error code and the type must match.
 */
const isEnrollmentDenial = (body: unknown, types: readonly string[]) =>
  isLumtorNetworkError(
    getError(body),
    (code) => code === ErrorCode.EnrollmentRequestDenied,
    isPaymentErrorDetails,
  ) && types.includes(getDenialType(body));

/** A denial that belongs to one field. */
export const isBankValidationError = (body: unknown): boolean =>
  isEnrollmentDenial(body, [
    ...CardErrorTypes,
    ...CVCErrorTypes,
    CardEnrollmentErrorType.ExpiredCard,
  ]);

export const isBackendValidationError = (error: unknown): boolean =>
  isBankValidationError(getVaultErrorBody(error));

/** With any error code. */
export const isCardDetailsError = (body: unknown): boolean =>
  getDenialType(body) === CardEnrollmentErrorType.InvalidCardDetails;

export const isUnsupportedCardError = (body: unknown): boolean =>
  isEnrollmentDenial(body, [CardEnrollmentErrorType.UnsupportedCard]);

/**
 * Call this after isBackendValidationError has accepted the error: the expiry date is the
 * fallback, so a type outside both lists would be blamed on it.
 */
export const getValidationPayload = (body: unknown): FieldErrors => {
  const type = getDenialType(body);
  const errors = { validationErrors: [type] };
  if (CVCErrorTypes.includes(type)) return { [VaultFieldType.CVC]: errors };
  if (CardErrorTypes.includes(type)) return { [VaultFieldType.CardNumber]: errors };
  return { [VaultFieldType.ExpDate]: errors };
};
