export {
  AddressSpecificationScreen,
  type AddressSpecificationScreenProps,
} from './AddressSpecificationScreen';
export {
  type AddressGeolocationContext,
  type AddressGeolocationContextSchema,
  createAddressGeolocationContext,
} from './addressGeolocationContext';
export {
  type CheckAddressResult,
  isInsideDeliveryArea,
  isOutsideDeliveryArea,
} from './checkAddressResult';
export { LocationPickerScreen } from './LocationPickerScreen';
export { LocationPickerScreenContainer } from './LocationPickerScreenContainer';
export { updateAddressOnDragEpic } from './locationPickerEpics';
export {
  locationPickerSlice,
  selectLocationPickerState,
} from './locationPickerSlice';
