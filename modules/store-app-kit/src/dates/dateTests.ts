import dayjs from 'dayjs';
import type { DateLike } from './DateLike';

const fallsOnDay = (date: DateLike, daysFromNow: number) =>
  dayjs(date).isSame(dayjs().add(daysFromNow, 'day'), 'day');

export const isToday = (date: DateLike): boolean => fallsOnDay(date, 0);

export const isTomorrow = (date: DateLike): boolean => fallsOnDay(date, 1);

export const isAfterNow = (date: DateLike): boolean => dayjs(date).isAfter(dayjs());

/** Today and the six days after it: those that the name of a weekday tells apart. */
export const isWithinWeek = (date: DateLike): boolean => {
  const today = dayjs().startOf('day');
  return !dayjs(date).isBefore(today) && dayjs(date).isBefore(today.add(7, 'day'));
};
