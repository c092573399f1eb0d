import type { Locale } from '../locale';
import de from './de.json';
import en from './en.json';
import fr from './fr.json';
import nl from './nl.json';
import substitutes from './substitutes.json';

/** The Dutch table holds every key. */
export type TextKey = keyof typeof nl;

type Table = Readonly<Partial<Record<string, string>>>;

const tables: Record<Locale, Table> = { de, en, fr, nl };

/** Texts for screens whose agreed text is empty: a button without a title helps nobody. */
const substitutesOf: Partial<Record<Locale, Table>> = substitutes;

const placeholder = /%([1-4])\$s/g;
const warnedOf = new Set<string>();

const unknownText = (key: string | undefined, locale: Locale) => {
  if (__DEV__ && !warnedOf.has(`${locale} ${key}`)) {
    warnedOf.add(`${locale} ${key}`);
    console.warn(`No text "${key}" in the table "${locale}"`);
  }
  return '';
};

const own = (table: Table | undefined, key: string) =>
  table && Object.hasOwn(table, key) ? table[key] : undefined;

export const lookUpText = (
  locale: Locale,
  key: TextKey | undefined,
  args: readonly string[],
): string => {
  const text = key === undefined ? undefined : own(tables[locale], key);
  if (text === undefined || key === undefined) return unknownText(key, locale);
  const shown = text || own(substitutesOf[locale], key) || '';
  // One pass: an argument that holds "%1$s" or "$&" is an ordinary text.
  return args.length === 0
    ? shown
    : shown.replace(placeholder, (_match, number) => args[Number(number) - 1] ?? '');
};
