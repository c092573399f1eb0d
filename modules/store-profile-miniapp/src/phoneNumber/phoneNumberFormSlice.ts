import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import { isFeatureEnabled, type LumtorNetworkError } from 'lumtor-store-core';
import { selectFeatureFlags } from '../shared/sharedSelectors';
import type { RootState } from '../store';

/** A success holds the saved number. */
export type PhoneNumberSubmission = NumericAsyncState<string, LumtorNetworkError>;

const initialState: { state: PhoneNumberSubmission } = { state: numericState.idle() };

export const phoneNumberFormSlice = createSlice({
  name: 'phoneNumberForm',
  initialState,
  reducers: {
    reset: () => initialState,
    updatePhoneNumber(form, _action: PayloadAction<string>) {
      form.state = numericState.loading();
    },
    updatePhoneNumberSuccess(form, { payload }: PayloadAction<string>) {
      form.state = numericState.success(payload);
    },
    updatePhoneNumberFailure(form, { payload }: PayloadAction<LumtorNetworkError>) {
      form.state = numericState.failure({ message: payload.message }, payload);
    },
  },
});

export const selectPhoneNumberScreenState = (state: RootState) => state.phoneNumberForm.state;

export const selectIsPhoneVerificationEnabled = (state: RootState) => {
  const flags = selectFeatureFlags(state);
  return (
    isFeatureEnabled(flags, 'PHONE_VERIFICATION') ||
    isFeatureEnabled(flags, 'TWO_FACTOR_AUTHENTICATION')
  );
};
