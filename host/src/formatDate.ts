import type { Locale } from './sessions';

/** As customers in Europe write dates, also in English. */
const createFormat = (locale: Locale, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(locale === 'en' ? 'en-GB' : locale, options);

export const formatDay = (date: string, locale: Locale) =>
  createFormat(locale, { weekday: 'long', day: 'numeric', month: 'long' }).format(new Date(date));

export const formatTimes = (start: string, end: string, locale: Locale) =>
  createFormat(locale, { timeStyle: 'short' }).formatRange(new Date(start), new Date(end));
