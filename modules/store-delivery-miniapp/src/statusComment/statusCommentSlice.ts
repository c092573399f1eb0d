/*
 * Holds the state of one submission of a delivery comment: idle at first, loading from
 * `submitComment` on, then success or failure. The reducers just record progress; the sending
 * happens in an epic that listens for `submitComment` and dispatches one of the other two actions.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { DeliveryFeedbackReason, Id } from '../repositories';
import type { RootState } from '../store';

export interface StatusComment {
  deliveryId: Id;
  text?: string;
  rating: number;
  reason: DeliveryFeedbackReason;
}

export type SubmitCommentState = NumericAsyncState<{ reportId?: Id }>;

const initialState: { submitCommentState: SubmitCommentState } = {
  submitCommentState: numericState.idle(),
};

export const deliveryStatusCommentSlice = createSlice({
  name: 'deliveryStatusCommentSlice',
  initialState,
  reducers: {
    // The payload is unused here because the epic reads it from the same action. A new submission
    // replaces an earlier result or error.
    submitComment(state, _action: PayloadAction<StatusComment>) {
      state.submitCommentState = numericState.loading();
    },
    submitCommentSuccess(state, { payload }: PayloadAction<{ reportId?: Id }>) {
      state.submitCommentState = numericState.success(payload);
    },
    submitCommentFailure(state, { payload: message }: PayloadAction<string>) {
      state.submitCommentState = numericState.failure({ message });
    },
  },
});

export const { submitComment, submitCommentFailure, submitCommentSuccess } =
  deliveryStatusCommentSlice.actions;

const selectDeliveryStatusCommentState = (state: RootState) => state.deliveryStatusCommentState;

export const selectSubmitDeliveryStatusCommentState = (state: RootState) =>
  selectDeliveryStatusCommentState(state).submitCommentState;
