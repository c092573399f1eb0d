/*
 * Holds the state of the feedback request, which goes from idle to loading and then to success or
 * failure. The rating actions leave the state as it is and serve only the epic.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Id } from '../repositories';

const initialState: { giveFeedbackState: NumericAsyncState } = {
  giveFeedbackState: numericState.idle(),
};

export const positiveFeedbackSlice = createSlice({
  name: 'positiveFeedbackSlice',
  initialState,
  reducers: {
    // The customer is never told how the rating request went.
    rate(_state, _action: PayloadAction<{ deliveryId: Id; rating: number }>) {},
    rateSuccess() {},
    rateFailure() {},

    // The payload is read by the epic, not here. Reducers run before epics, so the state is
    // already loading when the request starts.
    giveFeedback(state, _action: PayloadAction<{ deliveryId: Id; text?: string }>) {
      state.giveFeedbackState = numericState.loading();
    },
    giveFeedbackSuccess(state) {
      state.giveFeedbackState = numericState.success();
    },
    giveFeedbackFailure(state, { payload: message }: PayloadAction<string>) {
      state.giveFeedbackState = numericState.failure({ message });
    },
  },
});

export const {
  giveFeedback,
  giveFeedbackFailure,
  giveFeedbackSuccess,
  rate,
  rateFailure,
  rateSuccess,
} = positiveFeedbackSlice.actions;
