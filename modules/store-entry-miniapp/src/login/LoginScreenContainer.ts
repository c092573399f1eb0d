import { connect } from 'react-redux';
import type { RootState } from '../store';
import { LoginScreen } from './LoginScreen';
import { loginScreenSlice } from './loginSlices';

const { loginUser, reset } = loginScreenSlice.actions;

export const LoginScreenContainer = connect((state: RootState) => state.loginState, {
  loginUser,
  onComponentWillUnmount: reset,
})(LoginScreen);
