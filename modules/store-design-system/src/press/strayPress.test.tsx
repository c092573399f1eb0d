import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { DimmingTouchable, Pressable, RootView } from '..';
import { ZMLModalView } from '../zml/components/ZMLModalView';

const pressed: string[] = [];

beforeEach(() => {
  pressed.length = 0;
  render(
    <RootView testID="root">
      <Pressable onPress={() => pressed.push('next')} testID="next" />
      <DimmingTouchable onPress={() => pressed.push('pay')} testID="pay" />
    </RootView>,
  );
  // Forgets the taps of the test before.
  fireEvent(screen.getByTestId('root'), 'touchCancel');
});

interface Tap {
  /** What lies under the finger. A disabled control or a text receives no press. */
  on?: 'next' | 'pay';
  at: number;
  x?: number;
  /** Where the finger leaves the screen. */
  toX?: number;
}

const tap = ({ at, on, toX, x = 100 }: Tap) => {
  const root = screen.getByTestId('root');
  const event = (pageX: number, timestamp: number) => ({
    nativeEvent: { pageX, pageY: 500, timestamp },
    currentTarget: on,
  });
  fireEvent(root, 'touchStart', event(x, at));
  if (on) fireEvent.press(screen.getByTestId(on), event(toX ?? x, at + 60));
  fireEvent(root, 'touchEnd', event(toX ?? x, at + 60));
};

it.each<[string, Tap[], string[]]>([
  [
    'a double tap presses only what was there first',
    [
      { on: 'next', at: 0 },
      { on: 'pay', at: 300, x: 110 },
    ],
    ['next'],
  ],
  [
    'impatient taps count until they pause, also on a disabled control',
    [
      { on: 'next', at: 0 },
      { at: 400 },
      { at: 800 },
      { on: 'pay', at: 1200 },
      { on: 'pay', at: 1600 },
      { on: 'pay', at: 2300 },
    ],
    ['next', 'pay'],
  ],
  [
    'quick taps on one control all count',
    [0, 150, 300, 450, 600].map((at) => ({ on: 'next', at })),
    Array(5).fill('next'),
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
])('%s', (_rule, taps, expected) => {
  taps.forEach(tap);
  expect(pressed).toEqual(expected);
});

it('a keyboard, a screen reader or a switch is never held up', () => {
  tap({ on: 'next', at: 0 });
  fireEvent.press(screen.getByTestId('pay'), { nativeEvent: {}, currentTarget: 'pay' });
  expect(pressed).toEqual(['next', 'pay']);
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
