export const TwoFactorAuthenticationChannel = {
  Email: 'EMAIL',
  SMS: 'SMS',
} as const;
export type TwoFactorAuthenticationChannel =
  (typeof TwoFactorAuthenticationChannel)[keyof typeof TwoFactorAuthenticationChannel];

export const DefaultTwoFactorAuthenticationChannel = TwoFactorAuthenticationChannel.SMS;
