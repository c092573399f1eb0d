/*
 * Feeds the store's country to the welcome screen. The three press callbacks remain the parent's
 * to pass.
 */
import { connect } from 'react-redux';
import { selectCountryOrDefault } from '../registration/registrationSelectors';
import type { RootState } from '../store';
import { WelcomeScreen } from './WelcomeScreen';

export const WelcomeScreenContainer = connect((state: RootState) => ({
  country: selectCountryOrDefault(state),
}))(WelcomeScreen);
