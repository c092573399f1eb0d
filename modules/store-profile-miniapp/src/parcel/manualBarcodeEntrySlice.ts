import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { RootState } from '../store';
import type { ParcelRegistration } from './ParcelRepositoryImpl';

const initialState: { state: NumericAsyncState } = { state: numericState.idle() };

export const manualBarcodeEntrySlice = createSlice({
  name: 'manualBarcodeEntrySlice',
  initialState,
  reducers: {
    reset: () => initialState,
    onBarcodeEntered(form, _action: PayloadAction<ParcelRegistration>) {
      form.state = numericState.loading();
    },
    submitBarcodeSuccess(form) {
      form.state = numericState.success();
    },
    submitBarcodeFailure(form, { payload }: PayloadAction<Failure>) {
      form.state = numericState.failure(payload);
    },
  },
});

export const selectManualBarcodeEntryForm = (state: RootState) => state.manualBarcodeEntryForm;
