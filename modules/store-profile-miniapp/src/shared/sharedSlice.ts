import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Failure,
  isSuccess,
  type NumericAsyncState,
  numericState,
} from 'lumtor-store-app-kit';
import type { AddressAutoComplete, User } from 'lumtor-store-core';
import type { ProfileMode } from '../launchProperties';
import type { UserAvatar, UserProfile } from '../profileMenu/ProfileMenuRepositoryImpl';

interface SharedState {
  user: NumericAsyncState<User>;
  /** The latest request failed, so the next visit sends another. A loaded user stays meanwhile. */
  isUserOutdated: boolean;
  userProfile: NumericAsyncState<UserProfile>;
  profileMode: ProfileMode;
  /** The address chosen in the address search. */
  addressAutoComplete?: AddressAutoComplete;
}

const initialState: SharedState = {
  user: numericState.idle(),
  isUserOutdated: false,
  userProfile: numericState.idle(),
  profileMode: 'guestlist',
};

export const sharedSlice = createSlice({
  name: 'sharedState',
  initialState,
  reducers: {
    logout() {},

    // A loaded user survives a refresh, also a failed one: open forms would lose their input.
    retrieveUser(state) {
      state.isUserOutdated = false;
      if (!isSuccess(state.user)) state.user = numericState.loading();
    },
    retrieveUserSuccess(state, { payload }: PayloadAction<User>) {
      state.user = numericState.success(payload);
    },
    retrieveUserFailure(state, { payload }: PayloadAction<Failure>) {
      state.isUserOutdated = true;
      if (!isSuccess(state.user)) state.user = numericState.failure(payload);
    },
    /** For what was just saved: the forms start from it even if the user cannot be read again yet. */
    updateUser(state, { payload }: PayloadAction<Partial<User>>) {
      if (isSuccess(state.user)) Object.assign(state.user.data, payload);
    },

    retrieveAvatar(state) {
      state.userProfile = numericState.loading();
    },
    retrieveUserProfile(state) {
      state.userProfile = numericState.loading();
    },
    retrieveUserProfileSuccess(state, { payload }: PayloadAction<UserProfile>) {
      state.userProfile = numericState.success(payload);
    },
    retrieveUserProfileFailure(state, { payload }: PayloadAction<Failure>) {
      // After a deep link the menu loads in parallel, and may have delivered the profile.
      if (!isSuccess(state.userProfile)) state.userProfile = numericState.failure(payload);
    },
    updateAvatar(state, { payload }: PayloadAction<UserAvatar | undefined>) {
      if (isSuccess(state.userProfile)) state.userProfile.data.avatar = payload;
    },

    setProfileMode(state, { payload }: PayloadAction<ProfileMode>) {
      state.profileMode = payload;
    },
    setAddressAutoComplete(state, { payload }: PayloadAction<AddressAutoComplete | undefined>) {
      state.addressAutoComplete = payload;
    },
  },
});
