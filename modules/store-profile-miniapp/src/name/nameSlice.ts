import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isLoading, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { LumtorNetworkError } from 'lumtor-store-core';
import type { RootState } from '../store';

export interface Name {
  firstname: string;
  lastname: string;
}

interface NameState {
  submitName: NumericAsyncState<undefined, LumtorNetworkError>;
}

const initialState: NameState = { submitName: numericState.idle() };

/** A late response must not show its error in the form's next visit, or close it. */
const finish = (state: NameState, submitName: NameState['submitName']) => {
  if (isLoading(state.submitName)) state.submitName = submitName;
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
      finish(state, numericState.success());
    },
    submitNameFailure(state, { payload }: PayloadAction<LumtorNetworkError>) {
      finish(state, numericState.failure({ message: payload.message }, payload));
    },
  },
});

export const selectSubmitName = (state: RootState) => state.name.submitName;

export const selectUserState = (state: RootState) => state.shared.user;
