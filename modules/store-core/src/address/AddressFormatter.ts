import { Locale, LocaleManager } from '../locale';
import type { Address } from './Address';

/** Writes addresses as the customer's country does. */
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
    const addition = houseNumberExt ?? '';
    const line =
      this.locales.getLocale() === Locale.fr_FR
        ? `${number}${addition} ${name}`
        : `${name} ${number} ${addition}`;
    return line.trim();
  };

  /** The address on one line, or two when its town is known. */
  formatFullAddress = (address: Address): string => {
    const town = `${address.postcode ?? ''} ${address.city ?? ''}`.trim();
    return `${this.format(address)}\n${town}`.trim();
  };
}
