export const Locale = {
  de_DE: 'de',
  en_US: 'en',
  fr_FR: 'fr',
  nl_NL: 'nl',
} as const;
export type Locale = (typeof Locale)[keyof typeof Locale];

export const supportedCountries = ['NL', 'DE', 'FR'] as const;
export type Country = (typeof supportedCountries)[number];

/** English is last because it is the fallback when matching the device locale. */
export const supportedLocales: readonly Locale[] = [
  Locale.nl_NL,
  Locale.de_DE,
  Locale.fr_FR,
  Locale.en_US,
];

const localeByCountry: Record<Country, Locale> = {
  DE: Locale.de_DE,
  FR: Locale.fr_FR,
  NL: Locale.nl_NL,
};

/** Also accepts a country code, which is what registration passes. */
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

/** The same for all locales: screen readers pronounce the symbol in the user's language. */
export const currencySymbolForLocale = (_locale: Locale): string => '€';
