const hour = 3_600_000;
const day = 24 * hour;

/** Tomorrow's and the next day's delivery windows, at the same hours each day (UTC). */
export function deliverySlots(now: number) {
  const midnight = now - (now % day);
  return [1, 2].flatMap((daysAhead) =>
    [9, 14, 18].map((start) => {
      const windowStart = midnight + daysAhead * day + start * hour;
      return {
        slotId: `slot-${daysAhead}-${start}`,
        windowStart: new Date(windowStart).toISOString(),
        windowEnd: new Date(windowStart + hour).toISOString(),
        cutOffTime: new Date(windowStart - 10 * hour).toISOString(),
        isAvailable: start !== 9,
        reserved: false,
        minimumOrderValue: 3500,
      };
    }),
  );
}
