import type { LegacyCart, LegacyDeposit } from 'lumtor-store-core';

/** In cents. */
export const totalDeposit = (breakdown: readonly LegacyDeposit[]): number =>
  breakdown.reduce((total, { count, value }) => total + count * value, 0);

/** In cents. Negative if the host sends fees but no checkout total. */
export const totalBeforeFees = ({
  checkoutTotalPrice,
  fees,
  depositBreakdown,
}: LegacyCart): number =>
  (checkoutTotalPrice ?? 0) -
  (fees ?? []).reduce((total, { amount }) => total + amount, 0) -
  totalDeposit(depositBreakdown ?? []);
