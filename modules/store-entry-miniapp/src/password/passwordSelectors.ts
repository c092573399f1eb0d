import type { RootState } from '../store';

export const selectForgotPasswordState = (state: RootState) => state.forgotPasswordState;

export const selectUpdatePasswordScreenState = (state: RootState) => state.updatePasswordState;
