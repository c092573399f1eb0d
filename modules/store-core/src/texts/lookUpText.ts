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

/** Fallbacks for keys whose approved translation is empty, so that no label renders blank. */
const substituteTables: Partial<Record<Locale, Table>> = substitutes;

const placeholder = /%([1-4])\$s/g;
const warnedKeys = new Set<string>();

const handleMissingKey = (key: string | undefined, locale: Locale) => {
  if (__DEV__ && !warnedKeys.has(`${locale} ${key}`)) {
    warnedKeys.add(`${locale} ${key}`);
    console.warn(`Missing translation "${key}" for locale "${locale}"`);
  }
  return '';
};

const getOwn = (table: Table | undefined, key: string) =>
  table && Object.hasOwn(table, key) ? table[key] : undefined;

export const lookUpText = (
  locale: Locale,
  key: TextKey | undefined,
  args: readonly string[],
): string => {
  const text = key === undefined ? undefined : getOwn(tables[locale], key);
  if (text === undefined || key === undefined) return handleMissingKey(key, locale);
  const template = text || getOwn(substituteTables[locale], key) || '';
  // A single pass with a callback, so that "%1$s" or "$&" in an argument stays literal.
  return args.length === 0
    ? template
    : template.replace(placeholder, (_match, number) => args[Number(number) - 1] ?? '');
};
