import type { RootState } from '../store';

export const selectSendPhoneResetEmailState = (state: RootState) =>
  state.phoneResetEmailSent.sendResetPhoneEmail;

export const selectSupportContact = (state: RootState) => state.phoneResetEmailSent.supportContact;
