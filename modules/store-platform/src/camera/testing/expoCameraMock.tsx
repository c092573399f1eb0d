import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

const granted = async () => ({ granted: true, canAskAgain: true });

/** Replaces expo-camera in Jest. The permission is granted unless a test overrides these. */
export const Camera = {
  getCameraPermissionsAsync: jest.fn(granted),
  requestCameraPermissionsAsync: jest.fn(granted),
};

/** Show it a code with `fireEvent(camera, 'barcodeScanned', { data })`. */
export const CameraView = ({ ref, ...props }: ViewProps & { ref?: Ref<unknown> }) => {
  useImperativeHandle(ref, () => ({
    takePictureAsync: async () => ({ uri: 'file:///camera/photo.jpg' }),
  }));
  return <View {...props} />;
};
