import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import { isFeatureEnabled, LocaleManager, type LumtorNetworkError } from 'lumtor-store-core';
import { selectFeatureFlags } from '../shared/sharedSelectors';
import type { RootState } from '../store';

/** An error has data only for a wrong password or a conflict. */
export type DeleteAccountState = NumericAsyncState<undefined, LumtorNetworkError | undefined>;

const initialState: { deleteAccount: DeleteAccountState } = { deleteAccount: numericState.idle() };

export const myProfileSlice = createSlice({
  name: 'MyProfile',
  initialState,
  reducers: {
    retrieveMyProfileData() {},
    resetForm: () => initialState,
    /** The payload is the password. */
    submitDeleteAccount(state, _action: PayloadAction<string>) {
      state.deleteAccount = numericState.loading();
    },
    deleteAccountSuccess(state) {
      state.deleteAccount = numericState.success();
    },
    deleteAccountFailure(state, { payload }: PayloadAction<LumtorNetworkError | undefined>) {
      state.deleteAccount = numericState.failure({ message: payload?.message ?? '' }, payload);
    },
  },
});

export const selectDeleteAccountState = (state: RootState) => state.myProfile.deleteAccount;

export const selectIsDeleteAccountEnabled = (state: RootState) => {
  const flags = selectFeatureFlags(state);
  return (
    isFeatureEnabled(flags, 'DELETE_ACCOUNT') && !isFeatureEnabled(flags, 'BLOCK_DELETE_ACCOUNT')
  );
};

export const selectIsChangeAddressEnabled = (state: RootState) =>
  state.shared.profileMode === 'guestlist' ||
  isFeatureEnabled(selectFeatureFlags(state), 'WAITLIST_ADDRESS_UPDATE');

export const selectShouldShowImpressumLink = (state: RootState) =>
  state.shared.profileMode === 'waitlist' && LocaleManager.getInstance().getCountry() === 'DE';
