/*
 * Turns a fixed table of European countries into display entries with a translated name and a
 * flag, and picks the entry that fits a phone number or the current locale. Entries are built
 * afresh on each call, so a name follows the language of that moment and an entry kept in state
 * does not change with it. Lookups by number come first, then the locale's country, then the
 * Netherlands.
 */
import { LocaleManager, TranslationProviderImpl } from 'lumtor-store-core';

export interface LocalizedCountryCallingCode {
  /** In the language that was current when the entry was made. */
  name: string;
  /**
   * Includes the plus sign, so it can be put straight in front of the field's text.
   */
  callingCode: string;
  isoCode: string;
  emojiFlag: string;
}

/** By `isoName`, which is part of the name's text key. No calling code is a prefix of another. */
const countries = {
  Austria: { callingCode: '+43', isoCode: 'AT' },
  Belgium: { callingCode: '+32', isoCode: 'BE' },
  Bulgaria: { callingCode: '+359', isoCode: 'BG' },
  Croatia: { callingCode: '+385', isoCode: 'HR' },
  Cyprus: { callingCode: '+357', isoCode: 'CY' },
  CzechRepublic: { callingCode: '+420', isoCode: 'CZ' },
  Denmark: { callingCode: '+45', isoCode: 'DK' },
  Estonia: { callingCode: '+372', isoCode: 'EE' },
  Finland: { callingCode: '+358', isoCode: 'FI' },
  France: { callingCode: '+33', isoCode: 'FR' },
  Germany: { callingCode: '+49', isoCode: 'DE' },
  Greece: { callingCode: '+30', isoCode: 'GR' },
  Hungary: { callingCode: '+36', isoCode: 'HU' },
  Iceland: { callingCode: '+354', isoCode: 'IS' },
  Ireland: { callingCode: '+353', isoCode: 'IE' },
  Italy: { callingCode: '+39', isoCode: 'IT' },
  Latvia: { callingCode: '+371', isoCode: 'LV' },
  Liechtenstein: { callingCode: '+423', isoCode: 'LI' },
  Lithuania: { callingCode: '+370', isoCode: 'LT' },
  Luxembourg: { callingCode: '+352', isoCode: 'LU' },
  Malta: { callingCode: '+356', isoCode: 'MT' },
  Netherlands: { callingCode: '+31', isoCode: 'NL' },
  Norway: { callingCode: '+47', isoCode: 'NO' },
  Poland: { callingCode: '+48', isoCode: 'PL' },
  Portugal: { callingCode: '+351', isoCode: 'PT' },
  Romania: { callingCode: '+40', isoCode: 'RO' },
  Slovakia: { callingCode: '+421', isoCode: 'SK' },
  Slovenia: { callingCode: '+386', isoCode: 'SI' },
  Spain: { callingCode: '+34', isoCode: 'ES' },
  Sweden: { callingCode: '+46', isoCode: 'SE' },
  Switzerland: { callingCode: '+41', isoCode: 'CH' },
  Ukraine: { callingCode: '+380', isoCode: 'UA' },
  UnitedKingdom: { callingCode: '+44', isoCode: 'GB' },
} as const;

type IsoName = keyof typeof countries;

/**
 * Looks at own keys, so an inherited name such as "toString" is refused. In `all` it removes
 * nothing and serves to narrow the type of the keys.
 */
const isIsoName = (name: string): name is IsoName => Object.hasOwn(countries, name);

const REGIONAL_INDICATOR_OFFSET = 0x1f1e6 - 'A'.charCodeAt(0);

/**
 * Shifts each letter to its regional indicator symbol, and a pair of these shows as a flag: "NL"
 * gives U+1F1F3 and U+1F1F1. The code must be in capitals, since a small letter would land outside
 * that range.
 */
const toEmojiFlag = (isoCode: string) =>
  String.fromCodePoint(
    ...[...isoCode].map((letter) => letter.charCodeAt(0) + REGIONAL_INDICATOR_OFFSET),
  );

/**
 * Expects a key of `countries`, not an ISO code: "NL" is no key and comes back unchanged.
 */
const countryName = (isoName: string): string =>
  isIsoName(isoName)
    ? TranslationProviderImpl.getInstance().translate(
        `Entry.CountryCallingCode.CountryName.${isoName}.COPY`,
      )
    : isoName;

const localize = (isoName: IsoName): LocalizedCountryCallingCode => ({
  ...countries[isoName],
  emojiFlag: toEmojiFlag(countries[isoName].isoCode),
  name: countryName(isoName),
});

/** Sorted by UTF-16 code units, so "Österreich" comes last. */
const all = (): LocalizedCountryCallingCode[] =>
  Object.keys(countries)
    .filter(isIsoName)
    .map(localize)
    .sort((a, b) => (a.name > b.name ? 1 : -1));

/** The entry whose calling code occurs anywhere in the text. */
export const findCallingCode = (text: string): LocalizedCountryCallingCode | undefined =>
  all().find(({ callingCode }) => text.includes(callingCode));

const currentLocaleCountryCallingCode = (): LocalizedCountryCallingCode => {
  const country = LocaleManager.getInstance().getCountry();
  // A country outside the table, such as the US, ends up with the Dutch entry.
  return all().find(({ isoCode }) => isoCode === country) ?? localize('Netherlands');
};

export const CountryCallingCodeProvider = {
  all,
  // "+4915112345678" gives Germany. An empty text or "+12025550123" contains no listed code and
  // gives the locale's entry.
  countryCallingCodeForPhoneNumber: (phoneNumber: string): LocalizedCountryCallingCode =>
    findCallingCode(phoneNumber) ?? currentLocaleCountryCallingCode(),
  countryName,
  currentLocaleCountryCallingCode,
};
