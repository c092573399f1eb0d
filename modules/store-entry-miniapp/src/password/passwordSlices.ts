import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type AsyncState,
  type Failure,
  failure,
  idle,
  loading,
  success,
} from 'lumtor-store-app-kit';

export interface PasswordUpdate {
  country: string;
  password: string;
  token: string;
}

const initialState: { state: AsyncState } = { state: idle() };

export const forgotPasswordSlice = createSlice({
  name: 'forgotPasswordForm',
  initialState,
  reducers: {
    requestPassword: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    requestPasswordSuccess: () => ({ state: success() }),
    requestPasswordFailure: (_state, { payload }: PayloadAction<Failure>) => ({
      state: failure(payload),
    }),
    reset: () => initialState,
  },
});

export const updatePasswordSlice = createSlice({
  name: 'updatePasswordScreen',
  initialState,
  reducers: {
    updateForgottenPassword: (_state, _action: PayloadAction<PasswordUpdate>) => ({
      state: loading(),
    }),
    updateForgottenPasswordSuccess: () => ({ state: success() }),
    reset: () => initialState,
  },
});
