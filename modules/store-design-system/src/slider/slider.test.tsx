/*
 * Drives a rendered Slider through simulated drags and checks two results: the value handed to
 * `onChange` and the horizontal offset where the thumb comes to rest. Rendering has to come first,
 * with a layout event that gives the thumb its width; a swipe then feeds states to the gesture and
 * runs the timers out. All tests share one `onChange` mock and fake timers, both renewed before
 * each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { GestureDetector, State } from 'react-native-gesture-handler';
import { fireGestureHandler } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import { Slider, type SliderProps } from '.';

setUpTests();

const onChange = jest.fn();
const slider = (props?: Partial<SliderProps>) => (
  <Slider
    onChange={onChange}
    thumbComponent={<View testID="thumb" />}
    // The thumb is 24 wide, so it travels 300.
    width={324}
    {...props}
  />
);

const translateXOf = ({ transform }: { transform?: unknown }) =>
  (transform as { translateX: number }[])[0]?.translateX ?? Number.NaN;

/**
 * Reads the first host view under the detector, which is matched by the string 'View';
 * `UNSAFE_getByType` throws unless exactly one detector is on screen.
 */
const offset = () => {
  const [draggable] = screen
    .UNSAFE_getByType(GestureDetector)
    .findAll((view) => view.type === ('View' as never));
  return draggable && translateXOf(getAnimatedStyle(draggable));
};
const renderSlider = (props?: Partial<SliderProps>) => {
  render(slider(props));
  // Nothing is laid out in a test, so without this event the thumb would count as 0 wide and
  // travel 324 instead of 300.
  fireEvent(screen.getByTestId('thumb'), 'layout', { nativeEvent: { layout: { width: 24 } } });
  act(() => jest.advanceTimersByTime(20));
};
const swipe = (translationX: number, lastState: State = State.END) => {
  // Read anew for each swipe, since a render builds a new gesture.
  const { gesture } = screen.UNSAFE_getByType(GestureDetector).props;
  act(() => {
    fireGestureHandler(gesture, [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX: 0 },
      { state: State.ACTIVE, translationX },
      { state: lastState, translationX },
    ]);
    // Lets the spring run to its end, so that the offset read afterwards is the final one.
    jest.runAllTimers();
  });
};

beforeEach(() => {
  jest.useFakeTimers();
  onChange.mockClear();
});

// Columns are the props, the distance dragged, the value reported and the final offset. On the
// default scale a step is 300 / 100 = 3 wide, so 151 rounds to step 50 at offset 150. With max 10
// and step 3 a step is 90 wide: 300 rounds to step 3, while 320 rounds to 4 and is clamped to the
// end.
it.each<[string, Partial<SliderProps>, number, number, number]>([
  ['the nearest step', {}, 151, 50, 150],
  ['a lower step', { value: 50 }, -31, 40, 120],
  ['the end when dragged past it', { value: 50 }, 400, 100, 300],
  ['the start when dragged past it', { min: -20, value: 50 }, -900, -20, 0],
  ['the last whole step', { max: 10, step: 3 }, 300, 9, 270],
  ['the end past the last whole step', { max: 10, step: 3 }, 320, 10, 300],
  ['an exact decimal', { max: 1, step: 0.1 }, 91, 0.3, 90],
  ['an end when the value was out of range', { value: 120 }, 10, 100, 300],
  ['its value when disabled', { disabled: true, value: 20.4 }, 151, 20, 60],
  ['a step of the default scale when min is a string', { min: '0' as never }, 151, 50, 150],
  [
    'a step of the default scale when nothing is finite',
    { max: Number.POSITIVE_INFINITY, min: null as never, step: Number.NaN, value: Number.NaN },
    151,
    50,
    150,
  ],
  ['the start when there are no steps', { max: 0 }, 50, 0, 0],
])('snaps the thumb to %s', (_case, props, distance, value, expectedOffset) => {
  renderSlider(props);
  swipe(distance);
  // Comparing the whole list also proves that a drag reports just once.
  expect(onChange.mock.calls).toEqual([[value]]);
  expect(offset()).toBeCloseTo(expectedOffset);
});

it('calls onChange for a cancelled drag, and activates only on horizontal movement', () => {
  renderSlider();
  swipe(30, State.CANCELLED);
  expect(onChange.mock.calls).toEqual([[10]]);
  const { gesture } = screen.UNSAFE_getByType(GestureDetector).props;
  expect(gesture.config).toMatchObject({ activeOffsetXEnd: 5, activeOffsetXStart: -5 });
});

it('positions the thumb at value, and jumps when value changes', () => {
  renderSlider({ value: 50 });
  expect(offset()).toBe(150);
  screen.rerender(slider({ max: 200, value: 50 }));
  // Far shorter than the 200 ms spring, so an exact 75 here means that the thumb jumped.
  act(() => jest.advanceTimersByTime(20));
  expect(offset()).toBe(75);
  // Takes the thumb from 75 to 150 while the `value` prop stays 50; the next value, 20 of 200,
  // must still bring it to 30.
  swipe(75);
  screen.rerender(slider({ max: 200, value: 20 }));
  act(() => jest.advanceTimersByTime(20));
  expect(offset()).toBe(30);
});
