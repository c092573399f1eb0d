import { isFeatureEnabled } from 'lumtor-store-core';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { PhoneVerificationIntroScreen } from './PhoneVerificationIntroScreen';
import { PhoneVerificationScreen } from './PhoneVerificationScreen';
import { phoneVerificationIntroScreenSlice, phoneVerificationSlice } from './verificationSlices';

const intro = phoneVerificationIntroScreenSlice.actions;
const verification = phoneVerificationSlice.actions;

const selectIs2FAEmailVerificationEnabled = (state: RootState): boolean => {
  const flags = state.phoneVerificationState.featureFlags ?? [];
  return (
    (isFeatureEnabled(flags, 'PHONE_VERIFICATION') ||
      isFeatureEnabled(flags, 'TWO_FACTOR_AUTHENTICATION')) &&
    isFeatureEnabled(flags, 'TWO_FACTOR_AUTHENTICATION_VIA_EMAIL')
  );
};

export const PhoneVerificationIntroScreenContainer = connect(
  (state: RootState) => state.phoneVerificationIntro,
  {
    onCloseButtonPress: intro.logout,
    onComponentDidMount: intro.retrieveObfuscatedPhoneNumber,
    onComponentWillUnmount: intro.reset,
    onErrorRetryPress: intro.retrieveObfuscatedPhoneNumber,
  },
)(PhoneVerificationIntroScreen);

export const PhoneVerificationScreenContainer = connect(
  (state: RootState) => ({
    ...state.phoneVerificationState,
    is2FAEmailVerificationEnabled: selectIs2FAEmailVerificationEnabled(state),
  }),
  {
    onCloseButtonPress: verification.logout,
    onCodeSubmit: verification.verifyCode,
    onComponentDidMount: verification.requestCode,
    onComponentWillUnmount: verification.reset,
    onNotSuccessPress: verification.verifyPhoneNumber,
  },
)(PhoneVerificationScreen);
