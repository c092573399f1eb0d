import { resizeImage } from 'lumtor-store-app-kit';
import {
  type FileUploadClient,
  format,
  isFileUploadResult,
  parseResponse,
  SessionManager,
} from 'lumtor-store-core';
import type { PickedImage } from 'lumtor-store-platform';
import { filter, map, switchMap } from 'rxjs';
import * as v from 'valibot';

const UploadedImage = v.looseObject({ id: v.string() });
export type UploadedImage = v.InferOutput<typeof UploadedImage>;

/** The MIME types of images that can be transparent. As JPEG, they would get a black background. */
const transparentTypes = /png|webp|gif/i;

export class ImageServiceRepositoryImpl {
  constructor(private readonly fileUploadClient: FileUploadClient) {}

  /**
   * Uploads a smaller copy. The picker delivers the original file: on iPhones often HEIC, which other
   * devices can't show, and with the place where the photo was taken.
   */
  uploadImage(kind: 'CUSTOMER_AVATAR', { type, uri }: PickedImage) {
    // Resizing takes time, and the photo must not go out with the next customer's token.
    const isSameCustomer = SessionManager.getInstance().captureCustomer();
    const compressFormat = transparentTypes.test(type) ? 'PNG' : 'JPEG';
    return resizeImage(uri, { compressFormat, maxHeight: 1024, maxWidth: 1024, quality: 80 }).pipe(
      filter(isSameCustomer),
      switchMap((resized) =>
        this.fileUploadClient.post(format('images/%s', kind), {
          type: `image/${compressFormat.toLowerCase()}`,
          uri: resized.uri,
        }),
      ),
      filter(isFileUploadResult),
      map(({ data }) => data),
      parseResponse(UploadedImage, 'POST images'),
    );
  }
}
