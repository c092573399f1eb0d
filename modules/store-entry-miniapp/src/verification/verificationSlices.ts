import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AsyncState,
  type Failure,
  failure,
  idle,
  loading,
  success,
} from 'lumtor-store-app-kit';
import {
  DefaultTwoFactorAuthenticationChannel,
  type TwoFactorAuthenticationChannel,
  type UserInfo,
} from 'lumtor-store-core';
import { isTwoFactor, type VerificationData } from './verificationData';

export interface CodeSubmission {
  code: string;
  verificationData: VerificationData;
}

interface PhoneVerificationState {
  featureFlags?: { name: string }[];
  redactedPhoneNumber?: string;
  /**
   * Separate from `verifyCodeState`: a new request leaves the result of an earlier check in place
   * until the next check or `reset`.
   */
  requestCodeState: AsyncState;
  /** The customer said that the phone number is wrong. */
  shouldFinish: boolean;
  shouldLogout: boolean;
  verificationChannel: TwoFactorAuthenticationChannel;
  verifyCodeState: AsyncState;
}

const initialState: PhoneVerificationState = {
  requestCodeState: idle(),
  shouldFinish: false,
  shouldLogout: false,
  verificationChannel: DefaultTwoFactorAuthenticationChannel,
  verifyCodeState: idle(),
};

export const phoneVerificationSlice = createSlice({
  name: 'phoneVerificationSlice',
  initialState,
  reducers: {
    // A two-factor payload without a channel sets the default again. Other payloads leave the
    // channel of an earlier request as it was.
    requestCode: (state, { payload }: PayloadAction<VerificationData>) => {
      state.requestCodeState = loading();
      if (isTwoFactor(payload)) {
        state.verificationChannel = payload.channel ?? DefaultTwoFactorAuthenticationChannel;
      }
    },
    requestCodeSuccess: (state, _action: PayloadAction<VerificationData>) => {
      state.requestCodeState = success();
    },
    requestCodeFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.requestCodeState = failure(payload);
    },
    verifyCode: (state, _action: PayloadAction<CodeSubmission>) => {
      state.verifyCodeState = loading();
    },
    verifyCodeSuccess: (state) => {
      state.verifyCodeState = success();
    },
    verifyCodeFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.verifyCodeState = failure(payload);
    },
    /** The customer reports that the code did not arrive. */
    verifyPhoneNumber: (state, _action: PayloadAction<VerificationData>) => {
      // They may have come back to this screen after an earlier "wrong number".
      state.shouldFinish = false;
    },
    confirmWrongNumber: (state) => {
      state.shouldFinish = true;
    },
    setPhoneNumber: (state, { payload }: PayloadAction<string>) => {
      state.redactedPhoneNumber = payload;
    },
    // Overwrites both fields, so user info without a number also clears one that `setPhoneNumber`
    // stored.
    setUserInfo: (state, { payload }: PayloadAction<UserInfo>) => {
      state.redactedPhoneNumber = payload.redactedPhoneNumber;
      state.featureFlags = payload.featureToggles;
    },
    // Immer takes an undefined result as "no change", so this action leaves the state alone.
    // `confirmLogout` is what sets the flag.
    logout: () => undefined,
    confirmLogout: (state) => {
      state.shouldLogout = true;
    },
    // A returned object replaces the whole state, so the feature flags and the number go too.
    reset: () => initialState,
  },
});

/**
 * Here the number lives inside the success state, so loading it again discards the old one.
 */
const initialIntroState: { state: AsyncState<string>; shouldLogout: boolean } = {
  state: idle(),
  shouldLogout: false,
};

export const phoneVerificationIntroScreenSlice = createSlice({
  name: 'phoneVerificationIntroScreen',
  initialState: initialIntroState,
  reducers: {
    retrieveObfuscatedPhoneNumber: (state) => {
      state.state = loading();
    },
    retrieveObfuscatedPhoneNumberSuccess: (state, { payload }: PayloadAction<string>) => {
      state.state = success(payload);
    },
    retrieveObfuscatedPhoneNumberFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.state = failure(payload);
    },
    logout: () => undefined,
    confirmLogout: (state) => {
      state.shouldLogout = true;
    },
    reset: () => initialIntroState,
  },
});
