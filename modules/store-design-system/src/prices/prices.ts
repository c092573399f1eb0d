import { currencySymbolForLocale, type Locale, type Translate } from 'lumtor-store-core';

export interface EuroAndCents {
  eurosValue: number;
  centsValue: number;
}

/** Both parts keep the sign: -250 is -2 euros and -50 cents. */
export const extractEuroAndCents = (amount: number): EuroAndCents => ({
  // Adding 0 turns -0 into 0.
  eurosValue: Math.trunc(amount / 100) + 0,
  centsValue: (amount % 100) + 0,
});

/** Absolute values, with the sign as a separate flag. */
export const toPriceWithSign = (amount: number): EuroAndCents & { isNegative: boolean } => ({
  ...extractEuroAndCents(Math.abs(amount)),
  isNegative: amount < 0,
});

export const EuroCurrencySymbol = '€';

interface FormatOptions {
  /** Puts a space between the amount and the symbol. */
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

/** Orders the parts the way a price is spoken: "23 € 45", "34 cents". */
export const getPriceAccessibilityLabel = (
  amount: number,
  locale: Locale,
  l10n: Translate,
): string => {
  const { centsValue, eurosValue } = extractEuroAndCents(Math.abs(amount));
  const symbol = currencySymbolForLocale(locale);
  if (amount === 0) return `0 ${symbol}`;

  const parts: (number | string)[] = [];
  // Screen readers skip a hyphen but read the minus sign (U+2212).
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

/** Extracts the number from user input, with "." as the decimal separator. */
export const getValidNumberFromPriceString = (text: string): string => {
  const [whole = '', ...decimals] = text.replace(/[^\d,.]/g, '').split(/[,.]/);
  return decimals.length > 0 ? `${whole}.${decimals.join('')}` : whole;
};

/** Formats a price for display in an input while it is being typed. */
export const typingFormatPrice = (value: number | string): string => {
  const typed = getValidNumberFromPriceString(String(value));
  if (typed === '.') return '0,';
  return typed.replace(/^0+(?=\d+$)/, '').replace('.', ',');
};
