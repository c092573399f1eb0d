import { connect } from 'react-redux';
import { selectUserContactEmail } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { AccountSwitchingScreen } from './AccountSwitchingScreen';
import { accountSwitchingSlice, selectAccountSwitchingScreenState } from './accountSwitchingSlice';

const { actions } = accountSwitchingSlice;

const mapStateToProps = (state: RootState) => ({
  selectedEmail: selectUserContactEmail(state) ?? '',
  state: selectAccountSwitchingScreenState(state),
});

export const AccountSwitchingScreenContainer = connect(mapStateToProps, {
  onAddAccount: actions.enableAccountSwitching,
  onDeleteAccount: actions.deleteAccountSwitchingDataWithTheEmail,
  onMount: actions.loadAccountSwitchingData,
  onSave: actions.switchToAccountWithTheEmail,
})(AccountSwitchingScreen);
