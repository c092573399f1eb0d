/*
 * Turns a number into an ordinal in the style of the current locale. `toOrdinal` asks for the
 * locale on each call, so the shared instance follows a change of language.
 */
import { Locale, LocaleManager } from 'lumtor-store-core';

const englishSuffix = (number: number) => {
  // 11 to 13 take "th" despite their last digit, and so do 111 to 113: floor(112 / 10) % 10 is 1.
  const isTeen = Math.floor(number / 10) % 10 === 1;
  // Last digits 4 to 9 lie outside the array and fall back to "th": 22 gives "nd", 24 gives "th".
  // The number must not be negative, hence the `Math.abs` at the call.
  return (!isTeen && ['th', 'st', 'nd', 'rd'][number % 10]) || 'th';
};

export class NumberFormatterImpl {
  private static instance?: NumberFormatterImpl;

  static getInstance(): NumberFormatterImpl {
    NumberFormatterImpl.instance ??= new NumberFormatterImpl();
    return NumberFormatterImpl.instance;
  }

  // The German and French texts for a negative floor already say "basement", so they take no minus.
  private readonly localeMap: Record<Locale, { ordinal(number: number): string }> = {
    [Locale.de_DE]: { ordinal: (number) => `${Math.abs(number)}.` },
    [Locale.en_US]: { ordinal: (number) => `${number}${englishSuffix(Math.abs(number))}` },
    [Locale.fr_FR]: {
      ordinal: (number) => (Math.abs(number) === 1 ? '1er' : `${Math.abs(number)}e`),
    },
    // "3e verdieping", but "Verdieping -2".
    [Locale.nl_NL]: { ordinal: (number) => (number < 0 ? `${number}` : `${number}e`) },
  };

  private readonly localeManager = LocaleManager.getInstance();

  toOrdinal(number: number): string {
    return this.localeMap[this.localeManager.getLocale()].ordinal(number);
  }
}
