export { type Country, Locale, supportedCountries, supportedLocales } from './Locale';
export { LocaleManager } from './LocaleManager';
export {
  currencySymbolForLocale,
  currencySymbolPositionForLocale,
  localeForCountry,
  supportedCountryForLocale,
} from './localeFunctions';
