import { Locale } from 'lumtor-store-core';
import { getEasterPeriod } from './getEasterPeriod';

export enum SeasonalEventType {
  Christmas = 'Christmas',
  Easter = 'Easter',
  Sinterklaas = 'Sinterklaas',
}

export interface SeasonalEvent {
  type: SeasonalEventType;
  /** Local midnight, like the end, whose day still counts. */
  startDate: Date;
  endDate: Date;
  /** Without them it is celebrated everywhere. */
  markets?: readonly Locale[];
}

const year = new Date().getFullYear();

/** Those of the year in which the app was started. */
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
