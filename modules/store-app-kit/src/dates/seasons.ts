import dayjs from 'dayjs';
import { Locale, LocaleManager } from 'lumtor-store-core';

export enum SeasonalEventType {
  Christmas = 'Christmas',
  Easter = 'Easter',
  Sinterklaas = 'Sinterklaas',
}

interface SeasonalEvent {
  type: SeasonalEventType;
  /** Both dates are local midnight, and both days are included. */
  startDate: Date;
  endDate: Date;
  /** Defaults to all markets. */
  markets?: readonly Locale[];
}

/** The Paschal full moon, by Gauss's Easter algorithm. Valid from 1900 to 2099. */
const paschalFullMoon = (year: number): Date => {
  const yearOfCycle = year % 19;
  const delay = (19 * yearOfCycle + 24) % 30;
  const isTooLate = delay === 29 || (delay === 28 && yearOfCycle > 10);
  return new Date(year, 2, 21 + delay - (isTooLate ? 1 : 0));
};

const daysAfter = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

/** Two weeks before Easter Sunday, the first Sunday after the full moon, to Easter Monday. */
export const getEasterPeriod = (year: number): { startDate: Date; endDate: Date } => {
  const moon = paschalFullMoon(year);
  const sunday = daysAfter(moon, 7 - moon.getDay());
  return { startDate: daysAfter(sunday, -14), endDate: daysAfter(sunday, 1) };
};

const year = new Date().getFullYear();

/** For the year in which the app was started. */
export const SeasonalEvents: readonly SeasonalEvent[] = [
  {
    type: SeasonalEventType.Christmas,
    startDate: new Date(year, 11, 6),
    endDate: new Date(year, 11, 26),
  },
  {
    type: SeasonalEventType.Sinterklaas,
    startDate: new Date(year, 10, 17),
    endDate: new Date(year, 11, 5),
    markets: [Locale.nl_NL],
  },
  { type: SeasonalEventType.Easter, ...getEasterPeriod(year) },
];

/**
 * The asset key suffix of the current season, such as "Easter", or "" outside of any season. Not
 * every asset has a seasonal variant.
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
