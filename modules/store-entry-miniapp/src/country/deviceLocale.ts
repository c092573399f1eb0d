import { getLocales } from 'expo-localization';
import { type Country, Locale, supportedLocales } from 'lumtor-store-core';

/** Used wherever a country is needed and none is known. */
export const DEFAULT_COUNTRY: Country = 'NL';

/** Such as "nl_NL", or just a language tag if the device has no region. */
export const deviceLocaleIdentifier = (): string => {
  const [{ languageCode, languageTag, regionCode }] = getLocales();
  return regionCode ? `${languageCode}_${regionCode}` : languageTag;
};

/** Matches the region, not the language: an English phone in Germany gets the German shop. */
export const supportedLocaleForDeviceLocale = (identifier = deviceLocaleIdentifier()): Locale => {
  const region = (identifier.split('_')[1] ?? identifier).toUpperCase();
  return supportedLocales.find((locale) => region.includes(locale.toUpperCase())) ?? Locale.en_US;
};
