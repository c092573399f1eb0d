import {
  type FileUploadClient,
  format,
  isFileUploadResult,
  parseResponse,
} from 'lumtor-store-core';
import type { PickedImage } from 'lumtor-store-platform';
import { filter, map } from 'rxjs';
import * as v from 'valibot';

const UploadedImage = v.looseObject({ id: v.string() });
export type UploadedImage = v.InferOutput<typeof UploadedImage>;

export class ImageServiceRepositoryImpl {
  constructor(private readonly fileUploadClient: FileUploadClient) {}

  uploadImage(kind: 'CUSTOMER_AVATAR', image: PickedImage) {
    // Some pickers report "image/jpg", which is not a MIME type.
    const file = { ...image, type: image.type.replace(/jpg/gi, 'jpeg') };
    return this.fileUploadClient.post(format('images/%s', kind), file).pipe(
      filter(isFileUploadResult),
      map(({ data }) => data),
      parseResponse(UploadedImage, 'POST images'),
    );
  }
}
