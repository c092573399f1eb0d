import { Locale, LocaleManager, TranslationProviderImpl } from 'lumtor-store-core';
import {
  extractEuroAndCents,
  formatPriceWithCurrency,
  getAccessibilityPriceText,
  getPriceAccessibilityLabel,
  getValidNumberFromPriceString,
  toPriceWithSign,
  typingFormatPrice,
} from '.';

it.each([
  [2345, 23, 45],
  [-250, -2, -50],
  [-99, 0, -99],
  [-200, -2, 0],
  [0, 0, 0],
])('splits %s cents', (amount, eurosValue, centsValue) => {
  expect(extractEuroAndCents(amount)).toEqual({ eurosValue, centsValue });
  expect(toPriceWithSign(amount)).toEqual({
    eurosValue: Math.abs(eurosValue),
    centsValue: Math.abs(centsValue),
    isNegative: amount < 0,
  });
});

it.each([
  [2345, 'prefix', undefined, '€23.45'],
  [2345, 'suffix', { hasSpacing: true }, '23.45 €'],
  [500, 'prefix', { hideZeroCents: true }, '€5'],
  [500, 'prefix', {}, '€5.00'],
  [1250, 'prefix', { hideZeroCents: true }, '€12.50'],
  [0, 'prefix', { hideZeroCents: true }, '€0'],
  [1005, 'suffix', undefined, '10.05€'],
  [-250, 'suffix', { hasSpacing: true }, '-2.50 €'],
  [-50, 'suffix', undefined, '-0.50€'],
  [333333, 'suffix', undefined, '3333.33€'],
])('formats %s cents with the symbol as %s and %j', (amount, position, options, expected) => {
  expect(formatPriceWithCurrency(amount, position, options)).toBe(expected);
});

it.each([
  [2345, Locale.en_US, '23 € 45'],
  [1200, Locale.de_DE, '12 €'],
  [34, Locale.en_US, '34 cents'],
  [1, Locale.nl_NL, '1 cent'],
  [0, Locale.fr_FR, '0 €'],
  [-150, Locale.en_US, '− 1 € 50'],
  [-50, Locale.en_US, '− 50 cents'],
])('labels %s cents in "%s"', (amount, locale, expected) => {
  LocaleManager.getInstance().setLocale(locale);
  const { translate } = TranslationProviderImpl.getInstance();
  expect(getPriceAccessibilityLabel(amount, locale, translate)).toBe(expected);
});

it('labels a price without a locale', () => {
  expect([2345, 5, 1200].map(getAccessibilityPriceText)).toEqual(['23 € 45', '0 € 5', '12 €']);
});

it.each([
  ['12,50', '12.50', '12,50'],
  ['1,2,3', '1.23', '1,23'],
  ['1.2.3', '1.23', '1,23'],
  ['€ 7', '7', '7'],
  ['.5', '.5', ',5'],
  ['.', '.', '0,'],
  ['000', '000', '0'],
  ['007', '007', '7'],
  ['0100', '0100', '100'],
  ['0,99', '0.99', '0,99'],
  ['05.5', '05.5', '05,5'],
  ['free', '', ''],
])('parses the input "%s"', (typed, number, shown) => {
  expect(getValidNumberFromPriceString(typed)).toBe(number);
  expect(typingFormatPrice(typed)).toBe(shown);
});
