export { Camera } from './Camera';
export { getCameraPositions } from './cameraDevices';
export type { BarcodeType, CameraHandle, CameraPosition, CameraProps } from './cameraTypes';
export { ImagePickerRepositoryImpl, type PickedImage } from './ImagePickerRepositoryImpl';
