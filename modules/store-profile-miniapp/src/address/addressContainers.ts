import {
  AddressSpecificationDetailsScreenContainer,
  AddressSuggestionScreenContainer,
  LocationPickerScreenContainer,
} from 'lumtor-store-profile';
import { connect } from 'react-redux';
import { selectAddressAutoComplete, selectUser } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { AddressScreen } from './AddressScreen';
import {
  addressSlice,
  selectAddressState,
  selectInitialAddress,
  selectShouldAskConfirmation,
} from './addressSlice';
import { addressSpecificationSlice } from './addressSpecificationSlice';
import { ProfileAddressSpecificationScreen } from './ProfileAddressSpecificationScreen';

export const AddressScreenContainer = connect(
  (state: RootState) => ({
    initialAddress: selectInitialAddress(state),
    shouldAskConfirmation: selectShouldAskConfirmation(state),
    submission: selectAddressState(state),
  }),
  {
    onAddressSubmit: addressSlice.actions.submitAddress,
    onComponentWillUnmount: addressSlice.actions.resetForm,
  },
)(AddressScreen);

const mapHeldAddress = (state: RootState) => ({
  addressAutoComplete: selectAddressAutoComplete(state),
});

export const ProfileAddressSuggestionScreenContainer = connect(
  mapHeldAddress,
  {},
)(AddressSuggestionScreenContainer);

export const ProfileLocationPickerScreenContainer = connect(
  mapHeldAddress,
  {},
)(LocationPickerScreenContainer);

export const ProfileAddressSpecificationScreenContainer = connect(
  (state: RootState) => ({
    ...mapHeldAddress(state),
    checkAddressState: state.addressSpecificationState.checkAddressState,
    initialAddress: selectInitialAddress(state),
    shouldAskConfirmation: selectShouldAskConfirmation(state),
  }),
  {
    onAddressSpecificationSubmit: addressSpecificationSlice.actions.onAddressSpecificationSubmit,
    resetState: addressSpecificationSlice.actions.resetState,
  },
)(ProfileAddressSpecificationScreen);

export const ProfileAddressSpecificationDetailsScreenContainer = connect(
  (state: RootState) => ({ user: selectUser(state) }),
  {},
)(AddressSpecificationDetailsScreenContainer);
