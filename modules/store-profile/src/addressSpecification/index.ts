export { BuildingTypeIcons } from './model/constants';
export {
  type AddressSpecificationDisplayData,
  formatAccessCodes,
  formatAddressSpecification,
  formatAddressSpecificationDetails,
  getSectionCellData,
  joinParts,
  localizeFloor,
} from './model/formatting';
export {
  filterBuildingFeatureSections,
  formatFormDataToAddressSpecification,
  isSectionComplete,
  parseAddressSpecificationToFormData,
} from './model/formData';
export { NumberFormatterImpl } from './model/NumberFormatterImpl';
export {
  type AddressSpecification,
  AddressSpecificationSectionName,
  BuildingFeature,
  type BuildingSpecification,
  BuildingType,
  type UserWithAddressId,
} from './model/types';
export {
  AddressSpecificationDetailsScreenContainer,
  AddressSpecificationFormScreenContainer,
} from './screens/containers';
export { InfoCell, type InfoCellProps } from './screens/InfoCell';
export { addressSpecificationFormEpics } from './store/addressSpecificationFormEpics';
export {
  selectAddressSpecificationEnabledFields,
  selectAddressSpecificationFormSubmissionState,
  selectAddressSpecificationRemoteDataState,
  selectInitialAddressSpecification,
  selectShowAddressSpecificationOnCheckout,
} from './store/addressSpecificationFormSelectors';
export { addressSpecificationFormSlice } from './store/addressSpecificationFormSlice';
export type { AddressSpecificationFormState } from './store/addressSpecificationFormState';
export { AddressSpecificationFormTestIDs } from './testIDs';
