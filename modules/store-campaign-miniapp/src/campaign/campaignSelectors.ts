import type { RootState } from '../store';

// Plain lookups return stable references. Use `createSelector` only for derived objects and arrays.
const selectCampaignScreenState = (state: RootState) => state.campaignScreen;

export const selectCampaignState = (state: RootState) =>
  selectCampaignScreenState(state).campaignState;

export const selectSelectGiftState = (state: RootState) =>
  selectCampaignScreenState(state).selectGiftState;

export const selectRejectGiftState = (state: RootState) =>
  selectCampaignScreenState(state).rejectGiftState;
