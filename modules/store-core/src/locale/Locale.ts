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
