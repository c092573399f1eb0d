import { connect } from 'react-redux';
import { selectLogoutState } from '../login/loginSelectors';
import { loginSharedSlice } from '../login/loginSlices';
import type { RootState } from '../store';
import { phoneResetEmailSentSlice } from './phoneResetEmailSentSlice';
import { selectSendPhoneResetEmailState, selectSupportContact } from './phoneResetSelectors';
import { ResetPhoneNumberEmailSentScreen } from './ResetPhoneNumberEmailSentScreen';

export const ResetPhoneNumberEmailSentScreenContainer = connect(
  (state: RootState) => ({
    sendResetPhoneEmailState: selectSendPhoneResetEmailState(state),
    shouldLogout: selectLogoutState(state),
    supportContactState: selectSupportContact(state),
  }),
  {
    onBackPress: loginSharedSlice.actions.logout,
    onComponentDidMount: phoneResetEmailSentSlice.actions.onComponentDidMount,
    onRetrySendEmail: phoneResetEmailSentSlice.actions.sendResetPhoneEmail,
  },
)(ResetPhoneNumberEmailSentScreen);
