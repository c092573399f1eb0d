/*
 * Tests `Image` through the props and events of the native view that expo-image renders. Firing
 * `load` or `error` on that view stands for the outcome of whatever source it shows at that
 * moment, be it the image or its error image. The tests follow how this outcome changes the
 * source, the style, the `onLoad` calls and the scheduled retries.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image as ExpoImage } from 'expo-image';
import { createRef } from 'react';
import { Image, type ImageHandle, type ImageProps } from '.';

const onLoad = jest.fn();
const failure = { source: { uri: 'failure' } };
const placeholder = { source: { uri: 'placeholder' }, style: { backgroundColor: 'red' } };

const element = (uri: string, props?: Partial<ImageProps>) => (
  <Image imageConfiguration={{ source: { uri } }} onLoad={onLoad} style={{ width: 4 }} {...props} />
);

/**
 * The native view gets its sources as a list, even when only one was given.
 */
const shown = () => screen.root.props.source[0]?.uri;
/**
 * expo-image nests the size under `source`, whereas callers of `Image` get it directly in
 * `nativeEvent`.
 */
const load = () =>
  fireEvent(screen.root, 'load', {
    nativeEvent: { source: { isAnimated: true, width: 8, height: 6 } },
  });
const fail = () => fireEvent(screen.root, 'error', { nativeEvent: { error: 'gone' } });

// The mock is shared by all tests, so without this the call counts would add up.
beforeEach(() => onLoad.mockClear());

it("calls onLoad with the image's size", () => {
  render(element('milk'));
  load();
  expect(onLoad).toHaveBeenCalledWith({ nativeEvent: { isAnimated: true, width: 8, height: 6 } });
});

it("merges the placeholder's style until the image has loaded", () => {
  const { rerender } = render(element('milk', { placeholderConfiguration: placeholder }));
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
  load();
  expect(screen.root.props.style).toEqual({ width: 4 });
  rerender(element('bread', { placeholderConfiguration: placeholder }));
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
});

it('shows the error image for a failed source, and resets for the next source', () => {
  const { rerender } = render(element('milk', { errorConfiguration: failure }));
  fail();
  expect(shown()).toBe('failure');
  // This time it is the error image that loads, which callers must not mistake for their own
  // image.
  load();
  expect(onLoad).not.toHaveBeenCalled();
  rerender(element('bread', { errorConfiguration: failure }));
  expect(shown()).toBe('bread');
  load();
  expect(onLoad).toHaveBeenCalledTimes(1);
});

it('tries a failed source again when a recycled cell returns to it', () => {
  const { rerender } = render(element('milk', { errorConfiguration: failure }));
  fail();
  // Passing through another source clears the failure, so "milk" is not remembered as broken.
  rerender(element('bread', { errorConfiguration: failure }));
  rerender(element('milk', { errorConfiguration: failure }));
  expect(shown()).toBe('milk');
});

it('keeps its source after a failure without an error image, so that a retry can load it', () => {
  render(element('milk', { placeholderConfiguration: placeholder }));
  fail();
  expect(shown()).toBe('milk');
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
  load();
  expect(onLoad).toHaveBeenCalledTimes(1);
  expect(screen.root.props.style).toEqual({ width: 4 });
});

describe('after a failure', () => {
  const reload = jest.spyOn(ExpoImage.prototype, 'reloadAsync').mockResolvedValue();
  // Counts only the retries that fall within this span, since earlier calls are cleared first.
  // Successive calls therefore cover adjoining stretches of time.
  const retriesWithin = (seconds: number) => {
    reload.mockClear();
    act(() => jest.advanceTimersByTime(seconds * 1000));
    return reload.mock.calls.length;
  };
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('tries again after 5, 10 and 20 seconds, until the image has loaded', () => {
    render(element('milk'));
    for (const delay of [5, 10, 20]) {
      fail();
      // For a delay of 5 this means none in the first 4 seconds, one in the fifth, and none in the
      // hour after. One failure leads to one retry; the next needs a new failure.
      expect([retriesWithin(delay - 1), retriesWithin(1), retriesWithin(3600)]).toEqual([0, 1, 0]);
    }
    // The load must both cancel the retry this failure has scheduled and reset the delay, so the
    // failure after it waits 5 seconds again.
    fail();
    load();
    expect(onLoad).toHaveBeenCalledTimes(1);
    expect(retriesWithin(3600)).toBe(0);
    fail();
    expect(retriesWithin(5)).toBe(1);
  });

  it.each<[string, () => void]>([
    ['with another source', () => screen.rerender(element('bread'))],
    ['once unmounted', () => screen.unmount()],
    [
      'with an error image',
      () => screen.rerender(element('milk', { errorConfiguration: failure })),
    ],
  ])('does not try again %s', (_, change) => {
    render(element('milk'));
    fail();
    change();
    expect(retriesWithin(3600)).toBe(0);
  });
});

it("shows the placeholder's style when the error image fails too", () => {
  render(element('milk', { errorConfiguration: failure, placeholderConfiguration: placeholder }));
  fail();
  // The first failure switches to the error image, so this one belongs to the error image.
  fail();
  expect(shown()).toBe('failure');
  expect(screen.root.props.style).toEqual({ backgroundColor: 'red', width: 4 });
});

it('plays an animation again that has ended, though Android only resumes it', () => {
  // As `ExpoImageViewWrapper.setIsAnimating` treats a GIF. One that has ended cannot be resumed.
  const gif = { isPaused: false, isRunning: false };
  // The body has no `await`, so it takes effect during the call and `isPlaying` can be read
  // straight afterwards.
  jest.spyOn(ExpoImage.prototype, 'startAnimating').mockImplementation(async () => {
    if (gif.isPaused) gif.isPaused = false;
    else gif.isRunning = true;
  });
  jest.spyOn(ExpoImage.prototype, 'stopAnimating').mockImplementation(async () => {
    gif.isPaused = true;
  });
  const isPlaying = () => gif.isRunning && !gif.isPaused;

  const ref = createRef<ImageHandle>();
  render(element('milk', { autoplay: false, ref }));
  expect(screen.root.props.autoplay).toBe(false);
  const stop = ref.current?.playAnimation();
  expect(isPlaying()).toBe(true);
  // The animation reaches its end by itself, and the stop then also marks it as paused. Of the two
  // starts in `playAnimation`, the first only clears `isPaused` and the second sets `isRunning`;
  // with a single start `isPlaying` would stay false.
  gif.isRunning = false;
  stop?.();
  ref.current?.playAnimation();
  expect(isPlaying()).toBe(true);
  screen.unmount();
  // The view's ref is null by now, and a stop function kept by a caller has to tolerate that.
  expect(stop).not.toThrow();
  jest.restoreAllMocks();
});
