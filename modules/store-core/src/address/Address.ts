/** A delivery address, either entered by the customer or stored on the server (then with an id). */
export interface Address {
  id?: string;
  street?: string;
  /** The server sends either type. */
  houseNumber?: string | number;
  houseNumberExt?: string;
  postcode?: string;
  city?: string;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** A result of the address search. */
export interface AddressAutoComplete {
  id?: string;
  formattedAddress?: string;
  coordinates?: Coordinates;
}

export type AnyAddress = Address | AddressAutoComplete;

const searchFields = ['id', 'coordinates', 'formattedAddress'];

/** Also true for stored addresses, since they have an id. */
export const isAddressAutoComplete = (address: AnyAddress): boolean =>
  Object.entries(address).some(([field, value]) => value != null && searchFields.includes(field));

/** True for a manually entered address. */
export const isOldAddressModel = (address: AnyAddress): boolean => !isAddressAutoComplete(address);

const enteredFields = ['postcode', 'houseNumber', 'houseNumberExt', 'street', 'city'] as const;

/** Trims the fields of a manually entered address. Other addresses are returned unchanged. */
export const trimAddress = <Form extends AnyAddress>(address: Form): Form | Address => {
  if (isAddressAutoComplete(address)) return address;
  const entered: Address = address;
  const trimmed: Record<string, string | number> = {};
  for (const field of enteredFields) {
    const value = entered[field];
    if (value != null) trimmed[field] = typeof value === 'string' ? value.trim() : value;
  }
  return trimmed;
};
