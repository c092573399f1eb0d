/** The spring's full moon by the church's calendar; valid from 1900 to 2099. */
const easterMoon = (year: number): Date => {
  const yearOfCycle = year % 19;
  const delay = (19 * yearOfCycle + 24) % 30;
  const isTooLate = delay === 29 || (delay === 28 && yearOfCycle > 10);
  return new Date(year, 2, 21 + delay - (isTooLate ? 1 : 0));
};

const daysAfter = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days);

/** Two weeks before Easter Sunday, the first Sunday after the full moon, to Easter Monday. */
export const getEasterPeriod = (year: number): { startDate: Date; endDate: Date } => {
  const moon = easterMoon(year);
  const sunday = daysAfter(moon, 7 - moon.getDay());
  return { startDate: daysAfter(sunday, -14), endDate: daysAfter(sunday, 1) };
};
