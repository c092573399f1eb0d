import { connect } from 'react-redux';
import { AddressSuggestionScreen } from './AddressSuggestionScreen';
import {
  type AddressSuggestionsRootState,
  addressSuggestionsSlice,
  selectAddressScreenQuery,
  selectAddressSuggestionsScreenState,
  selectSelectedAddressState,
} from './addressSuggestionsSlice';

const mapStateToProps = (state: AddressSuggestionsRootState) => ({
  addressSuggestions: selectAddressSuggestionsScreenState(state),
  searchQuery: selectAddressScreenQuery(state),
  selectedAddress: selectSelectedAddressState(state),
});

const { getAddress, reset, resetSelectedAddress, updateSearchQuery } =
  addressSuggestionsSlice.actions;

export const AddressSuggestionScreenContainer = connect(mapStateToProps, {
  getAddress,
  reset,
  resetSelectedAddress,
  updateSearchQuery,
})(AddressSuggestionScreen);
