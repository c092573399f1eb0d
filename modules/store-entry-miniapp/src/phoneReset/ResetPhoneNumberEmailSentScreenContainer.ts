import { connect } from 'react-redux';
import { loginSharedSlice } from '../login/loginSlices';
import type { RootState } from '../store';
import { phoneResetEmailSentSlice } from './phoneResetEmailSentSlice';
import { ResetPhoneNumberEmailSentScreen } from './ResetPhoneNumberEmailSentScreen';

export const ResetPhoneNumberEmailSentScreenContainer = connect(
  ({ loginSharedState, phoneResetEmailSent }: RootState) => ({
    sendResetPhoneEmailState: phoneResetEmailSent.sendResetPhoneEmail,
    shouldLogout: loginSharedState.shouldLogout,
    supportContactState: phoneResetEmailSent.supportContact,
  }),
  {
    onBackPress: loginSharedSlice.actions.logout,
    onComponentDidMount: phoneResetEmailSentSlice.actions.onComponentDidMount,
    onRetrySendEmail: phoneResetEmailSentSlice.actions.sendResetPhoneEmail,
  },
)(ResetPhoneNumberEmailSentScreen);
