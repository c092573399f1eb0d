import { connect } from 'react-redux';
import { selectEmailFormState } from '../registrationSelectors';
import { EmailFormScreen } from './EmailFormScreen';
import { emailFormSlice } from './emailFormSlice';

const { reset, validateEmail } = emailFormSlice.actions;

export const EmailFormScreenContainer = connect(selectEmailFormState, {
  onComponentWillUnmount: reset,
  validateEmail,
})(EmailFormScreen);
