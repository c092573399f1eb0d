export {
  type DateLike,
  DateTimeFormatterImpl,
  isAfterNow,
  isToday,
  isTomorrow,
  isWithinWeek,
} from './dates';
export {
  getSeasonalSuffix,
  type SeasonalEvent,
  SeasonalEvents,
  SeasonalEventType,
} from './seasons';
