/*
 * Checks which asset a carrier name resolves to, and plays the shake on fake timers while reading
 * the horizontal shift from the rendered style. The container gets 50 ms moves, so one shake of
 * four moves nominally lasts 200 ms, and the tests step the clock against that.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { View } from 'react-native';
import { getAnimatedStyle, setUpTests } from 'react-native-reanimated';
import { Asset } from '../assets';
import { resolveParcelIcon, ShakingContainer, type ShakingContainerHandle } from '.';
import type { ShakingContainerProps } from './ShakingContainer';

setUpTests();

it.each([
  ['dhl', 'parcelDHL'],
  ['Zalando', 'parcelZALANDO'],
  ['sparrow', 'parcel'],
  ['', 'parcel'],
  [undefined, 'parcel'],
] as const)('pictures a parcel of the carrier %s', (handlerName, key) => {
  expect(resolveParcelIcon(handlerName)).toBe(Asset(key));
});

/**
 * An empty transform gives NaN, which fails the assertions, whereas 0 would pass for a container
 * at rest.
 */
const translateXOf = ({ transform }: { transform?: unknown }) =>
  (transform as { translateX: number }[])[0]?.translateX ?? Number.NaN;

describe('ShakingContainer', () => {
  const onAnimationEnded = jest.fn();
  const container = (props?: ShakingContainerProps) => (
    <ShakingContainer duration={50} offset={6} onAnimationEnded={onAnimationEnded} {...props}>
      <View />
    </ShakingContainer>
  );
  const shift = () => translateXOf(getAnimatedStyle(screen.root));
  /** The content's offset at the end of each move. */
  const watch = () =>
    [1, 2, 3, 4].map(() => {
      act(() => jest.advanceTimersByTime(50));
      return Math.round(shift());
    });

  beforeEach(() => {
    jest.useFakeTimers();
    onAnimationEnded.mockClear();
  });

  it('shakes on a re-render with animate set, but not on mount', () => {
    render(container({ animate: true }));
    // The effect on mount only records that mounting has happened, even with `animate` set.
    expect(watch()).toEqual([0, 0, 0, 0]);
    screen.rerender(container({ animate: true }));
    const places = watch();
    // Only the direction is checked, since a sample need not fall exactly on the end of a move.
    expect(places[0]).toBeGreaterThan(0);
    expect(places[1]).toBeLessThan(0);
    expect(places[2]).toBeGreaterThan(0);
    act(() => jest.advanceTimersByTime(50));
    expect(shift()).toBe(0);
    expect(onAnimationEnded).toHaveBeenCalledTimes(1);
  });

  it('shakes through its ref, and calls onAnimationEnded for an interrupted shake', () => {
    const ref = createRef<ShakingContainerHandle>();
    render(container({ ref }));
    act(() => ref.current?.shake());
    // Stops 20 ms into the second move, so the next shake interrupts this one.
    act(() => jest.advanceTimersByTime(70));
    act(() => ref.current?.shake());
    act(() => jest.advanceTimersByTime(20));
    // The new shake is only 20 ms old, so this call can only come from the interrupted one.
    expect(onAnimationEnded).toHaveBeenCalledTimes(1);
    // Longer than the 200 ms of a whole shake, so the second one finishes and reports too.
    act(() => jest.advanceTimersByTime(300));
    expect(onAnimationEnded).toHaveBeenCalledTimes(2);
    expect(shift()).toBe(0);
  });
});
