export const SeasonalityReason = {
  Holiday: 'HOLIDAY',
  Regular: 'REGULAR',
} as const;
export type SeasonalityReason = (typeof SeasonalityReason)[keyof typeof SeasonalityReason];
