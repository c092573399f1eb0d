import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { LumtorNetworkError } from 'lumtor-store-core';
import type { RootState } from '../store';

export interface Name {
  firstname: string;
  lastname: string;
}

const initialState: { submitName: NumericAsyncState<undefined, LumtorNetworkError> } = {
  submitName: numericState.idle(),
};

export const nameSlice = createSlice({
  name: 'name',
  initialState,
  reducers: {
    reset: () => initialState,
    submitName(state, _action: PayloadAction<Name>) {
      state.submitName = numericState.loading();
    },
    submitNameSuccess(state) {
      state.submitName = numericState.success();
    },
    submitNameFailure(state, { payload }: PayloadAction<LumtorNetworkError>) {
      state.submitName = numericState.failure({ message: payload.message }, payload);
    },
  },
});

export const selectSubmitName = (state: RootState) => state.name.submitName;

export const selectUserState = (state: RootState) => state.shared.user;
