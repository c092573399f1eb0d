import type { Locale } from './sessions';

/**
 * As customers in Europe write dates, also in English. Creating a formatter takes far longer than
 * using it, which long lists would show.
 */
const createFormats = (options: Intl.DateTimeFormatOptions) => {
  const formats = new Map<Locale, Intl.DateTimeFormat>();
  return (locale: Locale) => {
    const format =
      formats.get(locale) ?? new Intl.DateTimeFormat(locale === 'en' ? 'en-GB' : locale, options);
    formats.set(locale, format);
    return format;
  };
};

const dayFormat = createFormats({ weekday: 'long', day: 'numeric', month: 'long' });
const slotFormat = createFormats({
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  hour: '2-digit',
  minute: '2-digit',
});
const timeFormat = createFormats({ timeStyle: 'short' });

export const formatDay = (date: string, locale: Locale) => dayFormat(locale).format(new Date(date));

/** The day and the times, short enough for a title bar. */
export const formatSlot = (start: string, end: string, locale: Locale) =>
  slotFormat(locale).formatRange(new Date(start), new Date(end));

export const formatTimes = (start: string, end: string, locale: Locale) =>
  timeFormat(locale).formatRange(new Date(start), new Date(end));
