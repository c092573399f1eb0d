import { Locale, LocaleManager } from '../locale';
import {
  type Address,
  AddressFormatter,
  haversine,
  isAddressAutoComplete,
  isWithinRadius,
  trimAddress,
} from '.';

const typed: Address = { street: 'Main Street', houseNumber: '12', houseNumberExt: 'A' };
const formatter = AddressFormatter.getInstance();

it.each([
  [Locale.en_US, typed, 'Main Street 12 A'],
  [Locale.nl_NL, { ...typed, houseNumberExt: undefined }, 'Main Street 12'],
  [Locale.fr_FR, typed, '12A Main Street'],
  [Locale.fr_FR, { street: 'Main Street', houseNumber: 12 }, '12 Main Street'],
  [Locale.fr_FR, { street: 'Main Street' }, 'Main Street'],
])('writes one line in the locale "%s"', (locale, address, line) => {
  LocaleManager.getInstance().setLocale(locale);
  expect(formatter.format(address)).toBe(line);
});

it.each([
  [{ ...typed, postcode: '1011 AB', city: 'Town' }, 'Main Street 12 A\n1011 AB Town'],
  [{ ...typed, city: 'Town' }, 'Main Street 12 A\nTown'],
  [typed, 'Main Street 12 A'],
  [{ city: 'Town' }, 'Town'],
])('adds the town when it is known: %j', (address, lines) => {
  LocaleManager.getInstance().setLocale(Locale.en_US);
  expect(formatter.formatFullAddress(address)).toBe(lines);
});

it('tells a typed address from one that was stored or found', () => {
  expect(isAddressAutoComplete(typed)).toBe(false);
  expect(isAddressAutoComplete({ ...typed, id: undefined })).toBe(false);
  expect(isAddressAutoComplete({ id: '7' })).toBe(true);
  expect(isAddressAutoComplete({ formattedAddress: 'Main Street 12' })).toBe(true);
});

it('trims what was typed and drops the rest', () => {
  const address = { ...typed, postcode: ' 1011 AB ', houseNumberExt: undefined, note: 'x' };
  expect(Object.entries(trimAddress(address)).sort()).toEqual([
    ['houseNumber', '12'],
    ['postcode', '1011 AB'],
    ['street', 'Main Street'],
  ]);
  const found = { coordinates: { latitude: 52, longitude: 5 }, street: ' Main Street' };
  expect(trimAddress(found)).toBe(found);
});

it('measures distances on the globe', () => {
  expect(haversine(52, 5, 52, 5)).toBe(0);
  expect(haversine(52.37, 4.9, 48.86, 2.35)).toBeCloseTo(430, -1);
  expect(isWithinRadius(52, 5, 52.0009, 5, 100)).toBe(false);
  expect(isWithinRadius(52, 5, 52.0008, 5, 100)).toBe(true);
});
