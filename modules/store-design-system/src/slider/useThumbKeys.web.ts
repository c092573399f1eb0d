import { type KeyboardEvent, useEffect, useState } from 'react';
import type { useThumbKeys as OnPhones } from './useThumbKeys';

/** The steps that a key takes; Home and End go as far as there are any. */
const stepsOfKey: Partial<Record<string, number>> = {
  ArrowDown: -1,
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  End: Number.POSITIVE_INFINITY,
  Home: Number.NEGATIVE_INFINITY,
  PageDown: -10,
  PageUp: 10,
};

/** In the browser a thumb is a slider of its own, which the arrow keys move. */
export const useThumbKeys: typeof OnPhones = ({ disabled, max, min, moveBy, value = min }) => {
  const [current, setCurrent] = useState(value);
  useEffect(() => setCurrent(value), [value]);

  const onKeyDown = (event: KeyboardEvent) => {
    const steps = stepsOfKey[event.key];
    if (steps === undefined || disabled) return;
    // Else the page would scroll.
    event.preventDefault();
    moveBy(steps);
  };
  return {
    onSettled: setCurrent,
    thumbProps: {
      accessibilityRole: 'adjustable',
      'aria-disabled': disabled,
      'aria-valuemax': max,
      'aria-valuemin': min,
      'aria-valuenow': current,
      onKeyDown,
      tabIndex: disabled ? -1 : 0,
    },
  };
};
