import { currencySymbolForLocale, type Locale, type Translate } from 'lumtor-store-core';
import { extractEuroAndCents } from './euroAndCents';
import { EuroCurrencySymbol } from './formatPriceWithCurrency';

/** Spoken in the order in which people say a price: "23 € 45", "34 cents". */
export const getPriceAccessibilityLabel = (
  amount: number,
  locale: Locale,
  l10n: Translate,
): string => {
  const { centsValue, eurosValue } = extractEuroAndCents(Math.abs(amount));
  const symbol = currencySymbolForLocale(locale);
  if (amount === 0) return `0 ${symbol}`;

  const parts: (number | string)[] = [];
  // Readers skip a hyphen, but speak the minus sign.
  if (amount < 0) parts.push('−');
  if (eurosValue > 0) parts.push(eurosValue, symbol);
  if (centsValue > 0) parts.push(centsValue);
  if (eurosValue === 0) parts.push(l10n('Generic.Money.Cents.Value.COPY'));
  return parts.join(' ');
};

export const getAccessibilityPriceText = (amount: number): string => {
  const { centsValue, eurosValue } = extractEuroAndCents(amount);
  const euros = `${eurosValue} ${EuroCurrencySymbol}`;
  return centsValue > 0 ? `${euros} ${centsValue}` : euros;
};
