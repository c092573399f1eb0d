import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Failure, type NumericAsyncState, numericState } from 'lumtor-store-app-kit';
import type { RootState } from '../store';
import type { ParcelErrorCode, ParcelRegistration } from './ParcelRepositoryImpl';

interface ScanFailure extends Pick<Failure, 'message' | 'serverError'> {
  /** Only set by the error dialog's button for the manual entry. */
  code?: ParcelErrorCode;
}

export type ScanState = NumericAsyncState<ParcelRegistration, ScanFailure>;

const initialState: { state: ScanState } = { state: numericState.idle() };

export const barcodeScanningSlice = createSlice({
  name: 'barcodeScanningSlice',
  initialState,
  reducers: {
    reset(scan) {
      scan.state = numericState.idle();
    },
    onBarcodeRead(scan, _action: PayloadAction<ParcelRegistration>) {
      scan.state = numericState.loading();
    },
    scanBarcodeSuccess(scan, { payload }: PayloadAction<ParcelRegistration>) {
      scan.state = numericState.success(payload);
    },
    scanBarcodeFailure(scan, { payload }: PayloadAction<ScanFailure>) {
      scan.state = numericState.failure({ message: payload.message }, payload);
    },
  },
});

export const selectScreenState = (state: RootState) => state.barcodeScanning.state;
