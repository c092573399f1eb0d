import { connect } from 'react-redux';
import { BusinessDetailsForm } from '../accountForms/BusinessDetailsForm';
import { CustomerTypeScreen } from '../accountForms/CustomerTypeScreen';
import { PasswordFormScreen } from '../accountForms/PasswordFormScreen';
import { RegistrationPhoneNumberScreen } from '../accountForms/RegistrationPhoneNumberScreen';
import type { RootState } from '../store';
import { ActivationEntryScreen } from './ActivationEntryScreen';
import {
  selectActivationEntryState,
  selectBusinessDetailsState,
  selectCustomerTypeState,
  selectPasswordFormState,
  selectPhoneNumberFormState,
  selectSelectedCustomerType,
} from './activationSelectors';
import {
  activationBusinessDetailsSlice,
  activationCustomerTypeSlice,
  activationEntrySlice,
  activationPasswordFormSlice,
  activationPhoneNumberFormSlice,
} from './activationSlices';

export const ActivationEntryScreenContainer = connect(selectActivationEntryState, {
  onComponentDidMount: activationEntrySlice.actions.retrieveMissingData,
  onComponentWillUnmount: activationEntrySlice.actions.reset,
  onErrorRetryPress: activationEntrySlice.actions.retrieveMissingData,
})(ActivationEntryScreen);

export const ActivationCustomerTypeScreenContainer = connect(selectCustomerTypeState, {
  onComponentWillUnmount: activationCustomerTypeSlice.actions.reset,
  onSave: activationCustomerTypeSlice.actions.onSave,
  setCustomerType: activationCustomerTypeSlice.actions.setCustomerType,
})(CustomerTypeScreen);

export const ActivationBusinessDetailsFormContainer = connect(selectBusinessDetailsState, {
  onComponentWillUnmount: activationBusinessDetailsSlice.actions.reset,
  saveBusinessDetails: activationBusinessDetailsSlice.actions.saveBusinessDetails,
})(BusinessDetailsForm);

export const ActivationPasswordFormScreenContainer = connect(selectPasswordFormState, {
  onComponentWillUnmount: activationPasswordFormSlice.actions.reset,
  savePassword: activationPasswordFormSlice.actions.savePassword,
})(PasswordFormScreen);

export const ActivationPhoneNumberScreenContainer = connect(
  (state: RootState) => ({
    customerType: selectSelectedCustomerType(state),
    state: selectPhoneNumberFormState(state).state,
  }),
  {
    onComponentWillUnmount: activationPhoneNumberFormSlice.actions.reset,
    onSavePhoneNumber: activationPhoneNumberFormSlice.actions.savePhoneNumber,
  },
)(RegistrationPhoneNumberScreen);
