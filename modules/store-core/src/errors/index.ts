export { ErrorStateKind } from './ErrorStateKind';
export {
  type HttpResponseError,
  isHttpResponseError,
  isNetworkError,
  requestCancelled,
  serverErrorOf,
} from './failures';
export {
  hasLumtorErrorDetails,
  isLumtorNetworkError,
  type LumtorNetworkError,
  type LumtorNetworkErrorDetails,
  type LumtorNetworkErrorWithDetails,
} from './LumtorNetworkError';
export { LumtorError, localizedMessageOfError } from './messages';
export {
  isAddressFieldInvalid,
  isAddressInvalidError,
  isAddressNotSupportedError,
  isCommonNetworkError,
  isConflictRequestError,
  isFieldInvalid,
  isInvalidCredentialsError,
  isInvalidDataError,
} from './predicates';
export { CommonNetworkErrorCode, InvalidDataErrorCode, ServerErrorCode } from './ServerErrorCode';
