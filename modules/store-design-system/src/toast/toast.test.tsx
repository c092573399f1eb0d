import { act, fireEvent, render } from '@testing-library/react-native';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { RootOrderProvider } from '../screenHooks';
import { ScreenFooter, ToastLength, ToastProvider } from '.';

const toaster = ToastProvider.getInstance();
const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const show = (message: string, length?: ToastLength) => act(() => toaster.show(message, length));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => toaster.hide(false));
  jest.useRealTimers();
});

it('fades a message in and out', () => {
  const root = render(<ToastProvider />);
  for (const [length, shownFor] of [
    [undefined, 3500],
    [ToastLength.Short, 2000],
  ] as const) {
    show('Kein Empfang', length);
    advance(shownFor - 1);
    expect(root.queryByText('Kein Empfang')).toBeTruthy();
    advance(1);
    expect(root.toJSON()).toBeNull();
  }
});

it('restarts the timer for each message, also during a fade-out', () => {
  const root = render(<ToastProvider />);
  show('first');
  advance(3200);
  show('second');
  expect(root.queryByText('first')).toBeNull();
  advance(3499);
  expect(root.queryByText('second')).toBeTruthy();
  advance(1);
  expect(root.toJSON()).toBeNull();
});

it('fades out on a tap', () => {
  const root = render(<ToastProvider />);
  show('tapped');
  fireEvent.press(root.getByText('tapped'));
  advance(499);
  fireEvent.press(root.getByText('tapped'));
  advance(1);
  expect(root.toJSON()).toBeNull();
});

it('calls the hide callback once, however the toast ended', () => {
  const ends = jest.fn();
  const hide = (animated: boolean, how: string) =>
    act(() => toaster.hide(animated, () => ends(how)));
  render(<ToastProvider />);
  hide(true, 'nothing was shown');
  show('fades out');
  hide(true, 'faded out');
  expect(ends).toHaveBeenCalledTimes(1);
  advance(500);
  show('replaced');
  hide(true, 'replaced');
  advance(250);
  show('next');
  advance(1000);
  hide(false, 'at once');
  expect(ends.mock.calls.flat()).toEqual(['nothing was shown', 'faded out', 'replaced', 'at once']);
});

it.each(['first', 'last'])('renders in the remaining root when the %s one unmounts', (which) => {
  const roots = [render(<ToastProvider />), render(<ToastProvider />)] as const;
  show('hello');
  expect(roots.map((root) => root.queryByText('hello') !== null)).toEqual([false, true]);
  const [closed, open] = which === 'first' ? roots : [roots[1], roots[0]];
  closed.unmount();
  expect(open.queryByText('hello')).toBeTruthy();
  open.unmount();
  show('into the void');
  expect(render(<ToastProvider />).toJSON()).toBeNull();
});

it('stays above the keyboard while any host is mounted', () => {
  const listeners = new Map<string, (event: KeyboardEvent) => void>();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener);
    return { remove: () => listeners.delete(name) } as never;
  });
  const keyboard = (height: number) =>
    act(() =>
      listeners.get(height ? 'keyboardWillShow' : 'keyboardWillHide')?.({
        endCoordinates: { height },
      } as KeyboardEvent),
    );

  const roots = [render(<ToastProvider />), render(<ToastProvider />)] as const;
  keyboard(300);
  roots[0].unmount();
  show('hello');
  expect(roots[1].root).toHaveStyle({ bottom: 316 });
  keyboard(0);
  expect(roots[1].root).toHaveStyle({ bottom: 16 });
  keyboard(300);
  roots[1].unmount();
  expect(listeners.size).toBe(0);
  expect(render(<ToastProvider />).root).toHaveStyle({ bottom: 16 });
  jest.restoreAllMocks();
});

it('stays above the buttons of the top screen', () => {
  const toasts = render(<ToastProvider />);
  const openScreen = (height: number) => {
    const screen = render(<ScreenFooter />);
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { height } } });
    return screen;
  };
  openScreen(48);
  const top = openScreen(100);
  show('Kein Empfang');
  expect(toasts.root).toHaveStyle({ bottom: 132 });
  act(() => top.unmount());
  expect(toasts.root).toHaveStyle({ bottom: 80 });
});

it('ignores the buttons of a root that is not in front', () => {
  const hidden = render(<ScreenFooter />, { wrapper: RootOrderProvider });
  fireEvent(hidden.root, 'layout', { nativeEvent: { layout: { height: 48 } } });
  const front = render(<ToastProvider />, { wrapper: RootOrderProvider });
  show('Kein Empfang');
  expect(front.root).toHaveStyle({ bottom: 16 });
});
