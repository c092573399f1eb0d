import type { ImageAsset } from './ImageAsset';

const images = {
  parcel: require('./parcels/parcel.svg'),
  parcelDHL: require('./parcels/parcelDHL.svg'),
  parcelZALANDO: require('./parcels/parcelZALANDO.svg'),
  parcelStatusPickedUp: require('./parcels/parcelStatusPickedUp.svg'),
  parcelStatusRegistered: require('./parcels/parcelStatusRegistered.svg'),
  parcelStatusTransferred: require('./parcels/parcelStatusTransferred.svg'),
};

/** Parcels by carrier (`parcel` and the carrier's handler name in upper case) and by status. */
export const ParcelAssets: Record<keyof typeof images, ImageAsset> = images;
