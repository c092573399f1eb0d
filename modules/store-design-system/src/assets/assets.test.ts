import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { Asset, Assets, BaseAsset, CommonAssets, validateAssetKey } from '.';
import { isAnimationAsset } from './BaseAsset';

const drawings = readdirSync(__dirname, { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.svg'),
);

test('has the 183 keys that the server may refer to', () => {
  expect(Object.keys(Assets)).toHaveLength(183);
  expect(Object.keys(CommonAssets)).toHaveLength(139);
});

test.each(['info', 'stars', 'windmill'] as const)('%s is one image in both sets', (key) => {
  expect(validateAssetKey(key)).toBe(key);
  expect(Asset(key)).toBe(CommonAssets[key]);
});

test.each(['christmasTree3', 'zurizUdive2', 'parcelDHL', 'address'])('%s is a key', (key) => {
  expect(validateAssetKey(key)).toBe(key);
  expect(Asset(key)).toBeDefined();
});

test.each(['parceldhl', 'PARCELDHL', '', 'constructor', 'toString', '__proto__', undefined])(
  '%s is no key',
  (key) => {
    expect(validateAssetKey(key)).toBeUndefined();
    expect(Asset(String(key))).toBeUndefined();
  },
);

test('a lookup for a custom map finds only the keys of that map', () => {
  const lookUp = BaseAsset({ ...CommonAssets, ideal: 7 });
  expect(lookUp('ideal')).toBe(7);
  expect(lookUp('parcel')).toBeUndefined();
});

test('distinguishes animations from images', () => {
  const animated = Object.entries(Assets).filter(([, asset]) => isAnimationAsset(asset));
  expect(animated.map(([key]) => key).sort()).toEqual(['address', 'loader']);
});

test('SVGs use only features that the native renderers support', () => {
  const sized = /^<svg [^>]*width="[\d.]+" height="[\d.]+" viewBox="[\d. -]+"/;
  const unsafe = /<(text|image|filter|mask|style|script|foreignObject|use)\b|href=/;
  const refused = drawings.filter((file) => {
    const svg = readFileSync(join(__dirname, file), 'utf8');
    return !sized.test(svg) || unsafe.test(svg);
  });
  expect(drawings.length).toBeGreaterThan(0);
  expect(refused).toEqual([]);
});

test('every SVG file has an asset key', () => {
  const named = drawings.map((file) => basename(file, '.svg'));
  expect(named.filter((name) => !validateAssetKey(name))).toEqual([]);
});
