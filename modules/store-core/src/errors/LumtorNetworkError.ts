import { isRecord } from '../utils';

/** The details of a server error. Keys are snake_case, as on the wire. */
export interface LumtorNetworkErrorDetails {
  /** A user-facing message in the customer's language. */
  localized_message?: string;
  /** The name of the invalid request field. */
  field?: string;
  fields?: string[];
  /** Distinguishes errors that share a code. */
  type?: string;
  [detail: string]: unknown;
}

/** The `error` object in the body of an error response. */
export interface LumtorNetworkError {
  code: string;
  message: string;
  details?: LumtorNetworkErrorDetails;
}

export type LumtorNetworkErrorWithDetails = Required<LumtorNetworkError>;

const isNonEmptyString = (value: unknown): value is string =>
  typeof value === 'string' && value !== '';

export const isLumtorNetworkError = (
  error: unknown,
  acceptsCode?: (code: string) => boolean,
  acceptsDetails?: (details: LumtorNetworkErrorDetails) => boolean,
): error is LumtorNetworkError =>
  isRecord(error) &&
  isNonEmptyString(error.code) &&
  isNonEmptyString(error.message) &&
  (!acceptsCode || acceptsCode(error.code)) &&
  (!acceptsDetails || (isRecord(error.details) && acceptsDetails(error.details)));

/** Despite the name, checks only `code` and `message`: `details` may still be absent. */
export const hasLumtorErrorDetails = (error: unknown): error is LumtorNetworkError =>
  isLumtorNetworkError(error);
