/*
 * Gives containers one place to read the registration parts of the root state, whose keys don't
 * follow a single pattern. Apart from the country fallback, the selectors return what the store
 * holds without building new objects, so an unchanged slice yields the same reference and
 * connected screens needn't re-render.
 */
import { DEFAULT_COUNTRY } from '../country/deviceLocale';
import type { RootState } from '../store';

export const selectRegistrationSharedState = (state: RootState) => state.registrationSharedState;

/**
 * For callers that can do without a stored country. The registration request doesn't use this
 * fallback and fails when the country is undefined.
 */
export const selectCountryOrDefault = (state: RootState) =>
  state.registrationSharedState.country ?? DEFAULT_COUNTRY;

export const selectCustomerTypeState = (state: RootState) => state.registrationCustomerTypeState;

export const selectRegistrationBusinessDetailsState = (state: RootState) =>
  state.registrationBusinessDetailsState;

export const selectBusinessDetailsState = (state: RootState) => state.businessDetailsState;

export const selectBusinessDetailsScreenState = (state: RootState) =>
  selectBusinessDetailsState(state).state;

export const selectPasswordFormState = (state: RootState) => state.registrationPasswordForm;

export const selectRegistrationPhoneNumberFormState = (state: RootState) =>
  state.registrationPhoneNumberForm;

export const selectAddressCheckState = (state: RootState) => state.addressCheckState;

export const selectAddressCheckScreenState = (state: RootState) =>
  selectAddressCheckState(state).state;

export const selectAddressSpecificationState = (state: RootState) =>
  state.addressSpecificationState;

export const selectEmailFormState = (state: RootState) => state.emailForm;

export const selectCommercialConsentState = (state: RootState) => state.commercialConsent;
