export {
  DateTimeFormatterImpl,
  isAfterNow,
  isToday,
  isTomorrow,
  isWithinWeek,
} from './dates';
export {
  getSeasonalSuffix,
  SeasonalEvents,
  SeasonalEventType,
} from './seasons';
