import { countrySpecs, isValidIBAN } from 'ibantools';
import { Locale, LocaleManager, ValidationStatus } from 'lumtor-store-core';

export const MAX_IBAN_LENGTH = 34;

/** Undefined unless the text starts with the code of a country in the IBAN registry. */
const getCountryLength = (text: string) => {
  const country = countrySpecs[text.slice(0, 2)];
  return country?.IBANRegistry ? country.chars : undefined;
};

export const getIbanMaxLengthFromInput = (text: string): number =>
  getCountryLength(text) ?? MAX_IBAN_LENGTH;

/** True once the IBAN is complete, or as soon as it is clear that it names no country. */
export const shouldIbanGetValidated = (text: string): boolean =>
  text.length >= 2 && text.length === (getCountryLength(text) ?? text.length);

export const validateIban = (text: string): ValidationStatus =>
  isValidIBAN(text) ? ValidationStatus.Valid : ValidationStatus.Invalid;

/**
 * The field's next value, or undefined when the change is refused as a whole. The length follows the
 * new text's country, which a pasted IBAN can change.
 */
export const filterIbanInput = (typed: string, current = ''): string | undefined => {
  const text = typed.trim();
  const maxLength = getIbanMaxLengthFromInput(text);
  // A key press in a complete IBAN must not push out its last digit.
  const isFull = current.length === maxLength && text.length === maxLength + 1;
  return /^[0-9A-Z]*$/.test(text) && !isFull ? text.slice(0, maxLength) : undefined;
};

export const generatePlaceholderIban = (): string => {
  const locale = LocaleManager.getInstance().getLocale();
  const country = locale.toUpperCase();
  const length = getIbanMaxLengthFromInput(country);
  return locale === Locale.nl_NL ? 'NL00BANK'.padEnd(length, '0') : country.padEnd(length, 'X');
};
