import { CustomerType } from 'lumtor-store-core';
import { connect } from 'react-redux';
import { BusinessDetailsForm } from '../accountForms/BusinessDetailsForm';
import { CustomerTypeScreen } from '../accountForms/CustomerTypeScreen';
import { PasswordFormScreen } from '../accountForms/PasswordFormScreen';
import { RegistrationPhoneNumberScreen } from '../accountForms/RegistrationPhoneNumberScreen';
import type { RootState } from '../store';
import { ActivationEntryScreen } from './ActivationEntryScreen';
import {
  activationBusinessDetailsSlice,
  activationCustomerTypeSlice,
  activationEntrySlice,
  activationPasswordFormSlice,
  activationPhoneNumberFormSlice,
} from './activationSlices';

export const ActivationEntryScreenContainer = connect(
  (state: RootState) => state.activationEntryState,
  {
    onComponentDidMount: activationEntrySlice.actions.retrieveMissingData,
    onComponentWillUnmount: activationEntrySlice.actions.reset,
    onErrorRetryPress: activationEntrySlice.actions.retrieveMissingData,
  },
)(ActivationEntryScreen);

export const ActivationCustomerTypeScreenContainer = connect(
  (state: RootState) => state.activationCustomerTypeState,
  {
    onComponentWillUnmount: activationCustomerTypeSlice.actions.reset,
    onSave: activationCustomerTypeSlice.actions.onSave,
    setCustomerType: activationCustomerTypeSlice.actions.setCustomerType,
  },
)(CustomerTypeScreen);

export const ActivationBusinessDetailsFormContainer = connect(
  (state: RootState) => state.activationBusinessDetailsState,
  {
    onComponentWillUnmount: activationBusinessDetailsSlice.actions.reset,
    saveBusinessDetails: activationBusinessDetailsSlice.actions.saveBusinessDetails,
  },
)(BusinessDetailsForm);

export const ActivationPasswordFormScreenContainer = connect(
  (state: RootState) => state.activationPasswordFormState,
  {
    onComponentWillUnmount: activationPasswordFormSlice.actions.reset,
    savePassword: activationPasswordFormSlice.actions.savePassword,
  },
)(PasswordFormScreen);

export const ActivationPhoneNumberScreenContainer = connect(
  ({ activationPhoneNumberState, activationSharedState }: RootState) => ({
    customerType: activationSharedState.activateUserData.customerType ?? CustomerType.Consumer,
    state: activationPhoneNumberState.state,
  }),
  {
    onComponentWillUnmount: activationPhoneNumberFormSlice.actions.reset,
    onSavePhoneNumber: activationPhoneNumberFormSlice.actions.savePhoneNumber,
  },
)(RegistrationPhoneNumberScreen);
