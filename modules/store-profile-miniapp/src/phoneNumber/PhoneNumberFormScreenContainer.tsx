import { connect } from 'react-redux';
import { selectUser } from '../shared/sharedSelectors';
import type { RootState } from '../store';
import { PhoneNumberFormScreen } from './PhoneNumberFormScreen';
import {
  phoneNumberFormSlice,
  selectIsPhoneVerificationEnabled,
  selectPhoneNumberScreenState,
} from './phoneNumberFormSlice';

/** From the host's launch data. They take precedence over the loaded user. */
interface OwnProps {
  phoneNumber?: string;
  isPhoneVerificationEnabled?: boolean;
}

const mapStateToProps = (state: RootState, own: OwnProps) => {
  const user = selectUser(state);
  return {
    isPhoneVerificationEnabled:
      own.isPhoneVerificationEnabled ?? selectIsPhoneVerificationEnabled(state),
    phoneNumber: own.phoneNumber ?? (user && (user.phone ?? '')),
    state: selectPhoneNumberScreenState(state),
  };
};

export const PhoneNumberFormScreenContainer = connect(mapStateToProps, {
  onComponentWillUnmount: phoneNumberFormSlice.actions.reset,
  updatePhoneNumber: phoneNumberFormSlice.actions.updatePhoneNumber,
})(PhoneNumberFormScreen);
