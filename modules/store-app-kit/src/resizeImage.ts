/*
 * Turns a picture's address into a deferred job that renders it, shrinks it if needed and saves
 * the result.
 */
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { defer, type Observable } from 'rxjs';

export interface ResizeOptions {
  maxWidth: number;
  maxHeight: number;
  compressFormat: keyof typeof SaveFormat;
  /** From 0 to 100. */
  quality: number;
}

interface ResizedImage {
  uri: string;
  width: number;
  height: number;
}

/** Scales the image down to fit, never up. Each subscription writes a new file. */
export const resizeImage = (
  uri: string,
  { compressFormat, maxHeight, maxWidth, quality }: ResizeOptions,
): Observable<ResizedImage> =>
  defer(async () => {
    const context = ImageManipulator.manipulate(uri);
    // This first render is needed to learn the original size.
    const { height, width } = await context.renderAsync();
    // The stricter limit wins: 4000 × 3000 within 1024 × 1024 gives min(0.256, 0.341), so 1024 ×
    // 768.
    const scale = Math.min(maxWidth / width, maxHeight / height);
    if (scale < 1) {
      context.resize({ height: Math.round(height * scale), width: Math.round(width * scale) });
    }
    const resized = await context.renderAsync();
    // The manipulator takes a fraction, so 80 becomes 0.8.
    return resized.saveAsync({ compress: quality / 100, format: SaveFormat[compressFormat] });
  });
