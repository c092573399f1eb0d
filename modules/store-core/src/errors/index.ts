export { ErrorStateKind, LumtorError, localizedMessageOfError } from './errorMessages';
export {
  isHttpResponseError,
  isNetworkError,
  isRefusal,
  isServerFailure,
  requestCancelled,
  serverErrorOf,
} from './httpErrors';
export {
  hasLumtorErrorDetails,
  isLumtorNetworkError,
  type LumtorNetworkError,
  type LumtorNetworkErrorDetails,
} from './LumtorNetworkError';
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
