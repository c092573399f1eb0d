import { Locale, LocaleManager } from 'lumtor-store-core';
import { AppState } from 'react-native';
import { DateTimeFormatterImpl, isAfterNow, isToday, isTomorrow, isWithinWeek } from '.';

const formatter = DateTimeFormatterImpl.getInstance();

// A Wednesday.
const now = new Date(2026, 11, 30, 22, 30);
beforeAll(() => jest.useFakeTimers({ now }));
afterAll(() => jest.useRealTimers());

it.each([
  [Locale.de_DE, 'D. MMMM YYYY', '1. März 2026', 'in 2 Tagen', '2 Tage'],
  [Locale.nl_NL, 'dddd D MMMM', 'zondag 1 maart', 'over 2 dagen', '2 dagen'],
  [Locale.fr_FR, 'dddd', 'dimanche', 'dans 2 jours', '2 jours'],
  [Locale.en_US, 'HH:mm', '09:05', 'in 2 days', '2 days'],
])('formats in %s as soon as that locale is set', (locale, pattern, formatted, relative, bare) => {
  LocaleManager.getInstance().setLocale(locale);
  const date = new Date(2026, 2, 1, 9, 5);
  for (const sameDate of [date, date.getTime(), date.toISOString()]) {
    expect(formatter.format(sameDate, pattern)).toBe(formatted);
  }
  expect(formatter.formatDate(date, pattern)).toBe(formatted);
  const inTwoDays = new Date(2027, 0, 1, 22, 30);
  expect(formatter.relativeFormat(inTwoDays)).toBe(relative);
  expect(formatter.relativeFormat(inTwoDays, true)).toBe(bare);
});

it.each([
  ['last night', new Date(2026, 11, 29, 23, 59), []],
  ['this morning', new Date(2026, 11, 30, 0, 0), ['today', 'within the week']],
  ['in an hour', new Date(2026, 11, 30, 23, 30), ['today', 'within the week', 'to come']],
  ['in two hours', new Date(2026, 11, 31, 0, 30), ['tomorrow', 'within the week', 'to come']],
  ['next Tuesday', new Date(2027, 0, 5, 23, 59), ['within the week', 'to come']],
  ['a Wednesday again', new Date(2027, 0, 6, 0, 0), ['to come']],
])('classifies %s', (_name, date, places) => {
  const tests = {
    today: isToday,
    tomorrow: isTomorrow,
    'within the week': isWithinWeek,
    'to come': isAfterNow,
  };
  const found = Object.entries(tests).flatMap(([place, test]) => (test(date) ? [place] : []));
  expect(found).toEqual(places);
});

it('names the hour in the time zone that the phone has when the app comes back', () => {
  // As in Hermes, a date keeps its hour, and the zone only counts after a date that is new.
  let [zone, cachedZone] = [9, 9];
  const knownDates = new Set<number>();
  const getHours = jest.spyOn(Date.prototype, 'getHours').mockImplementation(function (this: Date) {
    const hours = (this.getUTCHours() + cachedZone) % 24;
    if (!knownDates.has(this.getTime())) cachedZone = zone;
    knownDates.add(this.getTime());
    return hours;
  });
  const deadline = '2026-12-30T12:00:00Z';
  expect(formatter.format(deadline, 'HH:mm')).toBe('21:00');

  zone = 1;
  for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
    if (event === 'change') listener('active');
  }
  expect(formatter.format(deadline, 'HH:mm')).toBe('13:00');
  getHours.mockRestore();
});
