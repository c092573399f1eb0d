/*
 * Checks how an address is rendered per locale, told apart from a searched one, trimmed, and
 * compared by distance. The formatter and the `LocaleManager` are shared singletons, so both
 * formatting tests set the locale before they format instead of relying on what an earlier case
 * left behind.
 */
import { Locale, LocaleManager } from '../locale';
import {
  type Address,
  AddressFormatter,
  haversine,
  isAddressAutoComplete,
  isWithinRadius,
  trimAddress,
} from '.';

const entered: Address = { street: 'Main Street', houseNumber: '12', houseNumberExt: 'A' };
const formatter = AddressFormatter.getInstance();

it.each([
  [Locale.en_US, entered, 'Main Street 12 A'],
  [Locale.nl_NL, { ...entered, houseNumberExt: undefined }, 'Main Street 12'],
  [Locale.fr_FR, entered, '12A Main Street'],
  [Locale.fr_FR, { street: 'Main Street', houseNumber: 12 }, '12 Main Street'],
  [Locale.fr_FR, { street: 'Main Street' }, 'Main Street'],
])('formats the street line for locale "%s"', (locale, address, line) => {
  LocaleManager.getInstance().setLocale(locale);
  expect(formatter.format(address)).toBe(line);
});

it.each([
  [{ ...entered, postcode: '1011 AB', city: 'Town' }, 'Main Street 12 A\n1011 AB Town'],
  [{ ...entered, city: 'Town' }, 'Main Street 12 A\nTown'],
  [entered, 'Main Street 12 A'],
  [{ city: 'Town' }, 'Town'],
])('adds postcode and city when known: %j', (address, lines) => {
  LocaleManager.getInstance().setLocale(Locale.en_US);
  expect(formatter.formatFullAddress(address)).toBe(lines);
});

it('distinguishes an entered address from a stored or searched one', () => {
  expect(isAddressAutoComplete(entered)).toBe(false);
  // An `id` key that holds undefined does not count: the check looks at values, not at keys.
  expect(isAddressAutoComplete({ ...entered, id: undefined })).toBe(false);
  expect(isAddressAutoComplete({ id: '7' })).toBe(true);
  expect(isAddressAutoComplete({ formattedAddress: 'Main Street 12' })).toBe(true);
});

it('trims an entered address and drops unknown fields', () => {
  const address = { ...entered, postcode: ' 1011 AB ', houseNumberExt: undefined, note: 'x' };
  // Compares entries because `toEqual` on the objects would ignore a leftover `houseNumberExt:
  // undefined`.
  expect(Object.entries(trimAddress(address)).sort()).toEqual([
    ['houseNumber', '12'],
    ['postcode', '1011 AB'],
    ['street', 'Main Street'],
  ]);
  // The coordinates make this a searched address, so the same object comes back with its leading
  // blank.
  const searched = { coordinates: { latitude: 52, longitude: 5 }, street: ' Main Street' };
  expect(trimAddress(searched)).toBe(searched);
});

it('calculates great-circle distances', () => {
  expect(haversine(52, 5, 52, 5)).toBe(0);
  // A precision of -1 accepts a difference of less than 5 km.
  expect(haversine(52.37, 4.9, 48.86, 2.35)).toBeCloseTo(430, -1);
  // At 6371 km radius, 0.0009 degrees of latitude is about 100.08 m and 0.0008 about 88.96 m.
  expect(isWithinRadius(52, 5, 52.0009, 5, 100)).toBe(false);
  expect(isWithinRadius(52, 5, 52.0008, 5, 100)).toBe(true);
});
