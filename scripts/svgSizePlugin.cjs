// Metro 0.84 reads an SVG's size with /\b(width|height)=/, which also matches `stroke-width`, so a
// 24 × 24 icon is registered as 2 × 24 and expo-image decodes it at that size on Android.
// This asset plugin can go once the phone check passes without it.
const { readFile } = require('node:fs/promises');

/** The size that the root element declares: `width` and `height`, else its `viewBox`. */
const readSvgSize = (svg) => {
  const rootTag = /<svg\s[^>]*>/.exec(svg)?.[0] ?? '';
  const attribute = (name) =>
    new RegExp(`\\s${name}\\s*=\\s*["']([^"']*)`).exec(rootTag)?.[1] ?? '';
  const length = (name) => Number(attribute(name).replace(/px$/, ''));
  const [, , boxWidth, boxHeight] = attribute('viewBox')
    .trim()
    .split(/[\s,]+/)
    .map(Number);

  const ratio = boxWidth / boxHeight;
  const width = length('width') || length('height') * ratio || boxWidth;
  const height = length('height') || length('width') / ratio || boxHeight;
  return width > 0 && height > 0 ? { width, height } : undefined;
};

module.exports = async (asset) => {
  if (asset.type !== 'svg') return asset;
  const [file] = asset.files;
  const size = readSvgSize(await readFile(file, 'utf8'));
  if (!size) throw new Error(`${file} needs a width and a height in pixels, or a viewBox`);
  const [scale] = asset.scales;
  return { ...asset, width: size.width / scale, height: size.height / scale };
};
