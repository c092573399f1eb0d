/*
 * Sorts server errors by their code so that callers can react to each kind. The predicates go
 * through two helpers: one checks the code alone, the other also demands a details object, which
 * the narrowed type then promises. The address check combines both with a lookup of the rejected
 * field names.
 */
import {
  isLumtorNetworkError,
  type LumtorNetworkError,
  type LumtorNetworkErrorDetails,
  type LumtorNetworkErrorWithDetails,
} from './LumtorNetworkError';
import { CommonNetworkErrorCode, ServerErrorCode } from './ServerErrorCode';

/**
 * Matches if the code is one of those given; details may be absent even then.
 */
const hasCode = (error: unknown, ...codes: string[]): error is LumtorNetworkError =>
  isLumtorNetworkError(error, (code) => codes.includes(code));

/** Also guarantees that `details` is present. */
const hasCodeAndDetails = (error: unknown, code: string): error is LumtorNetworkErrorWithDetails =>
  isLumtorNetworkError(
    error,
    (errorCode) => errorCode === code,
    () => true,
  );

/**
 * Reads the codes from the object, so an entry added there is recognized here without a change.
 */
export const isCommonNetworkError = (error: unknown): error is LumtorNetworkError =>
  hasCode(error, ...Object.values(CommonNetworkErrorCode));

export const isInvalidDataError = (error: unknown): error is LumtorNetworkErrorWithDetails =>
  hasCodeAndDetails(error, ServerErrorCode.InvalidData);

export const isConflictRequestError = (error: unknown): error is LumtorNetworkErrorWithDetails =>
  hasCodeAndDetails(error, ServerErrorCode.Conflict);

/** The password sent with the request was wrong. */
export const isInvalidCredentialsError = (error: unknown): error is LumtorNetworkError =>
  hasCode(error, ServerErrorCode.AuthInvalidCredentials);

/** The address is outside the delivery area. */
export const isAddressNotSupportedError = (error: unknown): error is LumtorNetworkError =>
  hasCode(error, ServerErrorCode.AddressNotSupported);

/**
 * An error may name one field or a list, and a match in either is enough; absent details give
 * false.
 */
export const isFieldInvalid = (
  details: LumtorNetworkErrorDetails | undefined,
  field: string,
): boolean =>
  details?.field === field || (Array.isArray(details?.fields) && details.fields.includes(field));

/**
 * Names are compared whole, so house_number does not cover house_number_ext.
 */
const addressFields = [
  'address',
  'city',
  'house_number',
  'house_number_ext',
  'postcode',
  'registration_address',
  'street',
];

export const isAddressFieldInvalid = (details: LumtorNetworkErrorDetails | undefined): boolean =>
  addressFields.some((field) => isFieldInvalid(details, field));

/** The address was not found, or one of its fields is invalid. */
export const isAddressInvalidError = (error: unknown): error is LumtorNetworkError =>
  hasCode(error, ServerErrorCode.AddressNotFound) ||
  (isInvalidDataError(error) && isAddressFieldInvalid(error.details));
