import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { DimmingTouchable, FilledButton, isPressTooSoon, Pressable, RootView, Touchable } from '..';
import { ZMLModalView } from '../zml/components/ZMLModalView';

const pressed: string[] = [];

beforeEach(() => {
  pressed.length = 0;
  render(
    <>
      <RootView testID="root">
        <Pressable onPress={() => pressed.push('next')} testID="next" />
        <DimmingTouchable onPress={() => pressed.push('minus')} testID="minus" />
        <FilledButton onPress={() => pressed.push('pay')} testID="pay" title="Pay" />
        <DimmingTouchable onPress={() => pressed.push('add')} pressKey="milk" testID="add" />
        <Touchable onPress={() => pressed.push('plus')} pressKey="milk" testID="plus" />
      </RootView>
      <RootView testID="snackbar" />
    </>,
  );
  // Forgets the taps of the test before.
  fireEvent(screen.getByTestId('root'), 'touchCancel');
});

interface Tap {
  /** What lies under the finger. A disabled control or a text receives no press. */
  on?: 'next' | 'minus' | 'pay' | 'add' | 'plus';
  at: number;
  root?: 'root' | 'snackbar';
  x?: number;
  /** Where the finger leaves the screen. */
  toX?: number;
}

const tap = ({ at, on, root = 'root', toX, x = 100 }: Tap) => {
  const rootView = screen.getByTestId(root);
  const event = (currentTarget: unknown, pageX: number, timestamp: number) => ({
    nativeEvent: { pageX, pageY: 500, timestamp },
    currentTarget,
  });
  fireEvent(rootView, 'touchStart', event(root, x, at));
  if (on) fireEvent.press(screen.getByTestId(on), event(on, toX ?? x, at + 60));
  fireEvent(rootView, 'touchEnd', event(root, toX ?? x, at + 60));
};

it.each<[string, Tap[], string[]]>([
  ['a tap after a near miss counts', [{ at: 0 }, { on: 'pay', at: 200 }], ['pay']],
  [
    'a tap after a swipe counts',
    [
      { on: 'next', at: 0 },
      { at: 200, toX: 250 },
      { on: 'pay', at: 400 },
    ],
    ['next', 'pay'],
  ],
  [
    'quick taps on neighbouring controls all count',
    [
      { on: 'next', at: 0 },
      { on: 'pay', at: 150, x: 144 },
      { on: 'next', at: 300 },
    ],
    ['next', 'pay', 'next'],
  ],
  [
    'a control and the one that replaces it are one control',
    [
      { on: 'add', at: 0 },
      { on: 'plus', at: 150 },
      { on: 'plus', at: 300 },
      { on: 'pay', at: 450 },
    ],
    ['add', 'plus', 'plus'],
  ],
  [
    'positions in two roots are not compared',
    [
      { on: 'next', at: 0 },
      { on: 'pay', at: 300, root: 'snackbar', x: 10 },
      { on: 'pay', at: 900, x: 300 },
    ],
    ['next', 'pay'],
  ],
])('%s', (_rule, taps, expected) => {
  taps.forEach(tap);
  expect(pressed).toEqual(expected);
});

describe.each([
  // The times of the taps that press what the first one has brought under the finger.
  { every: 120, count: 10, heard: [] },
  { every: 150, count: 10, heard: [] },
  { every: 200, count: 10, heard: [] },
  { every: 250, count: 5, heard: [500, 1000] },
  { every: 300, count: 5, heard: [600, 1200] },
  { every: 400, count: 5, heard: [800, 1600] },
  { every: 450, count: 4, heard: [450, 900, 1350] },
])('tapping every $every ms', ({ count, every, heard }) => {
  const times = Array.from({ length: count }, (_, index) => index * every);
  const afterPause = every * (count - 1) + 550;

  it('always counts on one control', () => {
    for (const at of times) tap({ on: 'next', at });
    expect(pressed).toHaveLength(count);
  });

  it(`is heard on one screen after another at ${heard.join(', ') || 'a pause'}`, () => {
    // Like Back buttons: each press brings up the next one.
    const backButtons = ['next', 'minus'] as const;
    const heardAt = times.filter((at) => {
      const before = pressed.length;
      tap({ on: backButtons[before % 2], at });
      return pressed.length > before;
    });
    expect(heardAt).toEqual([0, ...heard]);
    tap({ on: backButtons[pressed.length % 2], at: afterPause });
    expect(pressed).toHaveLength(heard.length + 2);
  });

  it.each([
    ['after a press', () => undefined],
    ['after more taps on a disabled control', (index: number) => index < 3],
  ])('does not pay %s', (_case, isDisabled) => {
    tap({ on: 'next', at: 0 });
    times.slice(1).forEach((at, index) => {
      tap({ on: isDisabled(index) ? undefined : 'pay', at });
    });
    expect(pressed).toEqual(['next']);
    tap({ on: 'pay', at: afterPause });
    expect(pressed).toEqual(['next', 'pay']);
  });

  it('on a minus that vanishes presses nothing below it', () => {
    const [first = 0, second = 0, ...others] = times;
    for (const at of [first, second]) tap({ on: 'minus', at });
    for (const at of others) tap({ on: 'next', at });
    expect(pressed).toEqual(['minus', 'minus']);
  });
});

it('a keyboard, a screen reader or a switch is never held up', () => {
  tap({ on: 'next', at: 0 });
  fireEvent.press(screen.getByTestId('pay'), { nativeEvent: {}, currentTarget: 'pay' });
  expect(pressed).toEqual(['next', 'pay']);
});

it('a clock that is set back holds nothing up', () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  expect(isPressTooSoon(performance.now())).toBe(true);
  expect(isPressTooSoon(performance.now() - 600)).toBe(false);
  clock.mockRestore();
});

it('a double tap does not close the modal that it opens', () => {
  tap({ on: 'next', at: 0 });
  const onDismiss = jest.fn();
  render(
    <RootView testID="root">
      <ZMLModalView isVisible onDismiss={onDismiss} />
    </RootView>,
  );
  const tapBackdrop = (at: number) => {
    tap({ at });
    const backdrop = screen
      .UNSAFE_getAllByType(View)
      .find(({ props }) => props.onResponderRelease !== undefined);
    if (!backdrop) throw new Error('No backdrop');
    fireEvent(backdrop, 'responderRelease', {
      nativeEvent: { pageX: 100 },
      currentTarget: backdrop,
    });
  };
  tapBackdrop(200);
  expect(onDismiss).not.toHaveBeenCalled();
  tapBackdrop(1000);
  expect(onDismiss).toHaveBeenCalledTimes(1);
});
