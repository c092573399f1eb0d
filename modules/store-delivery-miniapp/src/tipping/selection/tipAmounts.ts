import { getValidNumberFromPriceString, typingFormatPrice } from 'lumtor-store-design-system';

/** Reads the digits, because 2.55 * 100 is not 255. Decimals after the second are cut. */
export const textToCents = (text: string): number => {
  const [euros = '', decimals = ''] = getValidNumberFromPriceString(text).split('.');
  return Number(`${euros}${decimals.padEnd(2, '0').slice(0, 2)}`);
};

/** 250 gives "2,5", and 0 an empty field. */
export const centsToText = (cents: number): string => (cents ? typingFormatPrice(cents / 100) : '');

/** In cents; 0 is no limit. */
export interface TipLimits {
  minAmount: number;
  maxAmount: number;
}

/** An amount of 0 means no tip, which is always allowed. */
export const findBrokenLimit = (cents: number, { maxAmount, minAmount }: TipLimits) => {
  if (cents === 0) return undefined;
  if (cents < minAmount) return { name: 'Minimum', amount: minAmount } as const;
  if (maxAmount > 0 && cents > maxAmount) return { name: 'Maximum', amount: maxAmount } as const;
  return undefined;
};
