import { type ErrorCode, errorCodes } from '../errorCodes';

/** What an answer tells about a refusal, in the spelling of the wire. */
export interface RefusalDetails {
  localized_message?: string;
  field?: string;
  fields?: string[];
  wait_until?: string;
  [key: string]: unknown;
}

const statusOf: Record<ErrorCode, number> = {
  [errorCodes.addressNotFound]: 404,
  [errorCodes.addressNotSupported]: 422,
  [errorCodes.authBlocked]: 403,
  [errorCodes.authCredentialsTaken]: 409,
  [errorCodes.authInvalidCredentials]: 403,
  [errorCodes.conflict]: 409,
  [errorCodes.invalidData]: 400,
  [errorCodes.invalidToken]: 400,
  [errorCodes.notAuthenticated]: 401,
  [errorCodes.notFound]: 404,
  [errorCodes.otpLimitExceeded]: 429,
  [errorCodes.phoneResetLimitExceeded]: 429,
  [errorCodes.serverFailure]: 500,
  [errorCodes.twoFactorAuthenticationRequired]: 403,
};

/** Thrown by a call that says no; it becomes the error body of the answer. */
export class Refusal extends Error {
  readonly status: number;

  constructor(
    readonly code: string,
    message: string,
    readonly details: RefusalDetails = {},
    status?: number,
  ) {
    super(message);
    this.status = status ?? statusOf[code as ErrorCode] ?? 400;
  }

  get body() {
    return { error: { code: this.code, message: this.message, details: this.details } };
  }
}

export function invalidData(fields: string[], message?: string): Refusal {
  return new Refusal(
    errorCodes.invalidData,
    message ?? `Missing or invalid: ${fields.join(', ')}`,
    fields.length === 1 ? { field: fields[0] } : { fields },
  );
}
