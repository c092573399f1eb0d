/*
 * Checks the resizing against a fake image manipulator that does no picture work and only keeps
 * track of a size. The fake starts with the original size, `resize` overwrites it, and the saved
 * result reports whatever size is current.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import { lastValueFrom } from 'rxjs';
import { resizeImage } from './resizeImage';

/** A fake image that has only a size. */
const mockPicture = (size: { width: number; height: number }) => {
  const render = () => ({
    ...size,
    saveAsync: async (options: object) => ({ uri: 'file:///resized', ...size, ...options }),
  });
  return {
    renderAsync: async () => render(),
    // Changes the shared `size` in place, so the next `renderAsync` reports the new dimensions.
    resize: (smaller: typeof size) => Object.assign(size, smaller),
  };
};
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));
const manipulate = jest.mocked(ImageManipulator.manipulate);

const options = {
  maxWidth: 1024,
  maxHeight: 1024,
  compressFormat: 'JPEG',
  quality: 80,
} as const;

it.each([
  [4000, 3000, 1024, 768],
  [1500, 3000, 512, 1024],
  [800, 600, 800, 600],
])(
  'resizes %d × %d to %d × %d, on each subscription',
  async (width, height, newWidth, newHeight) => {
    // Builds a fresh picture per call; a shared one would still be small at the second
    // subscription.
    manipulate.mockImplementation(() => mockPicture({ width, height }) as never);
    manipulate.mockClear();
    const resized = resizeImage('file:///photo', options);
    // Nothing may run before someone subscribes.
    expect(manipulate).not.toHaveBeenCalled();
    for (const times of [1, 2]) {
      await expect(lastValueFrom(resized)).resolves.toEqual({
        uri: 'file:///resized',
        width: newWidth,
        height: newHeight,
        format: 'jpeg',
        compress: 0.8,
      });
      expect(manipulate).toHaveBeenCalledTimes(times);
    }
  },
);

it('passes on the error', async () => {
  // The throw happens inside the deferred function, so it must arrive as an error of the
  // observable.
  manipulate.mockImplementation(() => {
    throw new Error('No picture');
  });
  await expect(lastValueFrom(resizeImage('file:///text', options))).rejects.toThrow('No picture');
});
