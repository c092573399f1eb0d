export { AddressSuggestionScreenContainer } from './AddressSuggestionScreenContainer';
export { getAddressObservable, suggestAddressObservable } from './addressSuggestionsEpics';
export {
  addressSuggestionsSlice,
  selectAddressScreenQuery,
  selectAddressSuggestionState,
  selectAddressSuggestionsScreenState,
  selectSelectedAddressState,
} from './addressSuggestionsSlice';
