/** The part of the map that the location picker shows, in degrees. */
export const locationPickerLatitudeDelta = 0.001;
export const locationPickerLongitudeDelta = 0.001;
