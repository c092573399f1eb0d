import {
  isLumtorNetworkError,
  type LumtorNetworkError,
  type NetworkClient,
} from 'lumtor-store-core';

export enum ParcelErrorCode {
  AlreadyPickedUp = 'PARCEL_ALREADY_PICKED_UP',
  BarcodeRejected = 'PARCEL_BARCODE_REJECTED',
  /** Also how the scanner's error dialog asks for the manual entry. */
  InvalidBarcodeScanned = 'INVALID_BARCODE_SCANNED',
}

export const isParcelError = (error: unknown): error is LumtorNetworkError =>
  isLumtorNetworkError(error) && Object.values<string>(ParcelErrorCode).includes(error.code);

enum ParcelRepositoryParams {
  Barcode = 'barcode',
  HandlerId = 'handler_id',
}

export interface ParcelRegistration {
  barcode: string;
  /** The carrier that the host registers parcels for. */
  handlerId?: string;
}

export class ParcelRepositoryImpl {
  constructor(private readonly networkClient: NetworkClient) {}

  registerParcel(barcode: string, handlerId?: string) {
    return this.networkClient.post('parcels/register', {
      [ParcelRepositoryParams.Barcode]: barcode,
      [ParcelRepositoryParams.HandlerId]: handlerId,
    });
  }
}
