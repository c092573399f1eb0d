/*
 * Picks the verification slices out of the root state and derives from the feature flags whether
 * two-factor codes may go by email.
 */
import { isFeatureEnabled } from 'lumtor-store-core';
import type { RootState } from '../store';

export const selectPhoneVerificationState = (state: RootState) => state.phoneVerificationIntro;

export const selectPhoneVerificationScreenState = (state: RootState) =>
  state.phoneVerificationState;

export const selectIs2FAEmailVerificationEnabled = (state: RootState): boolean => {
  const flags = state.phoneVerificationState.featureFlags ?? [];
  // The email flag does not suffice alone: one of the first two must be enabled as well.
  return (
    (isFeatureEnabled(flags, 'PHONE_VERIFICATION') ||
      isFeatureEnabled(flags, 'TWO_FACTOR_AUTHENTICATION')) &&
    isFeatureEnabled(flags, 'TWO_FACTOR_AUTHENTICATION_VIA_EMAIL')
  );
};
