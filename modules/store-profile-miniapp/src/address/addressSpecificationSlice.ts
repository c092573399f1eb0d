import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type AsyncState, idle, loading, success } from 'lumtor-store-app-kit';
import type { CheckAddressResult } from 'lumtor-store-profile';

// A string-valued state, unlike those of the profile's other slices: the shared map screen takes it.
const initialState: { checkAddressState: AsyncState<CheckAddressResult> } = {
  checkAddressState: idle(),
};

/** The submission of the address that was found through the search. */
export const addressSpecificationSlice = createSlice({
  name: 'addressSpecification',
  initialState,
  reducers: {
    resetState: () => initialState,
    onAddressSpecificationSubmit(state) {
      state.checkAddressState = loading();
    },
    checkAddressSuccess(state, { payload }: PayloadAction<CheckAddressResult>) {
      state.checkAddressState = success(payload);
    },
  },
});
