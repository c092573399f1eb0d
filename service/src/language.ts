/**
 * One list from which the language type follows and against which request headers are matched.
 */
export const languages = ['de', 'en', 'fr', 'nl'] as const;
export type Language = (typeof languages)[number];
export type Localized = Record<Language, string>;

export const formatPrice = (cents: number, language: Language): string =>
  new Intl.NumberFormat(language, { style: 'currency', currency: 'EUR' }).format(cents / 100);

/** Parses an Accept-Language header. Falls back to English. */
export function parseLanguage(header: string | undefined): Language {
  // Looks at the first two letters, ignoring weights: "nl-BE,en;q=0.9" gives "nl", "es,fr" gives
  // "en".
  const requested = header?.slice(0, 2).toLowerCase();
  return languages.find((language) => language === requested) ?? 'en';
}
