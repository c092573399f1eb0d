export { Camera } from './Camera';
export { getCameraPositions } from './cameraDevices';
export type { BarcodeType, CameraHandle, CameraPosition } from './cameraTypes';
export { ImagePickerRepositoryImpl, type PickedImage } from './ImagePickerRepositoryImpl';
