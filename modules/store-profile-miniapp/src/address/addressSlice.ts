import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Address, LumtorNetworkError } from 'lumtor-store-core';
import { selectUser } from '../shared/sharedSelectors';
import type { RootState } from '../store';

export type AddressSubmission = NumericAsyncState<undefined, LumtorNetworkError | undefined>;

const initialState: { address: AddressSubmission } = { address: numericState.idle() };

/** The submission of the manual address form. */
export const addressSlice = createSlice({
  name: 'address',
  initialState,
  reducers: {
    resetForm: () => initialState,
    submitAddress(state, _action: PayloadAction<Address>) {
      state.address = numericState.loading();
    },
    submitAddressSuccess(state) {
      state.address = numericState.success();
    },
    submitAddressFailure(state, { payload }: PayloadAction<LumtorNetworkError | null>) {
      const error = payload ?? undefined;
      state.address = numericState.failure({ message: error?.message ?? '' }, error);
    },
  },
});

export const selectAddressState = (state: RootState) => state.address.address;

export const selectInitialAddress = (state: RootState) => selectUser(state)?.address;

/** Moving can cost a waitlisted customer their place. */
export const selectShouldAskConfirmation = (state: RootState) =>
  state.shared.profileMode === 'waitlist';
