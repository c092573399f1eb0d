import type { ZMLDimension } from 'lumtor-store-core';

const share = (value: ZMLDimension | undefined): number | undefined =>
  typeof value === 'string' && value.includes('%') ? Number.parseFloat(value) / 100 : undefined;

/**
 * One side of an image in layout units; 0 when nothing tells. The extents are those of the window
 * along this side and along the other one, the ratio is this side divided by the other.
 */
export const calculateDimension = (
  extent: number,
  otherExtent: number,
  value?: ZMLDimension,
  otherValue?: ZMLDimension,
  ratio?: number,
): number => {
  if (value && typeof value === 'number') return value;
  const ownShare = share(value);
  if (ownShare !== undefined) return ownShare * extent;
  if (!ratio) return 0;
  const otherShare = share(otherValue);
  if (otherShare !== undefined) return otherShare * otherExtent * ratio;
  return typeof otherValue === 'number' ? otherValue * ratio : 0;
};
