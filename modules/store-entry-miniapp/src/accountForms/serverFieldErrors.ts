import { isError } from 'lumtor-store-app-kit';
import { type FormInputError, isFieldInvalid, localizedMessageOfError } from 'lumtor-store-core';
import type { FormState } from './formStates';

/** One error if the server refused `field`: its localized message, or else the fallback. */
export const serverFieldErrors = (
  state: FormState,
  field: string,
  fallback: FormInputError,
): FormInputError[] =>
  isError(state) && isFieldInvalid(state.data?.details, field)
    ? [{ ...fallback, message: localizedMessageOfError(state.data) ?? fallback.message }]
    : [];
