/*
 * Turns a sign and two whole numbers into one phrase for a screen reader.
 */
import { LocaleManager, TranslationProviderImpl } from 'lumtor-store-core';
import { getPriceAccessibilityLabel } from '../../../prices';

/** What the sign and the digits mean together. */
export const spokenPrice = (sign: string, euros: number, cents: number): string => {
  // 3 and 5 make 305.
  const amount = 100 * euros + cents;
  const isNegative = sign === '-';
  const price = getPriceAccessibilityLabel(
    isNegative ? -amount : amount,
    LocaleManager.getInstance().getLocale(),
    TranslationProviderImpl.getInstance().translate,
  );
  // A minus is already in the amount; another sign goes in front.
  return sign && !isNegative ? `${sign} ${price}` : price;
};
