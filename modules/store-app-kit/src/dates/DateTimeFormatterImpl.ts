import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import 'dayjs/locale/de';
import 'dayjs/locale/fr';
import 'dayjs/locale/nl';
import { LocaleManager } from 'lumtor-store-core';
import type { DateLike } from './DateLike';

dayjs.extend(relativeTime);

/** Writes dates in the language that is set at that moment. */
export class DateTimeFormatterImpl {
  private static instance?: DateTimeFormatterImpl;

  static getInstance(): DateTimeFormatterImpl {
    DateTimeFormatterImpl.instance ??= new DateTimeFormatterImpl();
    return DateTimeFormatterImpl.instance;
  }

  private readonly localized = (date: DateLike) =>
    dayjs(date).locale(LocaleManager.getInstance().getLocale());

  /** The pattern's tokens are such as "dddd", "D", "MMMM", "YYYY", "HH:mm". */
  format = (date: DateLike, pattern: string): string => this.localized(date).format(pattern);

  formatDate = this.format;

  /** Such as "in 5 minutes"; bare, "5 minutes", for a text that has its own "in". */
  relativeFormat = (date: DateLike, isBare = false): string => this.localized(date).fromNow(isBare);
}
