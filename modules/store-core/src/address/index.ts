export type { Address, AddressAutoComplete, AnyAddress, Coordinates } from './Address';
export { AddressFormatter } from './AddressFormatter';
export { isAddressAutoComplete, isOldAddressModel } from './addressForm';
export { haversine, isWithinRadius } from './distance';
export { locationPickerLatitudeDelta, locationPickerLongitudeDelta } from './locationPickerDeltas';
export { trimAddress } from './trimAddress';
