// A Metro asset plugin that mends two faults of SVG icons on Android:
// - Metro 0.84 reads an SVG's size with /\b(width|height)=/, which also matches `stroke-width`, so
//   a 24 × 24 icon is registered as 2 × 24 and expo-image decodes it at that size. `readSvgSize`
//   can go once the phone check passes without it.
// - expo-image 57 tints an SVG's colours, but not `currentColor`, which stays black.
//   `writeTintableCopy` can go once its `applyTintColor` (Kotlin) replaces `SVG.CurrentColor` too.
const { createHash, randomUUID } = require('node:crypto');
const { mkdir, readFile, rename, writeFile } = require('node:fs/promises');
const { join } = require('node:path');

const copiesDir = join(__dirname, '../.cache/svg');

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

/**
 * Returns the path of a copy in black, which is what `currentColor` means in an image file. Only
 * exports use it: Metro's development server sends the original.
 */
const writeTintableCopy = async (file, svg) => {
  // Each file needs its own copy: Expo skips an asset whose source path it has already seen.
  // The name is a hash, because a symlinked `node_modules` lies outside this folder.
  const copy = join(copiesDir, `${createHash('md5').update(file).digest('hex')}.svg`);
  await mkdir(copiesDir, { recursive: true });
  // Renamed into place, because another platform's bundler may be reading the last copy.
  const draft = `${copy}.${randomUUID()}`;
  await writeFile(draft, svg.replaceAll('currentColor', '#000'));
  await rename(draft, copy);
  return copy;
};

module.exports = async (asset) => {
  if (asset.type !== 'svg') return asset;
  const [file] = asset.files;
  const svg = await readFile(file, 'utf8');
  const size = readSvgSize(svg);
  if (!size) throw new Error(`${file} needs a width and a height in pixels, or a viewBox`);
  const [scale] = asset.scales;
  return {
    ...asset,
    files: svg.includes('currentColor') ? [await writeTintableCopy(file, svg)] : asset.files,
    width: size.width / scale,
    height: size.height / scale,
  };
};
