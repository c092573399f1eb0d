import type { LegacyCart, LegacyDeposit } from 'lumtor-store-core';

/** All totals are in cents. */
export const totalDeposit = (breakdown: readonly LegacyDeposit[]): number =>
  breakdown.reduce((total, { count, value }) => total + count * value, 0);

/** Below 0 when the host tells fees but no total to pay. */
export const totalBeforeFees = ({
  checkoutTotalPrice,
  fees,
  depositBreakdown,
}: LegacyCart): number =>
  (checkoutTotalPrice ?? 0) -
  (fees ?? []).reduce((total, { amount }) => total + amount, 0) -
  totalDeposit(depositBreakdown ?? []);
