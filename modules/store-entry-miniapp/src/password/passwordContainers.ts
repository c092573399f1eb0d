import { connect } from 'react-redux';
import type { RootState } from '../store';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { forgotPasswordSlice, updatePasswordSlice } from './passwordSlices';
import { UpdatePasswordScreen } from './UpdatePasswordScreen';

export const ForgotPasswordScreenContainer = connect(
  (state: RootState) => state.forgotPasswordState,
  {
    onComponentWillUnmount: forgotPasswordSlice.actions.reset,
    requestPassword: forgotPasswordSlice.actions.requestPassword,
  },
)(ForgotPasswordScreen);

export const UpdatePasswordScreenContainer = connect(
  (state: RootState) => state.updatePasswordState,
  {
    onComponentWillUnmount: updatePasswordSlice.actions.reset,
    updateForgottenPassword: updatePasswordSlice.actions.updateForgottenPassword,
  },
)(UpdatePasswordScreen);
