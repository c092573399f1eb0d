export interface Range {
  min: number;
  max: number;
  step: number;
}

// 0.3 less a step of 0.1 is 0.2, not 0.19999999999999998.
const round = (value: number) => Number(value.toPrecision(12));

/** What a lower thumb that came to rest at the value stands for: at least a step below the upper. */
export const lowerValue = (value: number, upper: number, { max, min, step }: Range): number => {
  if (value >= upper) return round(upper - step);
  if (value <= min) return min;
  return value >= max ? round(max - step) : value;
};

export const upperValue = (value: number, lower: number, { max, min, step }: Range): number => {
  if (value <= lower) return round(lower + step);
  if (value >= max) return max;
  return value <= min ? round(min + step) : value;
};
