import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, idle, loading, success } from 'lumtor-store-app-kit';
import type { CheckAddressResult } from 'lumtor-store-profile';

// String-valued states, unlike the profile's other slices: the shared map screen takes those.
const initialState: {
  screenState: AsyncState;
  checkAddressState: AsyncState<CheckAddressResult>;
} = { screenState: idle(), checkAddressState: idle() };

/** The submission of the address that was found through the search. */
export const addressSpecificationSlice = createSlice({
  name: 'addressSpecification',
  initialState,
  reducers: {
    resetState: () => initialState,
    onAddressSpecificationSubmit(state) {
      state.screenState = loading();
    },
    onAddressSpecificationSuccess(state) {
      state.screenState = idle();
    },
    checkAddress(state) {
      state.checkAddressState = loading();
    },
    checkAddressSuccess(state, { payload }: PayloadAction<CheckAddressResult>) {
      state.checkAddressState = success(payload);
    },
  },
});
