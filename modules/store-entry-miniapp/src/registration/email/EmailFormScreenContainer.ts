import { connect } from 'react-redux';
import type { RootState } from '../../store';
import { EmailFormScreen } from './EmailFormScreen';
import { emailFormSlice } from './emailFormSlice';

const { reset, validateEmail } = emailFormSlice.actions;

export const EmailFormScreenContainer = connect((state: RootState) => state.emailForm, {
  onComponentWillUnmount: reset,
  validateEmail,
})(EmailFormScreen);
