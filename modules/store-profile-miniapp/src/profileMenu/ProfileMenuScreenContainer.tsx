import { connect } from 'react-redux';
import {
  selectAvatarSource,
  selectFeatureFlags,
  selectUser,
  selectUserFullName,
  selectUserHasDeliveries,
  selectUserProfile,
} from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { RootState } from '../store';
import { ProfileMenuScreen } from './ProfileMenuScreen';
import {
  profileMenuSlice,
  selectActiveHighlights,
  selectProfileMenuScreenState,
} from './profileMenuSlice';

const mapStateToProps = (state: RootState) => ({
  activeHighlights: selectActiveHighlights(state),
  address: selectUser(state)?.address,
  avatarSource: selectAvatarSource(state),
  featureFlags: selectFeatureFlags(state),
  isUserOutdated: state.shared.isUserOutdated,
  mgm: selectUserProfile(state)?.mgm,
  name: selectUserFullName(state),
  screenState: selectProfileMenuScreenState(state),
  userHasDeliveries: selectUserHasDeliveries(state),
});

export const ProfileMenuScreenContainer = connect(mapStateToProps, {
  onComponentDidMount: profileMenuSlice.actions.retrieveProfileMenuScreenData,
  onHighlightOpened: profileMenuSlice.actions.onHighlightOpened,
  retrieveUser: sharedSlice.actions.retrieveUser,
})(ProfileMenuScreen);
