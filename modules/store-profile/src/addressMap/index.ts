export {
  AddressSpecificationScreen,
  type AddressSpecificationScreenProps,
  type CheckAddressResult,
} from './AddressSpecificationScreen';
export {
  type AddressGeolocationContext,
  type AddressGeolocationContextSchema,
  createAddressGeolocationContext,
} from './addressGeolocationContext';
export { LocationPickerScreen, type LocationPickerScreenProps } from './LocationPickerScreen';
export { LocationPickerScreenContainer } from './LocationPickerScreenContainer';
export { updateAddressOnDragEpic } from './locationPickerEpics';
export {
  type LocationPickerState,
  locationPickerSlice,
  selectLocationPickerState,
} from './locationPickerSlice';
