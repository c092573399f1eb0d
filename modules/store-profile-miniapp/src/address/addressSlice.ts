import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  isError,
  isLoading,
  isSuccess,
  type NumericAsyncState,
  numericState,
  settle,
} from 'lumtor-store-app-kit';
import { type Address, isAddressInvalidError, type LumtorNetworkError } from 'lumtor-store-core';
import { selectUser } from '../shared/sharedSelectors';
import type { RootState } from '../store';

const initialState: { address: NumericAsyncState<undefined, LumtorNetworkError | undefined> } = {
  address: numericState.idle(),
};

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
      state.address = settle(state.address, numericState.success());
    },
    submitAddressFailure(state, { payload }: PayloadAction<LumtorNetworkError | null>) {
      const error = payload ?? undefined;
      state.address = settle(
        state.address,
        numericState.failure({ message: error?.message ?? '' }, error),
      );
    },
  },
});

const selectAddressState = (state: RootState) => state.address.address;

export const selectIsLoading = (state: RootState) => isLoading(selectAddressState(state));

export const selectIsSubmitted = (state: RootState) => isSuccess(selectAddressState(state));

export const selectIsAddressInValid = (state: RootState) => {
  const submission = selectAddressState(state);
  return isError(submission) && isAddressInvalidError(submission.data);
};

export const selectInitialAddress = (state: RootState) => selectUser(state)?.address;

/** Moving can cost a waitlisted customer their place. */
export const selectShouldAskConfirmation = (state: RootState) =>
  state.shared.profileMode === 'waitlist';
