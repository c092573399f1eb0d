/*
 * Connects the two verification screens to their slices by mapping state to props and screen
 * events to actions, which the epics then answer. Callbacks that leave the screen, such as
 * onFinish and onUserLogout, are not bound here and have to come from the coordinator.
 */
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { PhoneVerificationIntroScreen } from './PhoneVerificationIntroScreen';
import { PhoneVerificationScreen } from './PhoneVerificationScreen';
import {
  selectIs2FAEmailVerificationEnabled,
  selectPhoneVerificationScreenState,
  selectPhoneVerificationState,
} from './verificationSelectors';
import { phoneVerificationIntroScreenSlice, phoneVerificationSlice } from './verificationSlices';

const intro = phoneVerificationIntroScreenSlice.actions;
const verification = phoneVerificationSlice.actions;

/**
 * Retrying dispatches the same action as mounting, so both load the number in the same way.
 */
export const PhoneVerificationIntroScreenContainer = connect(selectPhoneVerificationState, {
  onCloseButtonPress: intro.logout,
  onComponentDidMount: intro.retrieveObfuscatedPhoneNumber,
  onComponentWillUnmount: intro.reset,
  onErrorRetryPress: intro.retrieveObfuscatedPhoneNumber,
})(PhoneVerificationIntroScreen);

/**
 * Unmounting dispatches reset, which also makes the epics drop a pending user info response.
 */
export const PhoneVerificationScreenContainer = connect(
  (state: RootState) => ({
    ...selectPhoneVerificationScreenState(state),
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
