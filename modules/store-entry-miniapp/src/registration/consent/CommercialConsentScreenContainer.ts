import { connect } from 'react-redux';
import { selectCommercialConsentState } from '../registrationSelectors';
import { CommercialConsentScreen } from './CommercialConsentScreen';
import { commercialConsentSlice } from './commercialConsentSlice';

const { reset, retrieveCommercialConsent, updateCommercialConsent } =
  commercialConsentSlice.actions;

export const CommercialConsentScreenContainer = connect(selectCommercialConsentState, {
  onComponentWillUnmount: reset,
  retrieveCommercialConsent,
  updateCommercialConsent,
})(CommercialConsentScreen);
