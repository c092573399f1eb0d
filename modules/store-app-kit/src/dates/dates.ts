import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import 'dayjs/locale/de';
import 'dayjs/locale/fr';
import 'dayjs/locale/nl';
import { LocaleManager } from 'lumtor-store-core';
import { AppState } from 'react-native';

dayjs.extend(relativeTime);

/**
 * Hermes caches the time zone, and notices a new one only when it computes a date that it has not
 * cached. Can go when React Native calls `resetTimezoneCache` of Hermes; 0.87 does not.
 */
const refreshTimeZone = () => void new Date(Math.random() * 2e12).getHours();
refreshTimeZone();
AppState.addEventListener('change', refreshTimeZone);

/** A date, a timestamp in milliseconds or an ISO 8601 string. */
type DateLike = Date | number | string;

/** Formats dates in the current locale. */
export class DateTimeFormatterImpl {
  private static instance?: DateTimeFormatterImpl;

  static getInstance(): DateTimeFormatterImpl {
    DateTimeFormatterImpl.instance ??= new DateTimeFormatterImpl();
    return DateTimeFormatterImpl.instance;
  }

  private readonly localized = (date: DateLike) =>
    dayjs(date).locale(LocaleManager.getInstance().getLocale());

  /** Takes Day.js tokens: "dddd", "D", "MMMM", "YYYY", "HH:mm". */
  format = (date: DateLike, pattern: string): string => this.localized(date).format(pattern);

  formatDate = this.format;

  /** "in 5 minutes", or "5 minutes" with `withoutSuffix`. */
  relativeFormat = (date: DateLike, withoutSuffix = false): string =>
    this.localized(date).fromNow(withoutSuffix);
}

const fallsOnDay = (date: DateLike, daysFromNow: number) =>
  dayjs(date).isSame(dayjs().add(daysFromNow, 'day'), 'day');

export const isToday = (date: DateLike): boolean => fallsOnDay(date, 0);

export const isTomorrow = (date: DateLike): boolean => fallsOnDay(date, 1);

export const isAfterNow = (date: DateLike): boolean => dayjs(date).isAfter(dayjs());

/** Today and the next six days, for which a weekday name is unambiguous. */
export const isWithinWeek = (date: DateLike): boolean => {
  const today = dayjs().startOf('day');
  return !dayjs(date).isBefore(today) && dayjs(date).isBefore(today.add(7, 'day'));
};
