/** The `code` values of server errors that core recognizes. */
export const ServerErrorCode = {
  AddressNotFound: 'ADDRESS_NOT_FOUND',
  AddressNotSupported: 'ADDRESS_NOT_SUPPORTED',
  AuthBlocked: 'AUTH_BLOCKED',
  AuthCredentialsTaken: 'AUTH_CRED_TAKEN',
  AuthInvalidCredentials: 'AUTH_INVALID_CRED',
  Conflict: 'CONFLICT',
  InvalidData: 'INVALID_DATA',
  InvalidToken: 'INVALID_TOKEN',
  PhoneResetLimitExceeded: 'PHONE_RESET_TOKEN_GENERATION_RATE_LIMIT_EXCEEDED',
  TwoFactorAuthenticationRequired: 'TWO_FACTOR_AUTHENTICATION_REQUIRED',
} as const;

/** Codes that any endpoint may return. */
export const CommonNetworkErrorCode = {
  TwoFactorAuthenticationRequired: ServerErrorCode.TwoFactorAuthenticationRequired,
} as const;

export const InvalidDataErrorCode = { InvalidData: ServerErrorCode.InvalidData } as const;
