export interface Scale {
  min: number;
  max: number;
  step: number;
  /** Width of the track. */
  width: number;
}

/** Slider props may come from server documents: anything but a finite number counts as absent. */
export const finiteOr = <Fallback>(value: unknown, fallback: Fallback): number | Fallback =>
  typeof value === 'number' && Number.isFinite(value) ? value : fallback;

export const toFiniteScale = ({ max, min, step, width }: Scale): Scale => ({
  max: finiteOr(max, 100),
  min: finiteOr(min, 0),
  step: finiteOr(step, 1),
  width: finiteOr(width, 0),
});

/** The thumb's travel distance, the number of steps and the distance per step. */
export const trackGeometry = ({ max, min, step, width }: Scale, thumbWidth: number) => {
  'worklet';
  const usableWidth = width - thumbWidth;
  // An empty range or a non-positive step pins the thumb to the start.
  const steps = max > min && step > 0 && Number.isFinite(max - min) ? (max - min) / step : 0;
  return { stepWidth: steps > 0 ? usableWidth / steps : 0, steps, usableWidth };
};

export const offsetOfValue = (scale: Scale, thumbWidth: number, value = scale.min) => {
  'worklet';
  const { steps, usableWidth } = trackGeometry(scale, thumbWidth);
  return steps > 0 ? ((value - scale.min) / (scale.max - scale.min)) * usableWidth : 0;
};

/** The step that a thumb released at `offset` snaps to. */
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
