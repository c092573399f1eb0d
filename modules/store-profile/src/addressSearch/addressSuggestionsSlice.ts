import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, failure, idle, loading, success } from 'lumtor-store-app-kit';
import type { AddressSuggestion } from 'lumtor-store-core';

export interface AddressSuggestionsState {
  addressSuggestions: AsyncState<AddressSuggestion[]>;
  /** As typed, untrimmed. */
  searchQuery: string;
  /** The retrieval of the tapped suggestion's full address. */
  selectedAddress: AsyncState;
}

const initialState: AddressSuggestionsState = {
  addressSuggestions: idle(),
  searchQuery: '',
  selectedAddress: idle(),
};

/** Mount it under `addressSuggestionsState`. */
export const addressSuggestionsSlice = createSlice({
  name: 'addressSuggestions',
  initialState,
  reducers: {
    reset: () => initialState,
    resetAddressSuggestions(state) {
      state.addressSuggestions = initialState.addressSuggestions;
    },
    resetSelectedAddress(state) {
      state.selectedAddress = idle();
    },
    updateSearchQuery(state, { payload }: PayloadAction<string>) {
      state.searchQuery = payload;
    },
    retrieveSuggestions(state) {
      state.addressSuggestions = loading();
    },
    retrieveSuggestionsSuccess(state, { payload }: PayloadAction<AddressSuggestion[]>) {
      state.addressSuggestions = success(payload);
    },
    retrieveSuggestionsFailure(state, { payload }: PayloadAction<string>) {
      state.addressSuggestions = failure({ message: payload });
    },
    getAddress(state, _action: PayloadAction<{ addressId: string }>) {
      state.selectedAddress = loading();
    },
    getAddressSuccess(state) {
      state.selectedAddress = success();
    },
    getAddressFailure(state, { payload }: PayloadAction<string>) {
      state.selectedAddress = failure({ message: payload });
    },
  },
});

export interface AddressSuggestionsRootState {
  addressSuggestionsState: AddressSuggestionsState;
}

export const selectAddressSuggestionState = (state: AddressSuggestionsRootState) =>
  state.addressSuggestionsState;

export const selectAddressSuggestionsScreenState = (state: AddressSuggestionsRootState) =>
  selectAddressSuggestionState(state).addressSuggestions;

export const selectSelectedAddressState = (state: AddressSuggestionsRootState) =>
  selectAddressSuggestionState(state).selectedAddress;

export const selectAddressScreenQuery = (state: AddressSuggestionsRootState) =>
  selectAddressSuggestionState(state).searchQuery;
