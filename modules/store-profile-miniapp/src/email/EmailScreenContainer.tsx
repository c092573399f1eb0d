/*
 * Connects the email screen to the store, which supplies the current address, the submission state
 * and the submit and reset actions. The navigation callbacks are not mapped, so the parent must
 * pass them.
 */
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { OptionalEmailScreen } from './EmailScreen';
import { emailSlice, selectCurrentEmail, selectSubmitEmail } from './emailSlice';

const mapStateToProps = (state: RootState) => ({
  currentEmail: selectCurrentEmail(state),
  submitEmailState: selectSubmitEmail(state),
});

export const EmailScreenContainer = connect(mapStateToProps, {
  onSubmit: emailSlice.actions.submitEmail,
  resetSubmitState: emailSlice.actions.reset,
})(OptionalEmailScreen);
