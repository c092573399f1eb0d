import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, type Failure, failure, loading, success } from 'lumtor-store-app-kit';
import type { SupportContactItem } from 'lumtor-store-core';

const initialState: {
  sendResetPhoneEmail: AsyncState;
  supportContact: AsyncState<SupportContactItem[]>;
} = { sendResetPhoneEmail: loading(), supportContact: loading() };

export const phoneResetEmailSentSlice = createSlice({
  name: 'phoneResetEmailSent',
  initialState,
  reducers: {
    /** Starts both requests. */
    onComponentDidMount: () => initialState,
    loadSupportContactSuccess: (state, { payload }: PayloadAction<SupportContactItem[]>) => {
      state.supportContact = success(payload);
    },
    loadSupportContactFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.supportContact = failure(payload);
    },
    sendResetPhoneEmail: (state) => {
      state.sendResetPhoneEmail = loading();
    },
    sendResetPhoneEmailSuccess: (state) => {
      state.sendResetPhoneEmail = success();
    },
    sendResetPhoneEmailFailure: (state, { payload }: PayloadAction<Failure>) => {
      state.sendResetPhoneEmail = failure(payload);
    },
  },
});
