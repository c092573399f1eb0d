import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { GestureDetector, State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import {
  clampLowerValue,
  clampUpperValue,
  RangeSlider,
  type RangeSliderProps,
} from './RangeSlider';

const onChange = jest.fn();
const slider = (props?: Partial<RangeSliderProps>) => (
  <RangeSlider
    maxThumbComponent={<View testID="upper" />}
    minThumbComponent={<View testID="lower" />}
    onChange={onChange}
    // Leaves 300 points for thumbs of width 24: 3 per step.
    width={324}
    {...props}
  />
);
const mount = (props?: Partial<RangeSliderProps>) => {
  render(slider(props));
  for (const thumb of ['lower', 'upper']) {
    fireEvent(screen.getByTestId(thumb), 'layout', { nativeEvent: { layout: { width: 24 } } });
  }
};
const drag = (thumb: 'lower' | 'upper', translationX: number) => {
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

it('calls onChange with both values after a drag, at least one step apart', () => {
  mount({ maxValue: 80, minValue: 20 });
  drag('lower', 30);
  drag('upper', -290);
  expect(onChange.mock.calls).toEqual([
    [30, 80],
    [30, 31],
  ]);
});

it('defaults its values to min and max', () => {
  mount({ max: 50, min: 10 });
  drag('lower', 75);
  expect(onChange.mock.calls).toEqual([[20, 50]]);
});

it('replaces dragged values when the props change', () => {
  mount({ maxValue: 80, minValue: 20 });
  drag('lower', 30);
  screen.rerender(slider({ maxValue: 90, minValue: 25 }));
  drag('upper', -30);
  expect(onChange).toHaveBeenLastCalledWith(25, 80);
});

const range = { max: 100, min: 0, step: 1 };

it.each([
  [clampLowerValue(50, 80, range), 50],
  [clampLowerValue(80, 80, range), 79],
  [clampLowerValue(-3, 80, range), 0],
  // The upper value may exceed max.
  [clampLowerValue(100, 120, range), 99],
  [clampLowerValue(0.4, 0.3, { max: 1, min: 0, step: 0.1 }), 0.2],
  [clampUpperValue(50, 20, range), 50],
  [clampUpperValue(20, 20, range), 21],
  [clampUpperValue(103, 20, range), 100],
  [clampUpperValue(0, -20, range), 1],
])('clamps to %d', (value, expected) => expect(value).toBe(expected));
