import type { Dispatch } from '@reduxjs/toolkit';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { CampaignScreen, type CampaignScreenCallbacks } from './CampaignScreen';
import {
  selectCampaignState,
  selectRejectGiftState,
  selectSelectGiftState,
} from './campaignSelectors';
import { confirmGiftRejection, reset, retrieveCampaign, selectGift } from './campaignSlice';

const mapStateToProps = (state: RootState) => ({
  campaignState: selectCampaignState(state),
  rejectGiftState: selectRejectGiftState(state),
  selectGiftState: selectSelectGiftState(state),
});

// `connect` calls this once per mount, so the callbacks are safe to use as effect dependencies.
const mapDispatchToProps = (dispatch: Dispatch): CampaignScreenCallbacks => ({
  onComponentDidMount: (userCampaignId) => dispatch(retrieveCampaign(userCampaignId)),
  onComponentWillUnmount: () => dispatch(reset()),
  onGiftReject: (userCampaignId) => dispatch(confirmGiftRejection(userCampaignId)),
  onGiftSelect: (articleId, campaign, viewedGifts) =>
    dispatch(selectGift({ articleId, campaign, viewedGifts })),
});

export const CampaignScreenContainer = connect(mapStateToProps, mapDispatchToProps)(CampaignScreen);
