import { type RejectedPermission, RejectedPermissionDialogModal } from 'lumtor-store-app-kit';
import { useLatestCallback } from 'lumtor-store-design-system';
import {
  Camera,
  type CameraHandle,
  type CameraPosition,
  getCameraPositions,
  ImagePickerRepositoryImpl,
  IOSPermissions,
  isRequestPermissionError,
  PermissionRepositoryImpl,
  RejectReason,
  SharedPermissions,
} from 'lumtor-store-platform';
import { useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { switchMap } from 'rxjs';
import { CameraCloseButton, CameraControls, type CameraTexts } from './CameraControls';

const permissionRepository = new PermissionRepositoryImpl();
const imagePickerRepository = new ImagePickerRepositoryImpl();

/** The system will not ask again, so only its settings can help. */
const needsSettings = (error: unknown) =>
  isRequestPermissionError(error) &&
  (error.reason === RejectReason.Blocked || error.reason === RejectReason.Limited);

interface Props extends CameraTexts {
  onDismiss: () => void;
  /** Called with a photo that was taken or picked from the library. */
  onPictureTaken: (uri: string) => void;
}

/** Without a camera or its permission, the photo library still works. */
export const CustomCamera = ({ onDismiss, onPictureTaken, ...texts }: Props) => {
  const camera = useRef<CameraHandle>(null);
  /** The usable cameras. The first is the one in use. */
  const [positions, setPositions] = useState<CameraPosition[]>([]);
  const [rejectedPermission, setRejectedPermission] = useState<RejectedPermission>();
  const [position] = positions;

  const handlePermissionError = useLatestCallback(
    (error: unknown, permission: RejectedPermission) => {
      if (needsSettings(error)) setRejectedPermission(permission);
    },
  );

  useEffect(() => {
    const subscription = permissionRepository
      .request(SharedPermissions.Camera)
      .pipe(switchMap(getCameraPositions))
      .subscribe({
        next: setPositions,
        error: (error: unknown) => handlePermissionError(error, 'camera'),
      });
    return () => subscription.unsubscribe();
  }, [handlePermissionError]);

  const openGallery = () =>
    permissionRepository
      .request(Platform.OS === 'android' ? [] : IOSPermissions.Photos)
      .pipe(switchMap(() => imagePickerRepository.selectImage()))
      .subscribe({
        next: ({ uri }) => {
          if (uri) onPictureTaken(uri);
        },
        // A cancelled picker also ends here, and is ignored.
        error: (error: unknown) => handlePermissionError(error, 'library'),
      });

  // After a failed capture the live view stays, and the customer can press again.
  const takePicture = () => camera.current?.takePhoto().then(onPictureTaken, () => {});
  const flipCamera = () => setPositions((current) => current.toReversed());

  return (
    <View style={styles.container}>
      {position && (
        <Camera
          onUnavailable={() => setPositions((current) => current.filter((p) => p !== position))}
          position={position}
          ref={camera}
          style={StyleSheet.absoluteFill}
          testID="CustomCamera.Camera"
        />
      )}
      <CameraCloseButton onPress={onDismiss} />
      <CameraControls
        {...texts}
        onFlipCamera={position && flipCamera}
        onOpenGallery={openGallery}
        onTakePicture={position && takePicture}
      />
      <RejectedPermissionDialogModal
        isVisible={rejectedPermission !== undefined}
        onConfirm={() => permissionRepository.openSettings()}
        onDismiss={() => setRejectedPermission(undefined)}
        permission={rejectedPermission}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'space-between', paddingBottom: 16 },
});
