const { mkdtempSync, readFileSync, statSync, writeFileSync } = require('node:fs');
const { tmpdir } = require('node:os');
const { dirname, join } = require('node:path');
const transformAsset = require('./svgPlugin.cjs');

const transform = async (icon) => {
  const file = require.resolve(`@tabler/icons/${icon}`);
  const asset = await transformAsset({ files: [file], scales: [1], type: 'svg' });
  return { ...asset, svg: readFileSync(asset.files[0], 'utf8') };
};

it.each([
  ['outline/star.svg', 'stroke="#000"'],
  ['filled/star.svg', 'fill="#000"'],
])('registers %s with its size, and black instead of currentColor', async (icon, paint) => {
  const { height, svg, width } = await transform(icon);
  expect([width, height]).toEqual([24, 24]);
  expect(svg).toContain(paint);
  expect(svg).not.toContain('currentColor');
});

it('replaces a copy as a whole, since another platform may be reading it', async () => {
  const [copy] = (await transform('outline/star.svg')).files;
  const { ino } = statSync(copy);
  await transform('outline/star.svg');
  expect(statSync(copy).ino).not.toBe(ino);
});

it('keeps copies in .cache, also of icons outside the project', async () => {
  const file = join(mkdtempSync(join(tmpdir(), 'icon-')), 'icon.svg');
  writeFileSync(file, '<svg viewBox="0 0 4 4" fill="currentColor" />');
  const { files } = await transformAsset({ files: [file], scales: [1], type: 'svg' });
  expect(dirname(files[0])).toBe(join(__dirname, '../.cache/svg'));
});
