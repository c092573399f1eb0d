export type { DateLike } from './DateLike';
export { DateTimeFormatterImpl } from './DateTimeFormatterImpl';
export { isAfterNow, isToday, isTomorrow, isWithinWeek } from './dateTests';
