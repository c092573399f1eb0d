import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { failure, loading, success } from 'lumtor-store-app-kit';
import type { LumtorNetworkError } from 'lumtor-store-core';
import { formInitialState, refused } from '../../accountForms/formStates';

export const emailFormSlice = createSlice({
  name: 'emailForm',
  initialState: formInitialState,
  reducers: {
    validateEmail: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    /** The check, or a later request of the registration, refused the address. */
    onValidateEmailFailure: (_state, { payload }: PayloadAction<LumtorNetworkError>) => ({
      state: refused(payload),
    }),
    saveEmail: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    onSaveEmailSuccess: () => ({ state: success() }),
    onSaveEmailFailure: (_state, { payload: message }: PayloadAction<string>) => ({
      state: failure({ message }),
    }),
    reset: () => formInitialState,
  },
});
