export type { Address, AddressAutoComplete, AnyAddress, Coordinates } from './Address';
export { isAddressAutoComplete, isOldAddressModel, trimAddress } from './Address';
export { AddressFormatter } from './AddressFormatter';
export {
  AddressSpecificationAccessCodeApartmentType,
  AddressSpecificationAccessCodeHouseType,
} from './accessCodeTypes';
export {
  haversine,
  isWithinRadius,
  locationPickerLatitudeDelta,
  locationPickerLongitudeDelta,
} from './geo';
