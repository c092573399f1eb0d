import type { Address, AnyAddress } from './Address';
import { isAddressAutoComplete } from './addressForm';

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
