export const languages = ['de', 'en', 'fr', 'nl'] as const;
export type Language = (typeof languages)[number];
export type Localized = Record<Language, string>;

/** The language of an "Accept-Language" header; English when it is none of the shop's. */
export function languageOf(header: string | undefined): Language {
  const wanted = header?.slice(0, 2).toLowerCase();
  return languages.find((language) => language === wanted) ?? 'en';
}
