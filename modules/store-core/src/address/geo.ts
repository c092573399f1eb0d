/** The span of the location picker's map region, in degrees. */
export const locationPickerLatitudeDelta = 0.001;
export const locationPickerLongitudeDelta = 0.001;

const earthRadiusKm = 6371;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance in kilometres between two points given in degrees. */
export const haversine = (
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
): number => {
  const a =
    Math.sin(toRadians(latitude2 - latitude1) / 2) ** 2 +
    Math.cos(toRadians(latitude1)) *
      Math.cos(toRadians(latitude2)) *
      Math.sin(toRadians(longitude2 - longitude1) / 2) ** 2;
  return earthRadiusKm * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
};

/** `radius` is in metres, inclusive. */
export const isWithinRadius = (
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
  radius: number,
): boolean => haversine(latitude1, longitude1, latitude2, longitude2) <= radius / 1000;
