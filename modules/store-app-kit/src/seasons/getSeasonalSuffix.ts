import dayjs from 'dayjs';
import { LocaleManager } from 'lumtor-store-core';
import { SeasonalEvents } from './SeasonalEvents';

/**
 * What the key of a picture ends in for its variant of the season, such as "Easter"; empty between
 * the seasons. Not every picture has a variant.
 */
export const getSeasonalSuffix = (): string => {
  const today = dayjs().startOf('day');
  const locale = LocaleManager.getInstance().getLocale();
  const current = SeasonalEvents.find(
    ({ endDate, markets, startDate }) =>
      !today.isBefore(startDate) &&
      !today.isAfter(endDate) &&
      (!markets || markets.includes(locale)),
  );
  return current?.type ?? '';
};
