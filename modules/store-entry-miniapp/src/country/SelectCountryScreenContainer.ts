import { connect } from 'react-redux';
import type { RootState } from '../store';
import { SelectCountryScreen } from './SelectCountryScreen';
import { selectCountrySlice } from './selectCountrySlice';

const { onMount, onSave, onSelectCountry, reset } = selectCountrySlice.actions;

export const SelectCountryScreenContainer = connect(
  (state: RootState) => state.selectCountryState,
  { onMount, onSave, onSelectCountry, reset },
)(SelectCountryScreen);
