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
