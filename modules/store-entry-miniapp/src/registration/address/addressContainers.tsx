import { useOnUnmount } from 'lumtor-store-design-system';
import {
  AddressSpecificationScreen,
  type AddressSpecificationScreenProps,
  AddressSuggestionScreenContainer,
  LocationPickerScreenContainer,
} from 'lumtor-store-profile';
import { connect } from 'react-redux';
import type { RootState } from '../../store';
import {
  selectAddressCheckScreenState,
  selectAddressCheckState,
  selectAddressSpecificationState,
  selectCountryOrDefault,
  selectRegistrationSharedState,
} from '../registrationSelectors';
import { AddressCheckScreen } from './AddressCheckScreen';
import { AddressScreen } from './AddressScreen';
import { addressSpecificationSlice, checkAddressSlice } from './addressSlices';

const mapPickedAddress = (state: RootState) => ({
  addressAutoComplete: selectRegistrationSharedState(state).addressAutoComplete,
});

export const AddressScreenContainer = connect((state: RootState) => ({
  country: selectRegistrationSharedState(state).country,
}))(AddressScreen);

export const AddressCheckScreenContainer = connect(
  (state: RootState) => ({
    country: selectCountryOrDefault(state),
    lastAddress: selectAddressCheckState(state).address,
    screenState: selectAddressCheckScreenState(state),
  }),
  {
    checkAddress: checkAddressSlice.actions.checkAddress,
    onComponentWillUnmount: checkAddressSlice.actions.reset,
  },
)(AddressCheckScreen);

export const RegistrationAddressSuggestionContainer = connect(
  mapPickedAddress,
  {},
)(AddressSuggestionScreenContainer);

export const RegistrationLocationPickerContainer = connect(
  mapPickedAddress,
  {},
)(LocationPickerScreenContainer);

const AddressSpecificationStep = (props: AddressSpecificationScreenProps) => {
  useOnUnmount(props.resetState);
  return <AddressSpecificationScreen {...props} />;
};

export const AddressSpecificationScreenContainer = connect(
  (state: RootState) => ({ ...mapPickedAddress(state), ...selectAddressSpecificationState(state) }),
  {
    onAddressSpecificationSubmit: addressSpecificationSlice.actions.onAddressSpecificationSubmit,
    resetState: addressSpecificationSlice.actions.resetState,
  },
)(AddressSpecificationStep);
