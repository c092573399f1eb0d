/*
 * Drives the switch through presses, new props and fake time, and checks the state it announces,
 * the place of its thumb and what it reports. One mock takes the reports of all tests, so it is
 * cleared before each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Toggle, type ToggleProps } from '.';

const onChange = jest.fn();
const toggle = (props?: ToggleProps) => <Toggle onChange={onChange} testID="toggle" {...props} />;
const isOn = () => screen.getByRole('switch').props.accessibilityState.checked;
const press = () => fireEvent.press(screen.getByRole('switch'));
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/**
 * The third host view is the thumb, inside the pressable and the track. Another view around or
 * before it would shift this lookup.
 */
const thumb = () => {
  const [, , inner] = screen.root.findAll(({ type }) => type === ('View' as never));
  const { transform, width } = StyleSheet.flatten(inner?.props.style);
  return [width, transform[0].translateX];
};

beforeEach(() => {
  jest.useFakeTimers();
  onChange.mockClear();
});

it('reports a press when the thumb has arrived', () => {
  render(toggle());
  press();
  wait(199);
  expect(onChange).not.toHaveBeenCalled();
  wait(1);
  expect(onChange.mock.calls).toEqual([[true]]);
  wait(1000);
  press();
  wait(200);
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});

// The second press finds the thumb moving, so it aims for off and replaces the pending timer. The
// report of true is lost with that timer.
it('reports only where a thumb that was sent back comes to rest', () => {
  render(toggle());
  press();
  wait(100);
  press();
  expect(isOn()).toBe(false);
  wait(1000);
  expect(onChange.mock.calls).toEqual([[false]]);
});

// The new value replaces the timer of the press, and its own timer carries no report.
it('follows its owner without a report, also in the middle of a press', () => {
  render(toggle());
  screen.rerender(toggle({ value: true }));
  expect(isOn()).toBe(true);
  wait(1000);
  press();
  wait(100);
  screen.rerender(toggle({ value: false }));
  wait(1000);
  expect(isOn()).toBe(false);
  expect(onChange).not.toHaveBeenCalled();
});

it('takes no press while disabled, though its thumb gives way', () => {
  render(toggle({ disabled: true }));
  expect(thumb()).toEqual([29, 0]);
  fireEvent(screen.getByRole('switch'), 'pressIn');
  expect(thumb()).toEqual([1.2 * 29, 0]);
  press();
  wait(1000);
  expect(isOn()).toBe(false);
  expect(onChange).not.toHaveBeenCalled();
});

// For the first case, 31 - 2 * 1 gives a thumb of 29, which travels 51 - 29 - 2 = 20.
it.each<[ToggleProps, number[]]>([
  [{ value: true }, [29, 20]],
  [{ borderWidth: 2, height: 40, value: true, width: 72 }, [36, 32]],
])('fits its thumb into the track: %j', (props, place) => {
  render(toggle(props));
  expect(thumb()).toEqual(place);
});
