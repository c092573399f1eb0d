import { type BarcodeScanningResult, CameraView } from 'expo-camera';
import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { prepareBarcodeDecoder } from './cameraDevices';
import type { CameraProps } from './cameraTypes';

/** The live camera, active while mounted. It needs the camera permission and a sized parent. */
export const Camera = ({
  barcodeTypes,
  isTorchOn = false,
  onBarcode,
  onUnavailable,
  position,
  ref,
  ...viewProps
}: CameraProps) => {
  const view = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await view.current?.takePictureAsync({ imageType: 'jpg' });
      if (!photo) throw new Error('The camera returned no photo');
      return photo.uri;
    },
  }));

  // On the web, expo-camera keeps calling the listener that it had when scanning began.
  const listeners = useRef({ onBarcode, onUnavailable });
  useEffect(() => {
    listeners.current = { onBarcode, onUnavailable };
  });
  const handleScan = useCallback(({ data }: BarcodeScanningResult) => {
    if (data) listeners.current.onBarcode?.(data);
  }, []);

  const [isCameraReady, setIsCameraReady] = useState(false);
  const wantsBarcodes = barcodeTypes !== undefined;
  const [isDecoderReady, setIsDecoderReady] = useState(false);
  useEffect(() => {
    if (!wantsBarcodes) return;
    prepareBarcodeDecoder().then(
      () => setIsDecoderReady(true),
      () => listeners.current.onUnavailable?.(),
    );
  }, [wantsBarcodes]);

  return (
    <CameraView
      {...viewProps}
      barcodeScannerSettings={barcodeTypes && { barcodeTypes }}
      // On iOS, expo-camera loses a torch that is switched on before the camera runs.
      enableTorch={isTorchOn && isCameraReady}
      facing={position}
      mute
      onBarcodeScanned={wantsBarcodes && isDecoderReady ? handleScan : undefined}
      onCameraReady={() => setIsCameraReady(true)}
      onMountError={onUnavailable}
      ref={view}
    />
  );
};
