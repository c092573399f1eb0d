/*
 * Connects the waitlist overview screen to the store, so that the screen works with plain props
 * and callbacks. Selectors feed it the state, and its callbacks dispatch slice actions whose
 * results come back through those same props. Mounting and retrying after an error start the same
 * load.
 */
import type { Dispatch } from '@reduxjs/toolkit';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import {
  WaitlistOverviewScreen,
  type WaitlistOverviewScreenCallbacks,
} from './WaitlistOverviewScreen';
import {
  makeSelectWave,
  selectCanAccessProfile,
  selectPosition,
  selectScreenState,
  selectSubmitConsentState,
  selectWaitSoftenerSelectionState,
  selectWaves,
} from './waitlistOverviewSelectors';
import {
  acceptConsentRequest,
  logoutUser,
  redirectToMyProfile,
  retrievePosition,
  retrieveWaitlistData,
  selectWaitSoftener,
} from './waitlistOverviewSlice';

const makeMapStateToProps = () => {
  // Because this outer function returns the real mapper, `connect` calls it once for each mounted
  // container. Each one thus gets its own memoized wave selector and does not share a cache with a
  // container that has another `waveId`.
  const selectWave = makeSelectWave();
  return (state: RootState, ownProps: { waveId?: string }) => ({
    canAccessProfile: selectCanAccessProfile(state),
    positionState: selectPosition(state),
    selectedWave: selectWave(state, ownProps),
    state: selectScreenState(state),
    submitConsentState: selectSubmitConsentState(state),
    waitSoftenerSelectionState: selectWaitSoftenerSelectionState(state),
    waves: selectWaves(state),
  });
};

const mapDispatchToProps = (dispatch: Dispatch): WaitlistOverviewScreenCallbacks => ({
  acceptConsentRequest: () => dispatch(acceptConsentRequest()),
  onComponentDidMount: () => dispatch(retrieveWaitlistData()),
  onErrorRetryPress: () => dispatch(retrieveWaitlistData()),
  onMyProfilePress: () => dispatch(redirectToMyProfile()),
  onUserLogout: () => dispatch(logoutUser()),
  retrievePosition: () => dispatch(retrievePosition()),
  // An action carries one payload, so the three arguments are packed into an object here.
  onWaitSoftenerSelect: (wave, waitSoftenerId, viewedGifts) =>
    dispatch(selectWaitSoftener({ viewedGifts, waitSoftenerId, wave })),
});

export const WaitlistOverviewScreenContainer = connect(
  makeMapStateToProps,
  mapDispatchToProps,
)(WaitlistOverviewScreen);
