import { type KeyboardEvent, useEffect, useState } from 'react';
import { ariaProps } from '../accessibility';
import type * as Native from './sliderAccessibility';

/** On web the thumb is the focusable element, so it gets the accessibility props. */
export const sliderA11yProps: typeof Native.sliderA11yProps = (a11yProps) => ({
  outer: {},
  thumb: ariaProps(a11yProps),
});

/** Home and End are clamped to the ends of the track. */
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

/** On web each thumb is an ARIA slider that the arrow keys move. */
export const useThumbKeys: typeof Native.useThumbKeys = ({
  disabled,
  max,
  min,
  moveBy,
  value = min,
}) => {
  const [current, setCurrent] = useState(value);
  useEffect(() => setCurrent(value), [value]);

  const onKeyDown = (event: KeyboardEvent) => {
    const steps = stepsOfKey[event.key];
    if (steps === undefined || disabled) return;
    // Prevent the page from scrolling.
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
