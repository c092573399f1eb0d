/*
 * Connects the profile screen to the Redux store: selectors supply its data, and slice actions
 * serve as its callbacks. The remaining callbacks, such as those for the rows, are left for
 * whoever renders the container.
 */
import { selectAddressSpecificationRemoteDataState } from 'lumtor-store-profile';
import { connect } from 'react-redux';
import {
  selectAvatarSource,
  selectIsExtendedAddressSpecificationEnabled,
  selectUser,
} from '../shared/sharedSelectors';
import { sharedSlice } from '../shared/sharedSlice';
import type { RootState } from '../store';
import { MyProfileScreen } from './MyProfileScreen';
import {
  myProfileSlice,
  selectDeleteAccountState,
  selectIsChangeAddressEnabled,
  selectIsDeleteAccountEnabled,
  selectShouldShowImpressumLink,
} from './myProfileSlice';

/**
 * Runs again when the store changes; connect compares the resulting props shallowly, so a selector
 * that builds a new object each time would cause needless renders.
 */
const mapStateToProps = (state: RootState) => ({
  addressSpecificationState: selectAddressSpecificationRemoteDataState(state),
  avatarSource: selectAvatarSource(state),
  deleteAccountState: selectDeleteAccountState(state),
  isChangeAddressEnabled: selectIsChangeAddressEnabled(state),
  isDeleteAccountEnabled: selectIsDeleteAccountEnabled(state),
  isExtendedAddressSpecificationEnabled: selectIsExtendedAddressSpecificationEnabled(state),
  shouldShowImpressumLink: selectShouldShowImpressumLink(state),
  user: selectUser(state),
});

/**
 * The object form binds the action creators to dispatch and keeps them stable between renders,
 * which the screen's loading effect depends on.
 */
export const MyProfileScreenContainer = connect(mapStateToProps, {
  onComponentDidMount: myProfileSlice.actions.retrieveMyProfileData,
  onResetDeleteAccountForm: myProfileSlice.actions.resetForm,
  onUserLogout: sharedSlice.actions.logout,
  submitDeleteAccount: myProfileSlice.actions.submitDeleteAccount,
})(MyProfileScreen);
