/** The part of the map that the location picker shows, in degrees. */
export const locationPickerLatitudeDelta = 0.001;
export const locationPickerLongitudeDelta = 0.001;

const earthRadius = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance of two points, given in degrees, in kilometres. */
export const haversine = (
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
): number => {
  const a =
    Math.sin(radians(latitude2 - latitude1) / 2) ** 2 +
    Math.cos(radians(latitude1)) *
      Math.cos(radians(latitude2)) *
      Math.sin(radians(longitude2 - longitude1) / 2) ** 2;
  return earthRadius * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
};

/** The radius is in metres, and belongs to the circle. */
export const isWithinRadius = (
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
  radius: number,
): boolean => haversine(latitude1, longitude1, latitude2, longitude2) <= radius / 1000;
