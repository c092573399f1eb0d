/*
 * Drives the slider with simulated drags and checks the range rules on their own. The test
 * renderer lays nothing out, so draw has to hand each thumb its width before drag can move it. All
 * tests share one onChange mock, which is cleared before each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { GestureDetector, State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import { RangeSlider, type RangeSliderProps } from '.';
import { lowerValue, upperValue } from './rangeRules';

const onChange = jest.fn();
const slider = (props?: Partial<RangeSliderProps>) => (
  <RangeSlider
    maxThumbComponent={<View testID="upper" />}
    minThumbComponent={<View testID="lower" />}
    onChange={onChange}
    // The thumbs, 24 wide, move along 300: 3 for each step.
    width={324}
    {...props}
  />
);
const draw = (props?: Partial<RangeSliderProps>) => {
  render(slider(props));
  for (const thumb of ['lower', 'upper']) {
    fireEvent(screen.getByTestId(thumb), 'layout', { nativeEvent: { layout: { width: 24 } } });
  }
};
const drag = (thumb: 'lower' | 'upper', translationX: number) => {
  // The detectors come in tree order, the lower thumb's first.
  const detectors = screen.UNSAFE_getAllByType(GestureDetector);
  act(() => {
    fireGestureHandler(detectors[thumb === 'lower' ? 0 : 1]?.props.gesture, [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX: 0 },
      { state: State.ACTIVE, translationX },
      { state: State.END, translationX },
    ]);
    jest.runAllTimers();
  });
};

beforeEach(() => {
  jest.useFakeTimers();
  onChange.mockClear();
});

// 30 points are 10 steps, so the lower goes from 20 to 30. The upper is pulled far past it and
// settles one step above, at 31.
it('reports both values after a drag of either thumb, a step apart at least', () => {
  draw({ maxValue: 80, minValue: 20 });
  drag('lower', 30);
  drag('upper', -290);
  expect(onChange.mock.calls).toEqual([
    [30, 80],
    [30, 31],
  ]);
});

// A range of 40 over 300 points makes 75 points worth 10, so the lower goes from 10 to 20 while
// the upper stays at its default of 50.
it('takes the ends of the range for values that nobody named', () => {
  draw({ max: 50, min: 10 });
  drag('lower', 75);
  expect(onChange.mock.calls).toEqual([[20, 50]]);
});

// The lower is told as 25, from the new props, not as the dragged 30; the upper goes from 90 to
// 80.
it('forgets what it reported when its owner names other values', () => {
  draw({ maxValue: 80, minValue: 20 });
  drag('lower', 30);
  screen.rerender(slider({ maxValue: 90, minValue: 25 }));
  drag('upper', -30);
  expect(onChange).toHaveBeenLastCalledWith(25, 80);
});

const range = { max: 100, min: 0, step: 1 };

it.each([
  [lowerValue(50, 80, range), 50],
  [lowerValue(80, 80, range), 79],
  [lowerValue(-3, 80, range), 0],
  // The upper thumb may stand beyond the end.
  [lowerValue(100, 120, range), 99],
  [lowerValue(0.4, 0.3, { max: 1, min: 0, step: 0.1 }), 0.2],
  [upperValue(50, 20, range), 50],
  [upperValue(20, 20, range), 21],
  [upperValue(103, 20, range), 100],
  [upperValue(0, -20, range), 1],
])('settles on %d', (value, expected) => expect(value).toBe(expected));
