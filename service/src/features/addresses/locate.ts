/*
 * Turns address input into a full address and tells whether it is served. Input with an id is
 * looked up by that id; typed input is checked, matched to a street by postcode and given an id
 * made of postcode, number and extension. Both ways draw on the street list of the customer's
 * country.
 */
import * as v from 'valibot';
import type { Address, Country } from '../../accounts';
import { defineErrors, invalidData, isRecord, nonBlank } from '../../http';
import { postcodePatterns, type Street, streets } from './streets';

export const addressErrors = defineErrors({ ADDRESS_NOT_FOUND: 404, ADDRESS_NOT_SUPPORTED: 422 });

const TypedAddress = v.object({
  street: v.optional(v.string()),
  house_number: v.union([nonBlank, v.number()]),
  house_number_ext: v.optional(v.string()),
  postcode: nonBlank,
  city: v.optional(v.string()),
});

const SearchResult = v.object({
  id: nonBlank,
  formatted_address: v.optional(nonBlank),
  coordinates: v.optional(v.object({ latitude: v.number(), longitude: v.number() })),
});

/** An address as the customer typed it, or as the address search returned it. */
export const AddressInput = v.lazy((input) =>
  isRecord(input) && input.id ? SearchResult : TypedAddress,
);
export type AddressInput = v.InferOutput<typeof AddressInput>;

interface Place {
  street: Street;
  houseNumber: string;
}

export function addressId({ street, houseNumber }: Place): string {
  return `${street.postcode.replace(' ', '')}-${houseNumber}`;
}

export function findPlace(country: Country, id: string): Place | undefined {
  // Splits 1018GX-8 into 1018GX and 8. Numbers run from 1 to 99, so an id with an extension, such
  // as 1018GX-12A, finds nothing.
  const [, postcode, houseNumber] = /^(\w+)-([1-9]\d?)$/.exec(id) ?? [];
  const street = streets[country].find((known) => known.postcode.replace(' ', '') === postcode);
  return street && houseNumber ? { street, houseNumber } : undefined;
}

export const addressNotFound = () => addressErrors.ADDRESS_NOT_FOUND('No such address');

/** Resolves the full address and whether it is in the delivery area. Throws if it does not exist. */
export function locate(
  country: Country,
  address: AddressInput,
): { address: Address; served: boolean } {
  if ('id' in address) {
    const place = findPlace(country, address.id);
    if (!place) throw addressNotFound();
    const { name, postcode, city, served } = place.street;
    const houseNumber = place.houseNumber;
    return { address: { id: address.id, street: name, houseNumber, postcode, city }, served };
  }
  const { street, house_number, house_number_ext, postcode, city } = address;
  if (!postcodePatterns[country].test(postcode)) throw invalidData(['postcode']);
  const houseNumber = String(house_number);
  // Accepts 1 to 9999 without a leading zero. A value such as 12A fails, because the extension has
  // its own field.
  if (!/^[1-9]\d{0,3}$/.test(houseNumber)) throw invalidData(['house_number']);
  // Fallback for postcodes not in the list: 3811 XY still finds Molenweg through 3811. The id
  // keeps the postcode as typed.
  const sameDigits = (known: Street) => known.postcode.slice(0, 4) === postcode.slice(0, 4);
  // The exact match must come first, or a neighbour with the same four digits could win.
  const known =
    streets[country].find((other) => other.postcode === postcode) ??
    streets[country].find(sameDigits);
  if (!known) throw addressNotFound();
  return {
    address: {
      id: `${postcode.replace(' ', '')}-${houseNumber}${house_number_ext ?? ''}`,
      street: street || known.name,
      houseNumber,
      ...(house_number_ext && { houseNumberExt: house_number_ext }),
      postcode,
      city: city || known.city,
    },
    served: known.served,
  };
}

/** Like `locate`, but also throws for an address outside the delivery area. */
export function locateServed(country: Country, input: AddressInput): Address {
  const { address, served } = locate(country, input);
  if (served) return address;
  throw addressErrors.ADDRESS_NOT_SUPPORTED('This address is outside the delivery area');
}
