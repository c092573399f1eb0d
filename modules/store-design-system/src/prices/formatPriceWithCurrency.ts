import { extractEuroAndCents } from './euroAndCents';

export const EuroCurrencySymbol = '€';

interface FormatOptions {
  /** Puts a blank between the amount and the symbol. */
  hasSpacing?: boolean;
  hideZeroCents?: boolean;
}

export const formatPriceWithCurrency = (
  amount: number,
  symbolPosition: string,
  { hasSpacing = false, hideZeroCents = false }: FormatOptions = {},
): string => {
  const { centsValue, eurosValue } = extractEuroAndCents(amount);
  const number = hideZeroCents && centsValue === 0 ? `${eurosValue}` : (amount / 100).toFixed(2);
  const parts =
    symbolPosition === 'prefix' ? [EuroCurrencySymbol, number] : [number, EuroCurrencySymbol];
  return parts.join(hasSpacing ? ' ' : '');
};
