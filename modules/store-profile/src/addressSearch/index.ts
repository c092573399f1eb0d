export { AddressSuggestionScreenContainer } from './AddressSuggestionScreenContainer';
export { getAddressObservable, suggestAddressObservable } from './addressSuggestionsEpics';
export {
  type AddressSuggestionsState,
  addressSuggestionsSlice,
  selectAddressScreenQuery,
  selectAddressSuggestionState,
  selectAddressSuggestionsScreenState,
  selectSelectedAddressState,
} from './addressSuggestionsSlice';
