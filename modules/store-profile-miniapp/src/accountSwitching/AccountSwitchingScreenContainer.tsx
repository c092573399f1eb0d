/*
 * Connects the account switching screen to the store: the list comes from a selector, and the
 * callbacks dispatch the slice's actions.
 */
import { SessionManager } from 'lumtor-store-core';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { AccountSwitchingScreen } from './AccountSwitchingScreen';
import { accountSwitchingSlice, selectAccountSwitchingScreenState } from './accountSwitchingSlice';

const { actions } = accountSwitchingSlice;

/**
 * The user id comes from the session, outside the store. React-redux runs this function when the
 * store's state changes, so a change of session alone doesn't update the prop.
 */
const mapStateToProps = (state: RootState) => ({
  selectedUserId: SessionManager.getInstance().getUserSession()?.userId ?? '',
  state: selectAccountSwitchingScreenState(state),
});

export const AccountSwitchingScreenContainer = connect(mapStateToProps, {
  onAddAccount: actions.enableAccountSwitching,
  onDeleteAccount: actions.deleteAccountSwitchingData,
  onMount: actions.loadAccountSwitchingData,
  onSave: actions.switchToAccount,
})(AccountSwitchingScreen);
