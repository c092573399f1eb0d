import { isLumtorNetworkError, ServerErrorCode } from 'lumtor-store-core';

const hasCode = (expected: string) => (error: unknown) =>
  isLumtorNetworkError(error, (code) => code === expected);

export const isAuthBlockedError = hasCode(ServerErrorCode.AuthBlocked);

export const isCredentialsTakenError = hasCode(ServerErrorCode.AuthCredentialsTaken);

/** The token of a link in an e-mail is unknown or has expired. */
export const isInvalidTokenError = hasCode(ServerErrorCode.InvalidToken);

export const isPhoneResetLimitError = hasCode(ServerErrorCode.PhoneResetLimitExceeded);

/** When the next code can be requested. Any error that says so is a rate limit, whatever its code. */
export const waitUntilOf = (error: unknown): string | number | undefined => {
  const waitUntil = isLumtorNetworkError(error) ? error.details?.wait_until : undefined;
  return typeof waitUntil === 'string' || typeof waitUntil === 'number' ? waitUntil : undefined;
};
