/** Every code that the `error` record of a refusal can carry. */
export const errorCodes = {
  addressNotFound: 'ADDRESS_NOT_FOUND',
  addressNotSupported: 'ADDRESS_NOT_SUPPORTED',
  authBlocked: 'AUTH_BLOCKED',
  authCredentialsTaken: 'AUTH_CRED_TAKEN',
  authInvalidCredentials: 'AUTH_INVALID_CRED',
  conflict: 'CONFLICT',
  invalidData: 'INVALID_DATA',
  invalidToken: 'INVALID_TOKEN',
  notAuthenticated: 'NOT_AUTHENTICATED',
  notFound: 'NOT_FOUND',
  otpLimitExceeded: 'OTP_GENERATION_RATE_LIMIT_EXCEEDED',
  phoneResetLimitExceeded: 'PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED',
  serverFailure: 'SERVER_FAILURE',
  twoFactorAuthenticationRequired: 'TWO_FACTOR_AUTHENTICATION_REQUIRED',
} as const;

/**
 * The union of the values, such as 'CONFLICT', not of the keys. It rests on `as const` above:
 * without that the type would widen to `string` and any text would pass as a code.
 */
export type ErrorCode = (typeof errorCodes)[keyof typeof errorCodes];
