import type { Locale } from './sessions';

/** As customers in Europe write dates, also in English. */
const createFormat = (locale: Locale, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(locale === 'en' ? 'en-GB' : locale, options);

export const formatDay = (date: string, locale: Locale) =>
  createFormat(locale, { weekday: 'long', day: 'numeric', month: 'long' }).format(new Date(date));

/** The day and the times, short enough for a title bar. */
export const formatSlot = (start: string, end: string, locale: Locale) =>
  createFormat(locale, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    hour: '2-digit',
    minute: '2-digit',
  }).formatRange(new Date(start), new Date(end));

export const formatTimes = (start: string, end: string, locale: Locale) =>
  createFormat(locale, { timeStyle: 'short' }).formatRange(new Date(start), new Date(end));
