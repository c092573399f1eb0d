import { cvv, expirationDate, number } from 'card-validator';
import type { TextInputProps } from 'react-native';
import { VaultFieldType } from './VaultFieldType';

const digitsOf = (text: string) => text.replace(/\D/g, '');

const formatCardNumber = (text: string) => {
  const { gaps = [4, 8, 12], lengths = [19] } = number(digitsOf(text)).card ?? {};
  const digits = digitsOf(text).slice(0, Math.max(...lengths));
  return [0, ...gaps]
    .map((start, index) => digits.slice(start, gaps[index]))
    .filter(Boolean)
    .join(' ');
};

const isDeletion = (text: string, previous: string) =>
  [...previous].some((_, index) => previous.slice(0, index) + previous.slice(index + 1) === text);

/** Never ends in the slash, or backspace could not get past it. */
const formatExpiryDate = (text: string, previous = '') => {
  // After a deletion the month is being corrected, and a zero would push the year's last digit out.
  const needsZero = /^([2-9]|1\/)/.test(text) && !isDeletion(text, previous);
  const digits = digitsOf(needsZero ? `0${text}` : text);
  // Autofill and pasting can give a four-digit year.
  const year = digits.length === 6 ? digits.slice(4) : digits.slice(2, 4);
  return [digits.slice(0, 2), year].filter(Boolean).join('/');
};

interface CardField {
  autoComplete: TextInputProps['autoComplete'];
  format(text: string, previous?: string): string;
  /** `cardNumber` is empty when the form has no such field. */
  isValid(text: string, cardNumber: string): boolean;
  toSubmitted(text: string): string;
}

export const cardFields: Record<VaultFieldType, CardField> = {
  [VaultFieldType.CardNumber]: {
    autoComplete: 'cc-number',
    format: formatCardNumber,
    isValid: (text) => number(text).isValid,
    toSubmitted: digitsOf,
  },
  [VaultFieldType.ExpDate]: {
    autoComplete: 'cc-exp',
    format: formatExpiryDate,
    isValid: (text) => text.length === 5 && expirationDate(text).isValid,
    toSubmitted: (text) => text,
  },
  [VaultFieldType.CVC]: {
    autoComplete: 'cc-csc',
    format: (text) => digitsOf(text).slice(0, 4),
    isValid: (text, cardNumber) => cvv(text, number(cardNumber).card?.code.size ?? [3, 4]).isValid,
    toSubmitted: (text) => text,
  },
};

export type CardBrand = 'masterCard' | 'unknown' | 'visa';

const brands: Partial<Record<string, CardBrand>> = { mastercard: 'masterCard', visa: 'visa' };

export const getCardBrand = (cardNumber: string): CardBrand =>
  brands[number(cardNumber).card?.type ?? ''] ?? 'unknown';
