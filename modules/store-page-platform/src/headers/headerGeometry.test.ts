import { getImageHeight } from './headerGeometry';

it.each([
  [{ height: 80 }, 120],
  [{ aspectRatio: '16/9' }, 202.5],
  [{ aspectRatio: '4/1' }, 120],
  [{ aspectRatio: '2' }, 180],
  [{ aspectRatio: '0/1' }, 250],
  [{ aspectRatio: 'wide' }, 250],
  [{}, 250],
])('an image with %j is %d high in a window of 360', (image, height) => {
  expect(getImageHeight({ imageId: 'apples', ...image }, 360)).toBe(height);
});
