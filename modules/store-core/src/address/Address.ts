/** A delivery address as a customer types it, or as the server keeps it, with an id. */
export interface Address {
  id?: string;
  street?: string;
  /** The server sends some as numbers. */
  houseNumber?: string | number;
  houseNumberExt?: string;
  postcode?: string;
  city?: string;
}

export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** An address that the address search found. */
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

/** True for an address that the customer has just typed. */
export const isOldAddressModel = (address: AnyAddress): boolean => !isAddressAutoComplete(address);

const typedFields = ['postcode', 'houseNumber', 'houseNumberExt', 'street', 'city'] as const;

/** Takes the blanks off a typed address; one that was searched or stored stays as it is. */
export const trimAddress = <Form extends AnyAddress>(address: Form): Form | Address => {
  if (isAddressAutoComplete(address)) return address;
  const typed: Address = address;
  const trimmed: Record<string, string | number> = {};
  for (const field of typedFields) {
    const value = typed[field];
    if (value != null) trimmed[field] = typeof value === 'string' ? value.trim() : value;
  }
  return trimmed;
};
