export {
  type EuroAndCents,
  EuroCurrencySymbol,
  extractEuroAndCents,
  formatPriceWithCurrency,
  getAccessibilityPriceText,
  getPriceAccessibilityLabel,
  getValidNumberFromPriceString,
  toPriceWithSign,
  typingFormatPrice,
} from './prices';
