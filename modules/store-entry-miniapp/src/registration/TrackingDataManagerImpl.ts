import type { RegistrationTracking } from 'lumtor-store-core';

/** Keeps the attribution ids of the last START launch for the registration, across mounts. */
export class TrackingDataManagerImpl {
  private static instance?: TrackingDataManagerImpl;

  static getInstance(): TrackingDataManagerImpl {
    TrackingDataManagerImpl.instance ??= new TrackingDataManagerImpl();
    return TrackingDataManagerImpl.instance;
  }

  private trackingData?: RegistrationTracking;

  getTrackingData(): RegistrationTracking | undefined {
    return this.trackingData;
  }

  setTrackingData(trackingData: RegistrationTracking | undefined): void {
    this.trackingData = trackingData;
  }
}
