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
  const phoneNumber = own.phoneNumber ?? (user && (user.phone ?? ''));
  // Until then, the form would save the number without a verification.
  const isVerificationKnown = own.isPhoneVerificationEnabled !== undefined || user !== undefined;
  return {
    isPhoneVerificationEnabled:
      own.isPhoneVerificationEnabled ?? selectIsPhoneVerificationEnabled(state),
    phoneNumber: isVerificationKnown ? phoneNumber : undefined,
    state: selectPhoneNumberScreenState(state),
  };
};

export const PhoneNumberFormScreenContainer = connect(mapStateToProps, {
  onComponentWillUnmount: phoneNumberFormSlice.actions.reset,
  updatePhoneNumber: phoneNumberFormSlice.actions.updatePhoneNumber,
})(PhoneNumberFormScreen);
