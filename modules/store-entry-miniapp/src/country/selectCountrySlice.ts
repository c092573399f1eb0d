import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, failure, idle, loading, success } from 'lumtor-store-app-kit';
import {
  type Country,
  Locale,
  localeForCountry,
  supportedCountries,
  supportedCountryForLocale,
} from 'lumtor-store-core';

export interface SelectCountryState {
  countries: readonly Country[];
  currentCountry?: Country;
  /** The screen previews the selected country's language before it is saved. */
  locale: Locale;
  state: AsyncState;
}

const initialState: SelectCountryState = {
  countries: supportedCountries,
  locale: Locale.en_US,
  state: idle(),
};

export const selectCountrySlice = createSlice({
  name: 'selectCountrySlice',
  initialState,
  reducers: {
    onMount: (state, { payload: locale }: PayloadAction<Locale>) => {
      state.locale = locale;
      state.currentCountry = supportedCountryForLocale(locale);
      state.state = idle();
    },
    onSelectCountry: (state, { payload: country }: PayloadAction<Country>) => {
      state.locale = localeForCountry(country);
      state.currentCountry = country;
    },
    onSave: (state) => {
      state.state = loading();
    },
    onSaveSuccess: (state, _action: PayloadAction<Country>) => {
      state.state = success();
    },
    onSaveFailure: (state) => {
      state.state = failure({ message: '' });
    },
    reset: (state) => {
      state.state = idle();
    },
  },
});
