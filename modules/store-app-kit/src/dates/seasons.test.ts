import { Locale, LocaleManager } from 'lumtor-store-core';
import { getEasterPeriod } from './seasons';

// `SeasonalEvents` reads the year when the module loads.
jest.useFakeTimers({ now: new Date(2026, 0, 1) });
const { getSeasonalSuffix }: typeof import('./seasons') = require('./seasons');
afterAll(() => jest.useRealTimers());

const suffixIn = (locale: Locale): string => {
  LocaleManager.getInstance().setLocale(locale);
  return getSeasonalSuffix();
};

it.each([
  [11, 16, '', ''],
  [11, 17, 'Sinterklaas', ''],
  [12, 5, 'Sinterklaas', ''],
  [12, 6, 'Christmas', 'Christmas'],
  [12, 26, 'Christmas', 'Christmas'],
  [12, 27, '', ''],
  [3, 21, '', ''],
  [3, 22, 'Easter', 'Easter'],
  [4, 6, 'Easter', 'Easter'],
  [4, 7, '', ''],
])('on %d/%d the suffix is "%s" in the Netherlands and "%s" in Germany', (month, day, nl, de) => {
  jest.setSystemTime(new Date(2026, month - 1, day, 18));
  expect(suffixIn(Locale.nl_NL)).toBe(nl);
  expect(suffixIn(Locale.de_DE)).toBe(de);
});

it.each([
  [2024, 4, 1],
  [2025, 4, 21],
  [2027, 3, 29],
  [2038, 4, 26],
  [2049, 4, 19],
  [2076, 4, 20],
])('the Easter period of %d ends on %d/%d', (year, month, day) => {
  expect(getEasterPeriod(year).endDate).toEqual(new Date(year, month - 1, day));
});
