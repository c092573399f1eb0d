import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Toggle, type ToggleProps } from './Toggle';

const onChange = jest.fn();
const toggle = (props?: ToggleProps) => <Toggle onChange={onChange} testID="toggle" {...props} />;
const isOn = () => screen.getByRole('switch').props.accessibilityState.checked;
const press = () => fireEvent.press(screen.getByRole('switch'));
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

const thumb = () => {
  const [, , inner] = screen.root.findAll(({ type }) => type === ('View' as never));
  const { transform, width } = StyleSheet.flatten(inner?.props.style);
  return [width, transform[0].translateX];
};

beforeEach(() => {
  jest.useFakeTimers();
  onChange.mockClear();
});

it('calls onChange when the animation ends', () => {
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

it('calls onChange if it unmounts during the animation', () => {
  render(toggle());
  press();
  wait(100);
  screen.unmount();
  wait(1000);
  expect(onChange.mock.calls).toEqual([[true]]);
});

it('switches off on a press during the animation, and calls onChange once', () => {
  render(toggle());
  press();
  wait(100);
  press();
  expect(isOn()).toBe(false);
  wait(1000);
  expect(onChange.mock.calls).toEqual([[false]]);
});

it('follows the value prop without calling onChange, also during an animation', () => {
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

it('ignores presses while disabled, but still stretches the thumb', () => {
  render(toggle({ disabled: true }));
  expect(thumb()).toEqual([29, 0]);
  fireEvent(screen.getByRole('switch'), 'pressIn');
  expect(thumb()).toEqual([1.2 * 29, 0]);
  press();
  wait(1000);
  expect(isOn()).toBe(false);
  expect(onChange).not.toHaveBeenCalled();
});

it.each<[ToggleProps, number[]]>([
  [{ value: true }, [29, 20]],
  [{ borderWidth: 2, height: 40, value: true, width: 72 }, [36, 32]],
])('sizes and positions the thumb for %j', (props, expected) => {
  render(toggle(props));
  expect(thumb()).toEqual(expected);
});
