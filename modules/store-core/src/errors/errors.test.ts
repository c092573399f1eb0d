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

const meaningOf = (error: unknown) =>
  Object.entries(predicates).flatMap(([name, holds]) => (holds(error) ? [name] : []));

const refusal = (code: string, details?: unknown) => ({ code, message: 'No', details });

it.each([
  [refusal('CONFLICT', {}), ['isConflictRequestError']],
  [refusal('CONFLICT'), []],
  [refusal('INVALID_DATA', { field: 'email' }), ['isInvalidDataError']],
  [refusal('INVALID_DATA'), []],
  [
    refusal('INVALID_DATA', { fields: ['email', 'postcode'] }),
    ['isAddressInvalidError', 'isInvalidDataError'],
  ],
  [refusal('ADDRESS_NOT_FOUND'), ['isAddressInvalidError']],
  [refusal('ADDRESS_NOT_SUPPORTED'), ['isAddressNotSupportedError']],
  [refusal('AUTH_INVALID_CRED'), ['isInvalidCredentialsError']],
  [refusal('TWO_FACTOR_AUTHENTICATION_REQUIRED'), ['isCommonNetworkError']],
  [{ ...refusal('CONFLICT', {}), message: '' }, []],
])('tells refusals apart: %j', (error, meaning) => {
  expect(meaningOf(error)).toEqual(meaning);
});

it.each([undefined, null, 'Unable to retrieve session.', 7, [], { response: null }, new Error()])(
  'takes %p for what it is: no refusal and no lost answer',
  (failure) => {
    expect(meaningOf(failure)).toEqual([]);
    expect(serverErrorOf(failure)).toBeUndefined();
    expect(localizedMessageOfError(failure)).toBeUndefined();
    expect([isHttpResponseError(failure), isNetworkError(failure)]).toEqual([false, false]);
    expect(hasLumtorErrorDetails(failure)).toBe(false);
  },
);

it('asks the predicates that a caller adds', () => {
  const error = refusal('PAYMENT_DENIED', { type: 'LIMIT' });
  const isDenial = (code: string) => code === 'PAYMENT_DENIED';
  const ofType = (type: string) => (details: { type?: string }) => details.type === type;
  expect(isLumtorNetworkError(error, isDenial, ofType('LIMIT'))).toBe(true);
  expect(isLumtorNetworkError(error, isDenial, ofType('OTHER'))).toBe(false);
  expect(isLumtorNetworkError(refusal('PAYMENT_DENIED'), isDenial, () => true)).toBe(false);
  expect(isLumtorNetworkError(error, () => false)).toBe(false);
  expect(isFieldInvalid(undefined, 'email')).toBe(false);
});

it("prefers the server's words, and has some of its own in every language", () => {
  const details = { localized_message: 'Nee, sorry' };
  expect(localizedMessageOfError(refusal('CONFLICT', details))).toBe('Nee, sorry');
  expect(localizedMessageOfError({ code: 'CONFLICT', message: '', details })).toBeUndefined();
  const words = Object.values(Locale).map((locale) => {
    LocaleManager.getInstance().setLocale(locale);
    return LumtorError.generic.getMessage();
  });
  expect(new Set(words.filter(Boolean)).size).toBe(4);
});

it('knows the codes by the names that the service gives them', () => {
  expect(Object.values<string>(errorCodes)).toEqual(
    expect.arrayContaining(Object.values(ServerErrorCode)),
  );
});
