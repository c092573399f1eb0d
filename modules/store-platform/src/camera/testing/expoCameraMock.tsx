import type { CameraViewProps } from 'expo-camera';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

const granted = async () => ({ granted: true, canAskAgain: true });

/** Replaces expo-camera in Jest. The permission is granted unless a test overrides these. */
export const Camera = {
  getCameraPermissionsAsync: jest.fn(granted),
  requestCameraPermissionsAsync: jest.fn(granted),
};

type MockProps = ViewProps &
  Pick<CameraViewProps, 'enableTorch' | 'onCameraReady'> & { ref?: Ref<unknown> };

/**
 * Show it a code with `fireEvent(camera, 'barcodeScanned', { data })`. Its host view has
 * `enableTorch` only while the light is on: as on iOS, a torch set before the camera runs is lost.
 */
export const CameraView = ({ enableTorch, onCameraReady, ref, ...props }: MockProps) => {
  const isRunning = useRef(false);
  const [isLightOn, setIsLightOn] = useState(false);
  useEffect(() => {
    if (isRunning.current) setIsLightOn(enableTorch === true);
  }, [enableTorch]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the camera starts once
  useEffect(() => {
    isRunning.current = true;
    onCameraReady?.();
  }, []);
  useImperativeHandle(ref, () => ({
    takePictureAsync: async () => ({ uri: 'file:///camera/photo.jpg' }),
  }));
  return <View {...props} {...{ enableTorch: isLightOn }} />;
};
