import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { GiftId, UserGiftCampaign } from 'lumtor-store-gifts';

/** The state of picking a gift, or of rejecting all of them. */
export type ChoiceState = NumericAsyncState<undefined, { shouldCloseCampaign: boolean }>;

export interface ChoiceFailure {
  message: string;
  shouldCloseCampaign: boolean;
}

interface GiftPick {
  articleId: GiftId;
  campaign: UserGiftCampaign;
  /** Whether the customer has looked at every gift. */
  viewedGifts: boolean;
}

export interface CampaignScreenState {
  campaignState: NumericAsyncState<UserGiftCampaign>;
  selectGiftState: ChoiceState;
  rejectGiftState: ChoiceState;
}

const { failure, idle, loading, success } = numericState;

const initialState: CampaignScreenState = {
  campaignState: idle(),
  selectGiftState: idle(),
  rejectGiftState: idle(),
};

const choiceFailure = ({ message, shouldCloseCampaign }: ChoiceFailure): ChoiceState =>
  failure({ message }, { shouldCloseCampaign });

export const campaignSlice = createSlice({
  name: 'campaign',
  initialState,
  reducers: {
    retrieveCampaign(state, _userCampaignId: PayloadAction<GiftId>) {
      state.campaignState = loading();
    },
    retrieveCampaignSuccess(state, { payload }: PayloadAction<UserGiftCampaign>) {
      state.campaignState = success(payload);
    },
    retrieveCampaignFailure(state, { payload: message }: PayloadAction<string>) {
      state.campaignState = failure({ message });
    },

    selectGift(state, _pick: PayloadAction<GiftPick>) {
      state.selectGiftState = loading();
    },
    selectGiftSuccess(state) {
      state.selectGiftState = success();
    },
    selectGiftFailure(state, { payload }: PayloadAction<ChoiceFailure>) {
      state.selectGiftState = choiceFailure(payload);
    },

    /** Only opens the confirmation dialog. */
    confirmGiftRejection(_state, _userCampaignId: PayloadAction<GiftId>) {},
    rejectGift(state, _userCampaignId: PayloadAction<GiftId>) {
      state.rejectGiftState = loading();
    },
    rejectGiftSuccess(state) {
      state.rejectGiftState = success();
    },
    rejectGiftFailure(state, { payload }: PayloadAction<ChoiceFailure>) {
      state.rejectGiftState = choiceFailure(payload);
    },

    reset: () => initialState,
  },
});

export const {
  confirmGiftRejection,
  rejectGift,
  rejectGiftFailure,
  rejectGiftSuccess,
  reset,
  retrieveCampaign,
  retrieveCampaignFailure,
  retrieveCampaignSuccess,
  selectGift,
  selectGiftFailure,
  selectGiftSuccess,
} = campaignSlice.actions;
