import { isRecord, type ZMLAnimationPreset } from 'lumtor-store-core';
import { processColor } from 'react-native';

/** Style paths with the values that they move to, and the milliseconds that it takes. */
export type Look = Record<string, { toValue: number | string; duration: number }>;

const usualDuration = 300;

const amount = /^-?\d*\.?\d+(%|deg|rad)?$/;
/** Those whose values are more than an amount. */
const composite = /^(aspectRatio|boxShadow|filter|fontWeight|transform|transformOrigin)$/;

/** For an odd value the UI side throws, where nobody catches it, and the app ends. */
const canMoveTo = (path: string, value: unknown): value is number | string => {
  if (/color$/i.test(path)) return typeof value === 'string' && processColor(value) != null;
  if (composite.test(path)) return false;
  return typeof value === 'string' ? amount.test(value) : Number.isFinite(value);
};

/** A copy of what can be animated in a preset, since the UI side freezes what it is given. */
export const readLook = (
  presets: Record<string, ZMLAnimationPreset> | undefined,
  name: string,
): Look => {
  const look: Look = {};
  const preset = isRecord(presets) && Object.hasOwn(presets, name) ? presets[name] : undefined;
  for (const [path, move] of Object.entries(preset ?? {})) {
    if (move?.type !== 'TIMING' || !canMoveTo(path, move.toValue)) continue;
    const duration = Number.isFinite(move.duration) ? Number(move.duration) : usualDuration;
    look[path] = { toValue: move.toValue, duration };
  }
  return look;
};
