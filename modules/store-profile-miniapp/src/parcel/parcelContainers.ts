import { connect } from 'react-redux';
import type { RootState } from '../store';
import { BarcodeScannerScreen } from './BarcodeScannerScreen';
import { barcodeScanningSlice, selectScreenState } from './barcodeScanningSlice';
import { ManualBarcodeEntryScreen } from './ManualBarcodeEntryScreen';
import { manualBarcodeEntrySlice, selectManualBarcodeEntryForm } from './manualBarcodeEntrySlice';

export const BarcodeScannerScreenContainer = connect(
  (state: RootState) => ({ state: selectScreenState(state) }),
  {
    onBarcodeRead: barcodeScanningSlice.actions.onBarcodeRead,
    onComponentWillUnmount: barcodeScanningSlice.actions.reset,
    onResumeScanning: barcodeScanningSlice.actions.reset,
  },
)(BarcodeScannerScreen);

export const ManualBarcodeEntryScreenContainer = connect(selectManualBarcodeEntryForm, {
  onBarcodeEntered: manualBarcodeEntrySlice.actions.onBarcodeEntered,
  onComponentWillUnmount: manualBarcodeEntrySlice.actions.reset,
})(ManualBarcodeEntryScreen);
