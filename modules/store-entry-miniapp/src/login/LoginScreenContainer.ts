import { connect } from 'react-redux';
import { LoginScreen } from './LoginScreen';
import { selectLoginScreenState } from './loginSelectors';
import { loginScreenSlice } from './loginSlices';

const { loginUser, reset } = loginScreenSlice.actions;

export const LoginScreenContainer = connect(selectLoginScreenState, {
  loginUser,
  onComponentWillUnmount: reset,
})(LoginScreen);
