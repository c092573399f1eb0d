/*
 * Connects the invitation screen to the store. Mounting and retrying dispatch the same action, and
 * the epic decides whether a stored profile will do. The parent passes analyticsHelper and
 * onMgmMissing.
 */
import { connect } from 'react-redux';
import { selectProfileMenu } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { MGMScreen } from './MGMScreen';
import { mgmSlice } from './mgmSlice';

const mapStateToProps = (state: RootState) => ({ userProfileState: selectProfileMenu(state) });

export const MGMScreenContainer = connect(mapStateToProps, {
  onComponentDidMount: mgmSlice.actions.retrieveMyProfileData,
  onCopyMGMCode: mgmSlice.actions.onCopyMGMCode,
  onErrorRetryPress: mgmSlice.actions.retrieveMyProfileData,
})(MGMScreen);
