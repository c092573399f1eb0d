import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { AccountSwitchingData } from 'lumtor-store-core';
import type { RootState } from '../store';

/** Without the account's session, so that no token enters the store. */
export type ListedAccount = Pick<AccountSwitchingData, 'city' | 'countryCode' | 'email' | 'userId'>;

const initialState: { screenState: NumericAsyncState<ListedAccount[]> } = {
  screenState: numericState.success([]),
};

export const accountSwitchingSlice = createSlice({
  name: 'accountSwitching',
  initialState,
  reducers: {
    loadAccountSwitchingData() {},
    loadAccountSwitchingDataSuccess(state, { payload }: PayloadAction<ListedAccount[]>) {
      state.screenState = numericState.success(payload);
    },
    enableAccountSwitching() {},
    enableAccountSwitchingSuccess() {},
    enableAccountSwitchingFailure() {},
    switchToAccount(_state, _userId: PayloadAction<string>) {},
    switchToAccountSuccess() {},
    switchToAccountFailure() {},
    deleteAccountSwitchingData(_state, _userId: PayloadAction<string>) {},
  },
});

export const selectAccountSwitchingScreenState = (state: RootState) =>
  state.accountSwitching.screenState;
