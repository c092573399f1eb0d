/*
 * Derives what the positive feedback screen shows from the shared tip configuration, and exposes
 * the state of the feedback request.
 */
import { createSelector } from '@reduxjs/toolkit';
import { isError, isSuccess, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { Runner } from '../repositories';
import { selectTipConfig } from '../shared/sharedSelectors';
import type { RootState } from '../store';

export type PositiveFeedbackScreenState = NumericAsyncState<{ tippingData?: Runner }>;

const selectPositiveFeedbackState = (state: RootState) => state.positiveFeedbackState;

export const selectGiveFeedbackState = (state: RootState) =>
  selectPositiveFeedbackState(state).giveFeedbackState;

/** Feedback does not depend on tipping, so a failed tip configuration only hides the tip row. */
export const selectPositiveFeedbackScreenState = createSelector(
  [selectTipConfig],
  (tipConfig): PositiveFeedbackScreenState => {
    if (isError(tipConfig)) return numericState.success({});
    // Idle counts as loading too, because the screen requests the configuration only after its
    // first render. Otherwise the sheet could appear before it is known whether it has a tip row.
    if (!isSuccess(tipConfig)) return numericState.loading();
    const { config, runner } = tipConfig.data;
    return numericState.success({ tippingData: config.tippingAllowed ? runner : undefined });
  },
);
