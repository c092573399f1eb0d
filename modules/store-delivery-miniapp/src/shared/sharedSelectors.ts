import type { RootState } from '../store';

export const selectSharedState = (state: RootState) => state.sharedState;

export const selectDeliveryState = (state: RootState) => selectSharedState(state).deliveryState;

export const selectTipConfig = (state: RootState) => selectSharedState(state).tipConfig;

export const selectComment = (state: RootState) => selectSharedState(state).comment;
