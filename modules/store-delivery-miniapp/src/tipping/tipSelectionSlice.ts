/*
 * Records where the submission of a tip stands, from idle through loading to success or failure,
 * and defines the shapes passed along: a `TipChoice` becomes part of a `TipRequest`, which comes
 * back inside `SubmittedTip`. The repository is called by `submitTipEpic`, so the `submitTip`
 * reducer ignores its payload.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Id, Tip } from '../repositories';

export interface TipChoice {
  /** In cents. */
  amount: number;
  isCustom: boolean;
}

/**
 * Partial, because a comment can be sent without a tip; `amount` and `isCustom` are then both
 * absent.
 */
export interface TipRequest extends Partial<TipChoice> {
  deliveryId: Id;
  comment?: string;
}

export interface SubmittedTip {
  isTipAdded: boolean;
  /** The form stays editable while it is being sent, so the outcome follows what was sent. */
  request: TipRequest;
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
    // Returning the initial state replaces the whole slice state, so a finished success or failure
    // is forgotten.
    resetSubmitTipState: () => initialState,
  },
});

export const { resetSubmitTipState, submitTip, submitTipFailure, submitTipSuccess } =
  tipSelectionSlice.actions;
