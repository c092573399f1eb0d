import { type Country, Locale, supportedCountries } from './Locale';

const localeByCountry: Record<Country, Locale> = {
  DE: Locale.de_DE,
  FR: Locale.fr_FR,
  NL: Locale.nl_NL,
};

/** Takes a locale or, as the registration hands it over, a country code. */
export const supportedCountryForLocale = (locale: string): Country | undefined =>
  supportedCountries.find((country) => country === locale || localeByCountry[country] === locale);

export const localeForCountry = (country: Country): Locale => localeByCountry[country];

type SymbolPosition = 'prefix' | 'suffix';

const symbolPositions: Record<Locale, SymbolPosition> = {
  de: 'suffix',
  en: 'prefix',
  fr: 'suffix',
  nl: 'prefix',
};

export const currencySymbolPositionForLocale = (locale: Locale): SymbolPosition =>
  symbolPositions[locale];

/** The sign itself: screen readers speak it in the customer's own language. */
export const currencySymbolForLocale = (_locale: Locale): string => '€';
