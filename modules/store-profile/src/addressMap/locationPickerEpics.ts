import type { Action } from '@reduxjs/toolkit';
import { filter, map, type Observable } from 'rxjs';
import {
  isWithinPickerRadius,
  type LocationPickerRootState,
  locationPickerSlice,
  selectLocationPickerState,
} from './locationPickerSlice';

const { checkDeliveryArea, updatePickerLocation } = locationPickerSlice.actions;

/** Fits any store that mounts `locationPickerSlice`. */
export const updateAddressOnDragEpic = (
  action$: Observable<Action>,
  state$: { value: LocationPickerRootState },
): Observable<Action> =>
  action$.pipe(
    filter(updatePickerLocation.match),
    map(({ payload }) => {
      const { startLocation } = selectLocationPickerState(state$.value);
      return checkDeliveryArea({
        isInsideDeliveryArea: isWithinPickerRadius(payload, startLocation),
      });
    }),
  );
