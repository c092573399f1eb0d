import { CustomerType } from 'lumtor-store-core';
import type { RootState } from '../store';

export const selectActivationSharedState = (state: RootState) => state.activationSharedState;

export const selectSelectedCustomerType = (state: RootState) =>
  selectActivationSharedState(state).activateUserData.customerType ?? CustomerType.Consumer;

export const selectPhoneNumberFormState = (state: RootState) => state.activationPhoneNumberState;

export const selectActivationEntryState = (state: RootState) => state.activationEntryState;

export const selectCustomerTypeState = (state: RootState) => state.activationCustomerTypeState;

export const selectBusinessDetailsState = (state: RootState) =>
  state.activationBusinessDetailsState;

export const selectPasswordFormState = (state: RootState) => state.activationPasswordFormState;
