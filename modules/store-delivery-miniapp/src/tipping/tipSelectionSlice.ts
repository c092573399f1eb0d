import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Id, Tip } from '../repositories';

export interface TipRequest {
  deliveryId: Id;
  /** In cents. */
  amount?: number;
  comment?: string;
}

export interface SubmittedTip {
  isTipAdded: boolean;
  tip: Tip;
}

const initialState: { submitTipState: NumericAsyncState<SubmittedTip> } = {
  submitTipState: numericState.idle(),
};

export const tipSelectionSlice = createSlice({
  name: 'tipSelectionSlice',
  initialState,
  reducers: {
    submitTip(state, _action: PayloadAction<TipRequest>) {
      state.submitTipState = numericState.loading();
    },
    submitTipSuccess(state, { payload }: PayloadAction<SubmittedTip>) {
      state.submitTipState = numericState.success(payload);
    },
    submitTipFailure(state, { payload: message }: PayloadAction<string>) {
      state.submitTipState = numericState.failure({ message });
    },
    resetSubmitTipState: () => initialState,
  },
});

export const { resetSubmitTipState, submitTip, submitTipFailure, submitTipSuccess } =
  tipSelectionSlice.actions;
