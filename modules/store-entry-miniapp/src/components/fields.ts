import {
  type FormInputRule,
  type FormInputState,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import { announceError, type TextInputProps } from 'lumtor-store-design-system';
import { fieldError } from 'lumtor-store-profile';
import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

export const useFieldRef = () => useRef<TextInput>(null);

export const invalidEmailError = () =>
  fieldError('Generic.InputField.EmailInputField.HelperInvalid');

export const emailRules = (): FormInputRule<string>[] => [
  {
    validator: validators.required,
    error: fieldError('Generic.InputField.EmailInputField.HelperEmpty'),
  },
  { validator: validators.email, error: invalidEmailError() },
];

/** An empty field breaks several rules at once; only the first is worth showing. */
export const firstError = ({ errors }: FormInputState<string>) => errors.slice(0, 1);

export const areValid = (...fields: FormInputState<string>[]): boolean =>
  fields.every(({ status }) => status === ValidationStatus.Valid);

/** Also reads out an error that was already there. */
export const announceFirstError = (...fields: FormInputState<string>[]): void => {
  announceError(fields.flatMap(({ errors }) => errors)[0]?.message);
};

export const focusInvalidField = (
  input: RefObject<TextInput | null>,
  field: FormInputState<string>,
): void => {
  input.current?.focus();
  announceFirstError(field);
};

/** `blurOnSubmit` is deprecated on phones, but react-native-web lacks `submitBehavior`. */
export const keepFocusOnSubmit = { blurOnSubmit: false } satisfies TextInputProps;

export const emailFieldProps = {
  ...keepFocusOnSubmit,
  autoCapitalize: 'none',
  autoComplete: 'email',
  autoCorrect: false,
  keyboardType: 'email-address',
  textContentType: 'emailAddress',
} satisfies TextInputProps;

export const passwordFieldProps = {
  ...keepFocusOnSubmit,
  autoCapitalize: 'none',
  autoCorrect: false,
  textContentType: 'password',
} satisfies TextInputProps;
