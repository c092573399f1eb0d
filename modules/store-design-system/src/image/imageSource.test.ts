import { SessionManager, type ZMLDimension } from 'lumtor-store-core';
import { Dimensions, PixelRatio } from 'react-native';
import { calculateDimension, imageSource } from '.';

beforeEach(() => {
  SessionManager.getInstance().setNetworkSession({ baseUrl: 'https://shop.example' });
  jest.spyOn(PixelRatio, 'get').mockReturnValue(2);
  const window = { width: 400, height: 800, scale: 2, fontScale: 1 };
  jest.spyOn(Dimensions, 'get').mockReturnValue(window);
});

it.each<[ZMLDimension | undefined, ZMLDimension | undefined, number | undefined, number]>([
  [100, undefined, undefined, 100],
  ['50%', undefined, undefined, 200],
  [undefined, 80, 1.5, 120],
  [undefined, '10%', 2, 160],
  [undefined, 80, undefined, 0],
  [undefined, undefined, 2, 0],
  // A string without "%" is ignored.
  ['100' as ZMLDimension, 50, 2, 100],
])('the width of %s by %s with ratio %s is %s', (width, height, ratio, expected) => {
  expect(calculateDimension(400, 800, width, height, ratio)).toBe(expected);
});

describe('image URLs', () => {
  const base = 'https://shop.example/images';
  it.each([
    [{ source: { id: 'milk' }, width: 100, aspectRatio: 2 }, `${base}/milk/normal_200x120.png`],
    [{ source: { id: 'milk' }, height: '50%' } as const, `${base}/milk/normal_0x800.png`],
    [{ source: { id: 'milk' }, width: 99, height: 99 }, `${base}/milk/normal_200x200.png`],
    [
      { source: { id: 'a/b' }, pathComponent: 'waitlist', width: 20, maxUpscalePercentage: 0.25 },
      `${base}/waitlist/a%2Fb/normal_up25_40x0.png`,
    ],
    [
      { source: { id: 'milk' }, predefinedSize: 'extra-large', extension: 'jpg', width: 9 },
      `${base}/milk/extra-large.jpg`,
    ],
    [
      { source: { url: 'https://x/<DERIVATIVE>/<DERIVATIVE>' }, derivativeType: '$&', width: 20 },
      'https://x/%24%26_40x0/<DERIVATIVE>',
    ],
    [{ source: { url: 'https://x/y.gif' } }, 'https://x/y.gif'],
    [{ source: { id: 'gif' }, images: { gif: 'R0lG' } }, 'data:image/gif;base64,R0lG'],
    [
      { source: { id: 'constructor' }, images: {}, width: 20, height: 20 },
      `${base}/constructor/normal_40x40.png`,
    ],
    [{ source: {} }, undefined],
  ])('%j', (request, uri) => {
    expect(imageSource(request)).toEqual({ uri });
  });
});
