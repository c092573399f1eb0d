export { type EuroAndCents, extractEuroAndCents, toPriceWithSign } from './euroAndCents';
export { EuroCurrencySymbol, formatPriceWithCurrency } from './formatPriceWithCurrency';
export { getAccessibilityPriceText, getPriceAccessibilityLabel } from './spokenPrice';
export { getValidNumberFromPriceString, typingFormatPrice } from './typedPrice';
