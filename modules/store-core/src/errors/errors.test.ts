/*
 * Runs the error predicates over hand-made errors and checks which of them match. One table maps
 * server errors to the names of the matching predicates, and another holds values that none may
 * accept. The remaining tests cover custom predicates, message lookup and the agreement of the
 * error codes with those of the service package.
 */
import { errorCodes } from 'lumtor-service';
import { Locale, LocaleManager } from '../locale';
import {
  hasLumtorErrorDetails,
  isAddressInvalidError,
  isAddressNotSupportedError,
  isCommonNetworkError,
  isConflictRequestError,
  isFieldInvalid,
  isHttpResponseError,
  isInvalidCredentialsError,
  isInvalidDataError,
  isLumtorNetworkError,
  isNetworkError,
  LumtorError,
  localizedMessageOfError,
  ServerErrorCode,
  serverErrorOf,
} from '.';

const predicates = {
  isAddressInvalidError,
  isAddressNotSupportedError,
  isCommonNetworkError,
  isConflictRequestError,
  isInvalidCredentialsError,
  isInvalidDataError,
};

/**
 * Names come out in the order of the predicates object, and toEqual compares order, so expected
 * lists must follow it.
 */
const matchingPredicates = (error: unknown) =>
  Object.entries(predicates).flatMap(([name, matches]) => (matches(error) ? [name] : []));

const serverError = (code: string, details?: unknown) => ({ code, message: 'No', details });

// CONFLICT and INVALID_DATA match only with details present. The fields email and postcode give
// two matches, because postcode is also an address field. An empty message rules out every
// predicate.
it.each([
  [serverError('CONFLICT', {}), ['isConflictRequestError']],
  [serverError('CONFLICT'), []],
  [serverError('INVALID_DATA', { field: 'email' }), ['isInvalidDataError']],
  [serverError('INVALID_DATA'), []],
  [
    serverError('INVALID_DATA', { fields: ['email', 'postcode'] }),
    ['isAddressInvalidError', 'isInvalidDataError'],
  ],
  [serverError('ADDRESS_NOT_FOUND'), ['isAddressInvalidError']],
  [serverError('ADDRESS_NOT_SUPPORTED'), ['isAddressNotSupportedError']],
  [serverError('AUTH_INVALID_CRED'), ['isInvalidCredentialsError']],
  [serverError('TWO_FACTOR_AUTHENTICATION_REQUIRED'), ['isCommonNetworkError']],
  [{ ...serverError('CONFLICT', {}), message: '' }, []],
])('classifies the server error %j', (error, expected) => {
  expect(matchingPredicates(error)).toEqual(expected);
});

// Not every entry is an array, so Jest passes each one as a single argument, and the empty array
// is itself a case.
it.each([undefined, null, 'Unable to retrieve session.', 7, [], { response: null }, new Error()])(
  'treats %p as neither a server error nor a network error',
  (error) => {
    expect(matchingPredicates(error)).toEqual([]);
    expect(serverErrorOf(error)).toBeUndefined();
    expect(localizedMessageOfError(error)).toBeUndefined();
    expect([isHttpResponseError(error), isNetworkError(error)]).toEqual([false, false]);
    expect(hasLumtorErrorDetails(error)).toBe(false);
  },
);

it('applies custom code and details predicates', () => {
  const error = serverError('PAYMENT_DENIED', { type: 'LIMIT' });
  const isDenial = (code: string) => code === 'PAYMENT_DENIED';
  const ofType = (type: string) => (details: { type?: string }) => details.type === type;
  expect(isLumtorNetworkError(error, isDenial, ofType('LIMIT'))).toBe(true);
  expect(isLumtorNetworkError(error, isDenial, ofType('OTHER'))).toBe(false);
  // Without details the check fails before the details predicate is asked, even one that accepts
  // everything.
  expect(isLumtorNetworkError(serverError('PAYMENT_DENIED'), isDenial, () => true)).toBe(false);
  expect(isLumtorNetworkError(error, () => false)).toBe(false);
  expect(isFieldInvalid(undefined, 'email')).toBe(false);
});

it("returns the server's localized message, and has a generic one in every language", () => {
  const details = { localized_message: 'Nee, sorry' };
  expect(localizedMessageOfError(serverError('CONFLICT', details))).toBe('Nee, sorry');
  // An empty message disqualifies the whole error, so its localized text is ignored too.
  expect(localizedMessageOfError({ code: 'CONFLICT', message: '', details })).toBeUndefined();
  const messages = Object.values(Locale).map((locale) => {
    LocaleManager.getInstance().setLocale(locale);
    return LumtorError.generic.getMessage();
  });
  // Empty messages are dropped and equal ones collapse in the set, so 4 means four different
  // non-empty texts.
  expect(new Set(messages.filter(Boolean)).size).toBe(4);
});

it('uses the same error codes as the service', () => {
  // The check goes one way: the service may define further codes.
  expect(Object.values<string>(errorCodes)).toEqual(
    expect.arrayContaining(Object.values(ServerErrorCode)),
  );
});
