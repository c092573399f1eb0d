import { packages } from './packages';
import { produce } from './produce';

const drawings = new Map(Object.entries({ ...produce, ...packages }));

/** The longer side of the sizes that have a name. */
const namedSizes: Record<string, number> = {
  small: 120,
  medium: 240,
  large: 480,
  'extra-large': 960,
};

/** Reads "normal_320x200" or "large"; a side of 0 is left to the picture. */
function sizeOf(derivative: string): { width: number; height: number } {
  const [, width, height] = /_(\d{1,4})x(\d{1,4})$/.exec(derivative) ?? [];
  const side = (Object.hasOwn(namedSizes, derivative) && namedSizes[derivative]) || 240;
  return {
    width: Number(width) || Number(height) || side,
    height: Number(height) || Number(width) || side,
  };
}

/** The picture with this id, as an SVG text of the size asked for. */
export function drawPicture(id: string, derivative: string): string | undefined {
  const drawing = drawings.get(id);
  if (!drawing) return undefined;
  const { width, height } = sizeOf(derivative);
  const size = `width="${width}" height="${height}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} viewBox="0 0 120 120">${drawing}</svg>`;
}
