import { isRecord, type ZMLAnimationPreset } from 'lumtor-store-core';

/** Style paths with the values that they move to, and the time that it takes. */
export type Look = Record<string, { toValue: number | string; duration?: number }>;

const isValue = (value: unknown): value is number | string =>
  typeof value === 'string' || Number.isFinite(value);

/**
 * A copy of what can be animated in a preset: the UI side freezes what it is given, and an odd value
 * of a document would throw there, where nobody catches it.
 */
export const readLook = (
  presets: Record<string, ZMLAnimationPreset> | undefined,
  name: string,
): Look => {
  const look: Look = {};
  const preset = isRecord(presets) && Object.hasOwn(presets, name) ? presets[name] : undefined;
  for (const [path, move] of Object.entries(preset ?? {})) {
    if (move?.type !== 'TIMING' || !isValue(move.toValue)) continue;
    const duration = Number.isFinite(move.duration) ? move.duration : undefined;
    look[path] = { toValue: move.toValue, duration };
  }
  return look;
};
