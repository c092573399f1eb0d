import type { Locale } from '../locale';
import type nl from './nl.json';

/** The Dutch table holds every key. */
export type TextKey = keyof typeof nl;

type Table = Readonly<Partial<Record<string, string>>>;

/** Not imported, which would evaluate all four languages before the first text can be shown. */
const loaders: Record<Locale, () => Table> = {
  de: () => require('./de.json'),
  en: () => require('./en.json'),
  fr: () => require('./fr.json'),
  nl: () => require('./nl.json'),
};

const tables: Partial<Record<Locale, Table>> = {};

const getTable = (locale: Locale) => {
  tables[locale] ??= loaders[locale]?.();
  return tables[locale];
};

/** Fallbacks for keys whose approved translation is empty, so that no label renders blank. */
const getSubstitutes = (locale: Locale): Table | undefined => require('./substitutes.json')[locale];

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
  const text = key === undefined ? undefined : getOwn(getTable(locale), key);
  if (text === undefined || key === undefined) return handleMissingKey(key, locale);
  const template = text || getOwn(getSubstitutes(locale), key) || '';
  // A single pass with a callback, so that "%1$s" or "$&" in an argument stays literal.
  return args.length === 0
    ? template
    : template.replace(placeholder, (_match, number) => args[Number(number) - 1] ?? '');
};
