import {
  type FormInputError,
  type FormInputRule,
  type FormInputState,
  type TextKey,
  type Translate,
  ValidationStatus,
  validators,
} from 'lumtor-store-core';
import { accessibilityAnnouncement, type TextInputProps } from 'lumtor-store-design-system';
import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';

export const useFieldRef = () => useRef<TextInput>(null);

export const fieldError = (l10n: Translate, key: TextKey): FormInputError => ({
  message: l10n(key),
  testID: key.replace(/\.COPY$/, ''),
});

export const invalidEmailError = (l10n: Translate) =>
  fieldError(l10n, 'Generic.InputField.EmailInputField.HelperInvalid.COPY');

export const emailRules = (l10n: Translate): FormInputRule<string>[] => [
  {
    validator: validators.required,
    error: fieldError(l10n, 'Generic.InputField.EmailInputField.HelperEmpty.COPY'),
  },
  { validator: validators.email, error: invalidEmailError(l10n) },
];

/** An empty field breaks several rules at once; only the first is worth showing. */
export const firstError = ({ errors }: FormInputState<string>) => errors.slice(0, 1);

export const areValid = (...fields: FormInputState<string>[]): boolean =>
  fields.every(({ status }) => status === ValidationStatus.Valid);

export const focusInvalidField = (
  input: RefObject<TextInput | null>,
  { errors: [error] }: FormInputState<string>,
): void => {
  input.current?.focus();
  if (error) accessibilityAnnouncement(error.message);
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
