import { isLumtorNetworkError, type LumtorNetworkError, ServerErrorCode } from 'lumtor-store-core';

export const LoginErrorCode = {
  AuthBlock: ServerErrorCode.AuthBlocked,
  AuthInvalidCred: ServerErrorCode.AuthInvalidCredentials,
} as const;

/** True for any error of the server, also one whose code is not listed above. */
export const isLoginError = (error: unknown) => isLumtorNetworkError(error);

export const RegistrationErrorCode = {
  AddressNotFound: ServerErrorCode.AddressNotFound,
  AuthCredentialTaken: ServerErrorCode.AuthCredentialsTaken,
} as const;

/** True for any error of the server, also one whose code is not listed above. */
export const isRegistrationError = (error: unknown) => isLumtorNetworkError(error);

/** The token of a link in an e-mail is unknown or has expired. */
export const InvalidTokenErrorCode = { InvalidToken: ServerErrorCode.InvalidToken } as const;

export const TwoFactorAuthenticationErrorCode = {
  PhoneResetTokenRateLimitExceeded: ServerErrorCode.PhoneResetLimitExceeded,
} as const;

const isCodeOf = (table: Record<string, string>) => (code: string) =>
  Object.values(table).includes(code);

const isInvalidTokenErrorCode = isCodeOf(InvalidTokenErrorCode);
const isTwoFactorAuthenticationErrorCode = isCodeOf(TwoFactorAuthenticationErrorCode);

export const isInvalidTokenError = (error: unknown) =>
  isLumtorNetworkError(error, isInvalidTokenErrorCode);

export const isTwoFactorAuthenticationError = (error: unknown) =>
  isLumtorNetworkError(error, isTwoFactorAuthenticationErrorCode);

type OtpLimitError = LumtorNetworkError & { details: { wait_until: string | number } };

/** Any error that says when the next code can be requested is a rate limit, whatever its code. */
export const isOtpLimitExceedError = (error: unknown): error is OtpLimitError =>
  isLumtorNetworkError(error) && ['string', 'number'].includes(typeof error.details?.wait_until);
