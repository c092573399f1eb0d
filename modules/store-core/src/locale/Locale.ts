export const Locale = {
  de_DE: 'de',
  en_US: 'en',
  fr_FR: 'fr',
  nl_NL: 'nl',
} as const;
export type Locale = (typeof Locale)[keyof typeof Locale];

export const supportedCountries = ['NL', 'DE', 'FR'] as const;
export type Country = (typeof supportedCountries)[number];

/** English comes last: it stands for every device that speaks none of the others. */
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
