/*
 * Holds the current locale in one shared instance, English until `setLocale` is called, and
 * derives the country from it on request.
 */
import { type Country, Locale, supportedCountryForLocale } from './Locale';

export class LocaleManager {
  private static instance?: LocaleManager;

  static getInstance(): LocaleManager {
    LocaleManager.instance ??= new LocaleManager();
    return LocaleManager.instance;
  }

  private locale: Locale = Locale.en_US;

  getLocale = (): Locale => this.locale;

  setLocale = (locale: Locale): void => {
    this.locale = locale;
  };

  /**
   * Undefined for English, which belongs to none of the supported countries.
   */
  getCountry = (): Country | undefined => supportedCountryForLocale(this.locale);
}
