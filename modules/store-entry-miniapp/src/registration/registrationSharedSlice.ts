import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Address,
  type AddressAutoComplete,
  type BusinessDetails,
  type Country,
  CustomerType,
  type Locale,
  supportedCountryForLocale,
} from 'lumtor-store-core';

/** What the steps have gathered so far. It holds the password, so it must never be persisted. */
interface RegistrationSharedState {
  /** A typed address that passed the check after the suggestion did. It takes precedence. */
  address?: Address;
  /** The picked suggestion, which the map shows. */
  addressAutoComplete?: AddressAutoComplete;
  businessDetails?: BusinessDetails;
  country?: Country;
  customerType: CustomerType;
  email?: string;
  password?: string;
}

const initialState: RegistrationSharedState = {
  country: 'NL',
  customerType: CustomerType.Consumer,
};

const set =
  <Field extends keyof RegistrationSharedState>(field: Field) =>
  (state: RegistrationSharedState, { payload }: PayloadAction<RegistrationSharedState[Field]>) => {
    state[field] = payload;
  };

export const registrationSharedSlice = createSlice({
  name: 'registrationSharedSlice',
  initialState,
  reducers: {
    initialLocaleLoaded: (state, { payload: locale }: PayloadAction<Locale>) => {
      state.country = supportedCountryForLocale(locale);
    },
    setAddress: set('address'),
    setAddressAutoComplete: set('addressAutoComplete'),
    setBusinessDetails: set('businessDetails'),
    setCountry: set('country'),
    setCustomerType: set('customerType'),
    setEmail: set('email'),
    setPassword: set('password'),
  },
});
