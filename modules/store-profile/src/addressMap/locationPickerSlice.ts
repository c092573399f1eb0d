import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type Coordinates,
  isWithinRadius,
  locationPickerLatitudeDelta,
  locationPickerLongitudeDelta,
} from 'lumtor-store-core';
import type { MapRegion } from 'lumtor-store-platform';

/** How far the entrance may be from the address, in metres. */
export const PICKER_RADIUS = 100;

export const isWithinPickerRadius = (point: Coordinates, start: Coordinates): boolean =>
  isWithinRadius(point.latitude, point.longitude, start.latitude, start.longitude, PICKER_RADIUS);

export const toPickerRegion = ({ latitude, longitude }: Coordinates): MapRegion => ({
  latitude,
  latitudeDelta: locationPickerLatitudeDelta,
  longitude,
  longitudeDelta: locationPickerLongitudeDelta,
});

export interface LocationPickerState {
  /** The centre of the allowed circle. */
  startLocation: Coordinates;
  /** The map region under the pin. */
  pickerLocation: MapRegion;
  /** Despite its name: whether the pin is within `PICKER_RADIUS` of `startLocation`. */
  isInsideDeliveryArea: boolean;
}

const initialState: LocationPickerState = {
  isInsideDeliveryArea: true,
  pickerLocation: toPickerRegion({ latitude: 52.33114, longitude: 4.91898 }),
  startLocation: { latitude: 0, longitude: 0 },
};

/** Mount it under `locationPickerState`. */
export const locationPickerSlice = createSlice({
  name: 'locationPickerSlice',
  initialState,
  reducers: {
    reset: () => initialState,
    updatePickerLocation(state, { payload }: PayloadAction<MapRegion>) {
      state.pickerLocation = payload;
    },
    updateCenterLocation(state, { payload }: PayloadAction<Coordinates>) {
      state.startLocation = payload;
    },
    checkDeliveryArea(state, { payload }: PayloadAction<{ isInsideDeliveryArea: boolean }>) {
      state.isInsideDeliveryArea = payload.isInsideDeliveryArea;
    },
    /** The confirmed point, which the mini-app's epic stores in its address. */
    setPickerLocation(_state, _action: PayloadAction<Coordinates>) {},
  },
});

export interface LocationPickerRootState {
  locationPickerState: LocationPickerState;
}

export const selectLocationPickerState = (state: LocationPickerRootState) =>
  state.locationPickerState;
