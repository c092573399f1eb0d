import { SchemaUrl } from 'lumtor-store-app-kit';
import type { Coordinates } from 'lumtor-store-core';

export type AddressGeolocationContextSchema = {
  original_latitude: number;
  original_longitude: number;
  modified_latitude: number;
  modified_longitude: number;
};

export interface AddressGeolocationContext {
  schema: string;
  data: AddressGeolocationContextSchema;
}

/** The analytics context of a moved entrance pin. */
export const createAddressGeolocationContext = (
  original: Coordinates | undefined,
  modified: Coordinates,
): AddressGeolocationContext => ({
  schema: SchemaUrl.AddressGeolocation,
  data: {
    original_latitude: original?.latitude ?? 0,
    original_longitude: original?.longitude ?? 0,
    modified_latitude: modified.latitude,
    modified_longitude: modified.longitude,
  },
});
