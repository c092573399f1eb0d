import type { AnyAddress } from './Address';

const searchFields = ['id', 'coordinates', 'formattedAddress'];

/** Also true for stored addresses, since they have an id. */
export const isAddressAutoComplete = (address: AnyAddress): boolean =>
  Object.entries(address).some(([field, value]) => value != null && searchFields.includes(field));

/** True for an address that the customer has just typed. */
export const isOldAddressModel = (address: AnyAddress): boolean => !isAddressAutoComplete(address);
