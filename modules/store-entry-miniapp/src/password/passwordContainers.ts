/*
 * Connects the two password screens to the store: selectors supply their state, and slice actions
 * serve as their callbacks.
 */
import { connect } from 'react-redux';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { selectForgotPasswordState, selectUpdatePasswordScreenState } from './passwordSelectors';
import { forgotPasswordSlice, updatePasswordSlice } from './passwordSlices';
import { UpdatePasswordScreen } from './UpdatePasswordScreen';

/**
 * `onPasswordRequested` is not bound to an action here, so the parent has to pass it.
 */
export const ForgotPasswordScreenContainer = connect(selectForgotPasswordState, {
  onComponentWillUnmount: forgotPasswordSlice.actions.reset,
  requestPassword: forgotPasswordSlice.actions.requestPassword,
})(ForgotPasswordScreen);

/**
 * Likewise, `onPasswordUpdated` is left to the parent.
 */
export const UpdatePasswordScreenContainer = connect(selectUpdatePasswordScreenState, {
  onComponentWillUnmount: updatePasswordSlice.actions.reset,
  updateForgottenPassword: updatePasswordSlice.actions.updateForgottenPassword,
})(UpdatePasswordScreen);
