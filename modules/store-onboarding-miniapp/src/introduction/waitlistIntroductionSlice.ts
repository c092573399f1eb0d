/*
 * Keeps the load state of the introduction screen. `retrieveIntro` both sets the state to loading
 * and triggers the epic, which answers with the success or the failure action. The screen reads
 * the result through the selector.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { RootState } from '../store';
import type { WaitlistIntro, Wave } from '../waitlist/waitlist';

interface WaitlistIntroductionData {
  intro: WaitlistIntro;
  waves: Wave[];
}

export interface WaitlistIntroductionState {
  state: NumericAsyncState<WaitlistIntroductionData>;
}

const { failure, idle, loading, success } = numericState;

const initialState: WaitlistIntroductionState = { state: idle() };

export const waitlistIntroductionSlice = createSlice({
  name: 'waitlistIntroduction',
  initialState,
  reducers: {
    // Replaces the whole state, so data or an error from an earlier load is gone while the new one
    // runs.
    retrieveIntro(draft) {
      draft.state = loading();
    },
    retrieveIntroSuccess(draft, { payload }: PayloadAction<WaitlistIntroductionData>) {
      draft.state = success(payload);
    },
    retrieveIntroFailure(draft, { payload }: PayloadAction<Failure>) {
      draft.state = failure(payload);
    },
  },
});

export const { retrieveIntro, retrieveIntroFailure, retrieveIntroSuccess } =
  waitlistIntroductionSlice.actions;

/**
 * Expects the store to mount this reducer under `waitlistIntroduction`.
 */
export const selectScreenState = (state: RootState) => state.waitlistIntroduction.state;
