import { Locale, LocaleManager } from '../locale';
import type { Address } from './Address';

/** Formats addresses according to the current locale. */
export class AddressFormatter {
  private static instance?: AddressFormatter;

  static getInstance(): AddressFormatter {
    AddressFormatter.instance ??= new AddressFormatter(LocaleManager.getInstance());
    return AddressFormatter.instance;
  }

  constructor(private readonly locales: Pick<LocaleManager, 'getLocale'>) {}

  format = ({ street, houseNumber, houseNumberExt }: Address): string => {
    const name = street ?? '';
    const number = houseNumber ?? '';
    const extension = houseNumberExt ?? '';
    const line =
      this.locales.getLocale() === Locale.fr_FR
        ? `${number}${extension} ${name}`
        : `${name} ${number} ${extension}`;
    return line.trim();
  };

  /** Adds a second line with postcode and city, if either is known. */
  formatFullAddress = (address: Address): string => {
    const cityLine = `${address.postcode ?? ''} ${address.city ?? ''}`.trim();
    return `${this.format(address)}\n${cityLine}`.trim();
  };
}
