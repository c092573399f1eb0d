/*
 * Reads the tipping flow's values from the store: the submit state from the tip selection slice,
 * the rest through the shared selectors.
 */
import { isSuccess } from 'lumtor-store-app-kit';
import { selectSharedState, selectTipConfig } from '../shared/sharedSelectors';
import type { RootState } from '../store';

const selectTipSelectionState = (state: RootState) => state.tipsSelectionState;

export const selectTipSelectionScreenState = selectTipConfig;

export const selectSubmitTipState = (state: RootState) =>
  selectTipSelectionState(state).submitTipState;

export const selectTipComment = (state: RootState) => selectSharedState(state).feedbackText;

/**
 * Undefined unless the tip config is a success, so callers must handle a missing runner.
 */
export const selectRunner = (state: RootState) => {
  const tipConfig = selectTipConfig(state);
  return isSuccess(tipConfig) ? tipConfig.data.runner : undefined;
};

export const selectIsTipAdded = (state: RootState) => selectSharedState(state).isTipAdded ?? false;
