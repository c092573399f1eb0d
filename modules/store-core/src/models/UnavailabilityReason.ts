export const UnavailabilityReason = {
  Available: 'AVAILABLE',
  OutOfAssortment: 'OUT_OF_ASSORTMENT',
  OutOfSeason: 'OUT_OF_SEASON',
  OutOfStock: 'OUT_OF_STOCK',
  TemporarilyUnavailable: 'TEMPORARILY_UNAVAILABLE',
  Unknown: 'UNKNOWN',
} as const;
export type UnavailabilityReason = (typeof UnavailabilityReason)[keyof typeof UnavailabilityReason];
