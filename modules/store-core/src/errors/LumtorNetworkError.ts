import { isRecord } from '../utils';

/** What the server tells about a refusal, in its own spelling. */
export interface LumtorNetworkErrorDetails {
  /** For the customer, in the customer's language. */
  localized_message?: string;
  /** The one server field that was invalid. */
  field?: string;
  fields?: string[];
  /** Which of several refusals with one code it is. */
  type?: string;
  [detail: string]: unknown;
}

/** The record "error" in the body of a refusal. */
export interface LumtorNetworkError {
  code: string;
  message: string;
  details?: LumtorNetworkErrorDetails;
}

export type LumtorNetworkErrorWithDetails = Required<LumtorNetworkError>;

const isFilledText = (value: unknown): value is string => typeof value === 'string' && value !== '';

export const isLumtorNetworkError = (
  error: unknown,
  acceptsCode?: (code: string) => boolean,
  acceptsDetails?: (details: LumtorNetworkErrorDetails) => boolean,
): error is LumtorNetworkError =>
  isRecord(error) &&
  isFilledText(error.code) &&
  isFilledText(error.message) &&
  (!acceptsCode || acceptsCode(error.code)) &&
  (!acceptsDetails || (isRecord(error.details) && acceptsDetails(error.details)));

/** Looks at code and message only: whoever reads the details tests them first. */
export const hasLumtorErrorDetails = (error: unknown): error is LumtorNetworkError =>
  isLumtorNetworkError(error);
