import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { defer, type Observable } from 'rxjs';

export interface ResizeOptions {
  maxWidth: number;
  maxHeight: number;
  compressFormat: keyof typeof SaveFormat;
  /** From 0 to 100. */
  quality: number;
}

export interface ResizedImage {
  uri: string;
  width: number;
  height: number;
}

/** Fits the picture into the bounds and never enlarges it; each subscription makes a new file. */
export const resizeImage = (
  uri: string,
  { compressFormat, maxHeight, maxWidth, quality }: ResizeOptions,
): Observable<ResizedImage> =>
  defer(async () => {
    const picture = ImageManipulator.manipulate(uri);
    const { height, width } = await picture.renderAsync();
    const scale = Math.min(maxWidth / width, maxHeight / height);
    if (scale < 1) {
      picture.resize({ height: Math.round(height * scale), width: Math.round(width * scale) });
    }
    const resized = await picture.renderAsync();
    return resized.saveAsync({ compress: quality / 100, format: SaveFormat[compressFormat] });
  });
