import { connect } from 'react-redux';
import { LocationPickerScreen } from './LocationPickerScreen';
import {
  type LocationPickerRootState,
  locationPickerSlice,
  selectLocationPickerState,
} from './locationPickerSlice';

const mapStateToProps = (state: LocationPickerRootState) => ({
  screenState: selectLocationPickerState(state),
});

const { setPickerLocation, updateCenterLocation, updatePickerLocation } =
  locationPickerSlice.actions;

export const LocationPickerScreenContainer = connect(mapStateToProps, {
  setPickerLocation,
  updateCenterLocation,
  updatePickerLocation,
})(LocationPickerScreen);
