export { getSeasonalSuffix } from './getSeasonalSuffix';
export { type SeasonalEvent, SeasonalEvents, SeasonalEventType } from './SeasonalEvents';
