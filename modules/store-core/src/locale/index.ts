export {
  type Country,
  currencySymbolForLocale,
  currencySymbolPositionForLocale,
  Locale,
  localeForCountry,
  supportedCountries,
  supportedCountryForLocale,
  supportedLocales,
} from './Locale';
export { LocaleManager } from './LocaleManager';
