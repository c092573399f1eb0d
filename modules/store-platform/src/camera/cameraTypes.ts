import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type CameraPosition = 'back' | 'front';

export type BarcodeType = 'code128' | 'code39' | 'qr';

export interface CameraHandle {
  /** Resolves with the URI of the photo, scheme included. */
  takePhoto(): Promise<string>;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  position: CameraPosition;
  isTorchOn?: boolean;
  /** Enables scanning. */
  barcodeTypes?: BarcodeType[];
  /** Called with each non-empty code, many times a second while it is in view. */
  onBarcode?: (value: string) => void;
  /** The camera or the barcode decoder could not start. */
  onUnavailable?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}
