export interface Scale {
  min: number;
  max: number;
  step: number;
  /** Of the track. */
  width: number;
}

/** How far a thumb of the given width can move, and from one step to the next. */
export const trackGeometry = ({ max, min, step, width }: Scale, thumbWidth: number) => {
  'worklet';
  const usableWidth = width - thumbWidth;
  // A scale without a step leaves the thumb no choice but the start.
  const steps = max > min && step > 0 ? (max - min) / step : 0;
  return { stepWidth: steps > 0 ? usableWidth / steps : 0, steps, usableWidth };
};

export const offsetOfValue = (scale: Scale, thumbWidth: number, value = scale.min) => {
  'worklet';
  const { steps, usableWidth } = trackGeometry(scale, thumbWidth);
  return steps > 0 ? ((value - scale.min) / (scale.max - scale.min)) * usableWidth : 0;
};

/** The step where a thumb that is let go comes to rest. */
export const nearestStep = (scale: Scale, thumbWidth: number, offset: number) => {
  'worklet';
  const { stepWidth, steps } = trackGeometry(scale, thumbWidth);
  const index = stepWidth > 0 ? Math.min(Math.max(Math.round(offset / stepWidth), 0), steps) : 0;
  return {
    offset: index * stepWidth,
    // 3 steps of 0.1 are 0.3, not 0.30000000000000004.
    value: Number((scale.min + index * scale.step).toPrecision(12)),
  };
};
