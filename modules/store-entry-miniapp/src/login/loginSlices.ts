/*
 * Holds the login screen's request state and, separately, the shared flag that asks for a logout.
 * The reducers only record progress: the epics do the work and send the result actions.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, failure, idle, loading, success } from 'lumtor-store-app-kit';

export interface Credentials {
  email: string;
  password: string;
}

export interface LoginResult {
  is2faRequired: boolean;
  is2faIntroRequired: boolean;
}

const initialState: { state: AsyncState<LoginResult> } = { state: idle() };

export const loginScreenSlice = createSlice({
  name: 'loginScreen',
  initialState,
  reducers: {
    // The credentials are not copied into the state. The epic reads them from the action.
    loginUser: (_state, _action: PayloadAction<Credentials>) => ({ state: loading() }),
    loginUserSuccess: (_state, { payload }: PayloadAction<LoginResult>) => ({
      state: success(payload),
    }),
    loginUserFailure: (_state, { payload: message }: PayloadAction<string>) => ({
      state: failure({ message }),
    }),
    reset: () => initialState,
  },
});

export const loginSharedSlice = createSlice({
  name: 'loginSharedSlice',
  initialState: { shouldLogout: false },
  reducers: {
    // Returning `undefined` leaves the state unchanged. The action only triggers the epic, and
    // `confirmLogout` sets the flag.
    logout: () => undefined,
    confirmLogout: () => ({ shouldLogout: true }),
  },
});
