import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Phone } from '../runtime/Phone';

/** Deliberately shares no code with scripts/svgPlugin.cjs, whose result it checks. */
const readDeclaredSize = (file: string) => {
  const svg = readFileSync(join(__dirname, '../..', file), 'utf8');
  const [rootTag = ''] = svg.slice(svg.indexOf('<svg')).split('>');
  const attributes = Object.fromEntries(
    [...rootTag.matchAll(/([\w:-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]),
  );
  const [, , boxWidth, boxHeight] = (attributes.viewBox ?? '').split(/[\s,]+/);
  const { width = boxWidth, height = boxHeight } = attributes;
  return `${Number.parseFloat(width)} × ${Number.parseFloat(height)}`;
};

export const listSvgAssets = ({ bundle }: Phone) =>
  bundle.moduleFiles.filter((file) => file.endsWith('.svg'));

/** Resolves every SVG as expo-image does before it passes a source to its native view. */
export const findWrongSvgSizes = (phone: Phone): string[] => {
  const { Image } = phone.requireModule('node_modules/react-native/index.js');
  return listSvgAssets(phone).flatMap((file) => {
    const { width, height } = Image.resolveAssetSource(phone.requireModule(file));
    const resolved = `${width} × ${height}`;
    const declared = readDeclaredSize(file);
    return resolved === declared ? [] : [`${file} is ${declared}, but resolves to ${resolved}`];
  });
};
