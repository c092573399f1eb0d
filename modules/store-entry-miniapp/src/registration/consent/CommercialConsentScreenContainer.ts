import { connect } from 'react-redux';
import type { RootState } from '../../store';
import { CommercialConsentScreen } from './CommercialConsentScreen';
import { commercialConsentSlice } from './commercialConsentSlice';

const { reset, retrieveCommercialConsent, updateCommercialConsent } =
  commercialConsentSlice.actions;

export const CommercialConsentScreenContainer = connect(
  (state: RootState) => state.commercialConsent,
  { onComponentWillUnmount: reset, retrieveCommercialConsent, updateCommercialConsent },
)(CommercialConsentScreen);
