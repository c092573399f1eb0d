import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { Observable } from 'rxjs';

/** A field that the picker leaves out is empty. */
export interface PickedImage {
  uri: string;
  /** The base64 content. */
  data: string;
  /** The MIME type. */
  type: string;
}

const pick = (launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>) =>
  new Observable<PickedImage>((subscriber) => {
    launch({ mediaTypes: ['images'] }).then(
      ({ assets }) => {
        const asset = assets?.[0];
        if (!asset) return subscriber.error(undefined);
        subscriber.next({ uri: asset.uri, data: asset.base64 ?? '', type: asset.mimeType ?? '' });
        subscriber.complete();
      },
      (error?: { code?: string }) => subscriber.error(error?.code),
    );
  });

/** Both streams fail with the picker's error code, or with undefined when it was cancelled. */
export class ImagePickerRepositoryImpl {
  selectImage(): Observable<PickedImage> {
    return pick(launchImageLibraryAsync);
  }

  takePicture(): Observable<PickedImage> {
    return pick(launchCameraAsync);
  }
}
