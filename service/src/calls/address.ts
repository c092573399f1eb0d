/*
 * Turns the address in a request into a full address and tells whether its area is served. Two
 * forms are accepted: typed fields, or a search result with an id. Ids are written by addressId
 * and read back by placeWithId, so the two must keep the same format. Both paths through locate
 * look in the streets of one country and throw a refusal when nothing fits.
 */
import type { Address, Country } from '../data/customers';
import { postcodeForm, type Street, streets } from '../data/places';
import { errorCodes } from '../errorCodes';
import { invalidData, Refusal } from '../http/refusal';
import {
  anyText,
  either,
  number,
  optional,
  type Passed,
  record,
  type Shaped,
  text,
} from '../http/shape';

/**
 * Postcode and house number are the required fields. The number may arrive as text or as a JSON
 * number, so locate turns it into a string before checking it.
 */
const typedShape = {
  street: optional(anyText),
  house_number: either(text, number),
  house_number_ext: optional(anyText),
  postcode: text,
  city: optional(anyText),
};

const found = record({
  id: text,
  formatted_address: optional(text),
  coordinates: optional(record({ latitude: number, longitude: number })),
});

/** An address as the customer typed it, or as the address search found it. */
export const anyAddress = either(record(typedShape), found);
export type AnyAddress = Passed<typeof anyAddress>;

interface Place {
  street: Street;
  houseNumber: string;
}

export function addressId({ street, houseNumber }: Place): string {
  return `${street.postcode.replace(' ', '')}-${houseNumber}`;
}

export function placeWithId(country: Country, id: string): Place | undefined {
  // The id "1234AB-12" splits into postcode "1234AB" and number "12". House numbers run from 1 to
  // 99 here, so "1234AB-100" does not match; then both parts are undefined, no street is found and
  // the result is undefined.
  const [, postcode, houseNumber] = /^(\w+)-([1-9]\d?)$/.exec(id) ?? [];
  const street = streets[country].find((known) => known.postcode.replace(' ', '') === postcode);
  return street && houseNumber ? { street, houseNumber } : undefined;
}

const notFound = () => new Refusal(errorCodes.addressNotFound, 'There is no such address');

/** Finds the full address, and whether it is served; refuses one that cannot exist. */
export function locate(
  country: Country,
  address: AnyAddress,
): { address: Address; served: boolean } {
  if ('id' in address && address.id) {
    const place = placeWithId(country, address.id);
    if (!place) throw notFound();
    const { name, postcode, city, served } = place.street;
    const houseNumber = place.houseNumber;
    return { address: { id: address.id, street: name, houseNumber, postcode, city }, served };
  }
  const { street, house_number, house_number_ext, postcode, city } = address as Shaped<
    typeof typedShape
  >;
  if (!postcodeForm[country].test(postcode)) throw invalidData(['postcode']);
  const houseNumber = String(house_number);
  // Accepts 1 to 9999 without a leading zero. "12a" is refused, because a suffix belongs in
  // house_number_ext.
  if (!/^[1-9]\d{0,3}$/.test(houseNumber)) throw invalidData(['house_number']);
  // The first four characters decide, so a typed "1234 AB" finds a street listed under "1234 CD".
  // The first such street in the list wins.
  const sameDigits = (known: Street) => known.postcode.slice(0, 4) === postcode.slice(0, 4);
  const known = streets[country].find(sameDigits);
  if (!known) throw notFound();
  // The typed postcode is kept, while an absent or empty street or city is filled in from the
  // known street.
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
