import { createSelector } from '@reduxjs/toolkit';
import { isSuccess } from 'lumtor-store-app-kit';
import { isFeatureEnabled, type User } from 'lumtor-store-core';
import type { RootState } from '../store';

export type AvatarSource =
  { type: 'local'; data: { uri: string } } | { type: 'network'; data: { url: string } };

const NO_FLAGS: NonNullable<User['featureToggles']> = [];

export const selectProfileMenu = (state: RootState) => state.shared.userProfile;

export const selectUserProfile = ({ shared: { userProfile } }: RootState) =>
  isSuccess(userProfile) ? userProfile.data : undefined;

export const selectUser = ({ shared: { user } }: RootState) =>
  isSuccess(user) ? user.data : undefined;

export const selectUserContactEmail = (state: RootState) => selectUser(state)?.contactEmail;

export const selectUserFullName = (state: RootState) => {
  const { firstname, lastname } = selectUser(state) ?? {};
  return firstname && lastname ? `${firstname} ${lastname}` : firstname;
};

/** The server user's flags, not the session's. All are off until the user has loaded. */
export const selectFeatureFlags = (state: RootState) =>
  selectUser(state)?.featureToggles ?? NO_FLAGS;

export const selectUserHasDeliveries = (state: RootState) =>
  Boolean(selectUser(state)?.totalDeliveries);

export const selectIsExtendedAddressSpecificationEnabled = (state: RootState) =>
  isFeatureEnabled(selectFeatureFlags(state), 'EXTENDED_ADDRESS_SPECIFICATION');

export const selectAddressAutoComplete = (state: RootState) => state.shared.addressAutoComplete;

export const selectAvatarState = (state: RootState) => state.profilePicture.avatar;

export const selectUserAvatar = (state: RootState) => selectUserProfile(state)?.avatar;

/** A picked photo shows from the start of its upload. */
export const selectAvatarSource = createSelector(
  [selectAvatarState, selectUserAvatar],
  (avatarState, avatar): AvatarSource | undefined => {
    if ('pickedImage' in avatarState) {
      return { type: 'local', data: { uri: avatarState.pickedImage.uri } };
    }
    return avatar && { type: 'network', data: { url: avatar.imageUrl } };
  },
);
