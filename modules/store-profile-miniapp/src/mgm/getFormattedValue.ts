import {
  currencySymbolForLocale,
  currencySymbolPositionForLocale,
  LocaleManager,
} from 'lumtor-store-core';

/** Whole euros get no decimals. The separator is a point in every locale. */
export const getFormattedValue = (cents: number, withCurrencySymbol = false): string => {
  const amount = (cents / 100).toFixed(cents % 100 > 0 ? 2 : 0);
  if (!withCurrencySymbol) return amount;
  const locale = LocaleManager.getInstance().getLocale();
  const symbol = currencySymbolForLocale(locale);
  return currencySymbolPositionForLocale(locale) === 'prefix' ? symbol + amount : amount + symbol;
};
