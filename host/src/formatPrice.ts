/*
 * Formats euro cents: 1250 keeps two decimals, and with `hideZeroCents` 1200 shows none.
 */
import type { Locale } from './sessions';

export const formatPrice = (cents: number, locale: Locale, { hideZeroCents = false } = {}) =>
  new Intl.NumberFormat(locale, {
    style: 'currency',
    currency: 'EUR',
    minimumFractionDigits: hideZeroCents && cents % 100 === 0 ? 0 : 2,
  }).format(cents / 100);
