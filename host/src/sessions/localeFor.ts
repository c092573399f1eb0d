import { type Locale, locales } from './sessions';

/** Reads "DE", "de", "de-AT" and "en_GB" alike; nothing for a language that the app doesn't speak. */
export const localeFor = (code: unknown): Locale | undefined => {
  const [language] = String(code).toLowerCase().split(/[-_]/);
  return locales.find((locale) => locale === language);
};
