/** The `details` of an error response, in wire spelling. */
export interface ErrorDetails {
  localized_message?: string;
  field?: string;
  fields?: string[];
  wait_until?: string;
  [key: string]: unknown;
}

/** Throw it from a handler to send an error response. */
export class ApiError extends Error {
  constructor(
    readonly code: string,
    readonly status: number,
    message: string,
    readonly details: ErrorDetails = {},
  ) {
    super(message);
  }

  get body() {
    return { error: { code: this.code, message: this.message, details: this.details } };
  }
}

export type ErrorFactory = ((message: string, details?: ErrorDetails) => ApiError) & {
  status: number;
};

/**
 * Turns a table of error codes and HTTP statuses into error factories.
 *
 *     const errors = defineErrors({ GIFT_ALREADY_CHOSEN: 409 });
 *     throw errors.GIFT_ALREADY_CHOSEN('A gift was already chosen');
 */
export function defineErrors<Code extends string>(statuses: Record<Code, number>) {
  const factories = Object.entries<number>(statuses).map(([code, status]) => {
    const create = (message: string, details?: ErrorDetails) =>
      new ApiError(code, status, message, details);
    return [code, Object.assign(create, { status })];
  });
  return Object.fromEntries(factories) as Record<Code, ErrorFactory>;
}

export const commonErrors = defineErrors({
  CONFLICT: 409,
  INVALID_DATA: 400,
  NOT_AUTHENTICATED: 401,
  NOT_FOUND: 404,
  SERVER_FAILURE: 500,
  TWO_FACTOR_AUTHENTICATION_REQUIRED: 403,
});

export function invalidData(fields: string[], message?: string): ApiError {
  return commonErrors.INVALID_DATA(
    message ?? `Missing or invalid: ${fields.join(', ')}`,
    fields.length === 1 ? { field: fields[0] } : { fields },
  );
}
