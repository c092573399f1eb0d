import type { CameraPosition } from './cameraTypes';

/** expo-camera cannot list a phone's cameras. A missing one calls the view's `onUnavailable`. */
export const getCameraPositions = async (): Promise<CameraPosition[]> => ['back', 'front'];

/** Phones decode barcodes natively. */
export const prepareBarcodeDecoder = async (): Promise<void> => {};
