import type { CameraPosition } from './cameraTypes';

/** Desktop cameras report no position, so any camera counts as the back one. */
export const getCameraPositions = async (): Promise<CameraPosition[]> => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  const positions: CameraPosition[] = ['back', 'front'];
  return positions.slice(0, devices.filter(({ kind }) => kind === 'videoinput').length);
};

let decoder: Promise<void> | undefined;

/** Makes expo-camera's decoder load its wasm from our build. Its default is a CDN. */
export const prepareBarcodeDecoder = (): Promise<void> => {
  decoder ??= import('barcode-detector').then(
    ({ prepareZXingModule }) => {
      const wasm: string | { uri: string } = require('zxing-wasm/reader/zxing_reader.wasm');
      prepareZXingModule({
        overrides: { locateFile: () => (typeof wasm === 'string' ? wasm : wasm.uri) },
      });
    },
    (error: unknown) => {
      decoder = undefined;
      throw error;
    },
  );
  return decoder;
};
