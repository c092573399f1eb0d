import type { Cart } from '../markup';
// Not through its index, which needs a phone or a browser: the benchmark runs without.
import { isFeatureEnabled } from '../models/isFeatureEnabled';

/** What the host shows on its basket, in cents; nothing while the cart has no such total. */
export const badgeTotal = (cart: Cart, featureFlags: readonly string[]): number | undefined => {
  const flags = featureFlags.map((name) => ({ name }));
  const total = isFeatureEnabled(flags, 'CART_BADGE_SUBTOTAL')
    ? cart.sellingUnitsTotalPrice
    : cart.checkoutTotalPrice;
  return typeof total === 'number' ? Math.max(total, 0) : undefined;
};
