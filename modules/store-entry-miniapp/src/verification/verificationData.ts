import type { TwoFactorAuthenticationChannel } from 'lumtor-store-core';

/** The numbers end up in saved navigation state: do not change them. */
export enum VerificationMode {
  TwoFactorAuthentication = 0,
  PhoneVerification = 1,
  PhoneReset = 2,
}

export type VerificationData = {
  channel?: TwoFactorAuthenticationChannel;
  /** The customer reported that the previous code did not arrive. */
  redoRequest?: boolean;
} & (
  | {
      verificationMode: VerificationMode.TwoFactorAuthentication;
      /** Masked, and only ever displayed. */
      phoneNumber?: string;
    }
  | { verificationMode: VerificationMode.PhoneVerification; phoneNumber: string }
  | { verificationMode: VerificationMode.PhoneReset; phoneNumber: string; token: string }
);

export const isTwoFactor = (data: VerificationData) =>
  data.verificationMode === VerificationMode.TwoFactorAuthentication;
