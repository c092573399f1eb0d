import { CameraPermissionsView } from 'lumtor-store-app-kit';
import { Color } from 'lumtor-store-design-system';
import {
  type BarcodeType,
  Camera,
  getCameraPositions,
  PermissionRepositoryImpl,
  SharedPermissions,
} from 'lumtor-store-platform';
import { useEffect, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { catchError, map, type Observable, of, type Subscription, switchMap } from 'rxjs';

const barcodeTypes: BarcodeType[] = ['code128', 'code39', 'qr'];

const permissions = new PermissionRepositoryImpl();

const canScan = (isGranted$: Observable<boolean>) =>
  isGranted$.pipe(
    switchMap(async (isGranted) => isGranted && (await getCameraPositions()).includes('back')),
    catchError(() => of(false)),
  );

/** Prompts once. After that it only looks, whenever the app returns, say from the settings. */
const useCameraAccess = () => {
  const [hasAccess, setHasAccess] = useState<boolean>();
  useEffect(() => {
    const request$ = permissions.request(SharedPermissions.Camera).pipe(map(() => true));
    const request = canScan(request$).subscribe(setHasAccess);
    let check: Subscription | undefined;
    const listener = AppState.addEventListener('change', (status) => {
      // The prompt itself makes the app inactive.
      if (status !== 'active' || !request.closed) return;
      check?.unsubscribe();
      check = canScan(permissions.isGranted(SharedPermissions.Camera)).subscribe(setHasAccess);
    });
    return () => {
      request.unsubscribe();
      check?.unsubscribe();
      listener.remove();
    };
  }, []);
  return [hasAccess, setHasAccess] as const;
};

interface BarcodeScannerProps {
  isFlashOn: boolean;
  isScannerEnabled: boolean;
  opacityValue: number;
  onBarcodeRead: (barcode: string) => void;
}

export const BarcodeScanner = ({
  isFlashOn,
  isScannerEnabled,
  onBarcodeRead,
  opacityValue,
}: BarcodeScannerProps) => {
  const [hasAccess, setHasAccess] = useCameraAccess();
  return (
    <View style={[styles.container, { opacity: opacityValue }]}>
      {hasAccess && (
        <Camera
          barcodeTypes={barcodeTypes}
          isTorchOn={isFlashOn}
          onBarcode={isScannerEnabled ? onBarcodeRead : undefined}
          onUnavailable={() => setHasAccess(false)}
          position="back"
          style={styles.camera}
          testID="ParcelReturn.ParcelCamera"
        />
      )}
      {hasAccess === false && (
        <CameraPermissionsView onPermissionsPress={() => permissions.openSettings()} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  camera: { flex: 1 },
  container: {
    backgroundColor: Color.Grey5,
    borderColor: Color.Grey3,
    borderRadius: 12,
    borderWidth: 2,
    height: '65%',
    marginBottom: 16,
    marginTop: 24,
    overflow: 'hidden',
  },
});
