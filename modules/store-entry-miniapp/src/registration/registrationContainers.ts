/*
 * Connects the account form screens to the Redux store. Selectors supply the props, and the
 * callbacks merely dispatch slice actions. The epics pick up the save actions, do the work and
 * dispatch an outcome, which comes back to the screen through the selected slice state. Every
 * container also hands over its slice's `reset` as `onComponentWillUnmount`, with which a screen
 * can return its step to the initial state.
 */
import { connect } from 'react-redux';
import { BusinessDetailsForm } from '../accountForms/BusinessDetailsForm';
import { CustomerTypeScreen } from '../accountForms/CustomerTypeScreen';
import { PasswordFormScreen } from '../accountForms/PasswordFormScreen';
import { RegistrationPhoneNumberScreen } from '../accountForms/RegistrationPhoneNumberScreen';
import type { RootState } from '../store';
import {
  selectBusinessDetailsScreenState,
  selectCustomerTypeState,
  selectPasswordFormState,
  selectRegistrationBusinessDetailsState,
  selectRegistrationPhoneNumberFormState,
  selectRegistrationSharedState,
} from './registrationSelectors';
import {
  businessDetailsSlice,
  registrationBusinessDetailsSlice,
  registrationCustomerTypeSlice,
  registrationPasswordFormSlice,
  registrationPhoneNumberFormSlice,
} from './registrationStepSlices';

export const CustomerTypeScreenContainer = connect(selectCustomerTypeState, {
  onComponentWillUnmount: registrationCustomerTypeSlice.actions.reset,
  onSave: registrationCustomerTypeSlice.actions.onSave,
  setCustomerType: registrationCustomerTypeSlice.actions.setCustomerType,
})(CustomerTypeScreen);

/**
 * Shares its form with `BusinessDetailsFormContainer`. Here a save ends up in the shared
 * registration state, and the details are sent with the phone number step.
 */
export const RegistrationBusinessDetailsFormContainer = connect(
  selectRegistrationBusinessDetailsState,
  {
    onComponentWillUnmount: registrationBusinessDetailsSlice.actions.reset,
    saveBusinessDetails: registrationBusinessDetailsSlice.actions.saveBusinessDetails,
  },
)(BusinessDetailsForm);

/**
 * The selector already unwraps the slice to its inner `state`, so it is wrapped again to give
 * `connect` an object of props. That object is new on each call, but `connect` compares it
 * shallowly, so an unchanged inner state causes no re-render.
 */
export const BusinessDetailsFormContainer = connect(
  (state: RootState) => ({ state: selectBusinessDetailsScreenState(state) }),
  {
    onComponentWillUnmount: businessDetailsSlice.actions.reset,
    saveBusinessDetails: businessDetailsSlice.actions.saveBusinessDetails,
  },
)(BusinessDetailsForm);

export const PasswordFormScreenContainer = connect(selectPasswordFormState, {
  onComponentWillUnmount: registrationPasswordFormSlice.actions.reset,
  savePassword: registrationPasswordFormSlice.actions.savePassword,
})(PasswordFormScreen);

/**
 * Combines two slices: the customer type saved by an earlier step and the progress of this step's
 * request.
 */
export const RegistrationPhoneNumberScreenContainer = connect(
  (state: RootState) => ({
    customerType: selectRegistrationSharedState(state).customerType,
    state: selectRegistrationPhoneNumberFormState(state).state,
  }),
  {
    onComponentWillUnmount: registrationPhoneNumberFormSlice.actions.reset,
    onSavePhoneNumber: registrationPhoneNumberFormSlice.actions.registerUser,
  },
)(RegistrationPhoneNumberScreen);
