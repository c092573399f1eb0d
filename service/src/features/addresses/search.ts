import type { ApiRequest } from '../../http';
import { addressId, addressNotFound, findPlace } from './locate';
import { streets } from './streets';

const MAX_RESULTS = 8;

/** Ignores case, accents and punctuation, and reads "ß" as "ss". */
const toWords = (text: string): string[] =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replaceAll('ß', 'ss')
    .match(/[a-z]+|\d+/g) ?? [];

/**
 * Suggests streets, or full addresses once the input holds a house number. Every other word must
 * begin a word of the street's name, postcode or city, in any order.
 */
export function suggestAddresses({ country, body }: ApiRequest<{ input: string }>) {
  const words = toWords(body.input);
  const houseNumber = words.find((word) => /^[1-9]\d?$/.test(word));
  const prefixes = words.filter((word) => word !== houseNumber);
  const results = streets[country]
    .filter(({ name, postcode, city }) => {
      const known = toWords(`${name} ${postcode} ${city}`);
      return (
        prefixes.length > 0 &&
        prefixes.every((prefix) => known.some((word) => word.startsWith(prefix)))
      );
    })
    .slice(0, MAX_RESULTS)
    .map((street) => ({
      addressId: addressId({ street, houseNumber: houseNumber ?? '1' }),
      name: houseNumber ? formatLine(country, street.name, houseNumber) : street.name,
      postcode: street.postcode,
      place: street.city,
      featureType: houseNumber ? 'address' : 'street',
    }));
  return { results };
}

export function retrieveAddress({ country, body }: ApiRequest<{ address_id: string }>) {
  const place = findPlace(country, body.address_id);
  if (!place) throw addressNotFound();
  const { name, postcode, city, latitude, longitude } = place.street;
  return {
    address: {
      id: body.address_id,
      formattedAddress: `${formatLine(country, name, place.houseNumber)}, ${postcode} ${city}`,
      coordinates: { latitude, longitude },
    },
  };
}

function formatLine(country: string, street: string, houseNumber: string) {
  return country === 'FR' ? `${houseNumber} ${street}` : `${street} ${houseNumber}`;
}
